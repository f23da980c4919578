/*
 * Shows one face with a marker for the chosen one and passes its button's clicks to the owner,
 * which must remember for itself which face each view stands for, as no index is kept here.
 */
#pragma once
#include "engine/canvas/controls/button.h"
#include "meta/outfits/photo.h"

namespace Tarnwick::Pellaro::UI {

// One of the faces that a player can choose.
class PlayerAvatarSelectController final : public Engine::Component {
public:
    void Setup(const Outfits::OutfitPartsData& face) { _avatar->Take("Face", face); }
    void SetSelected(bool isSelected) { _selected->SetActive(isSelected); }
    Engine::Signal<>& OnClicked() { return GetObject().Get<Engine::Button>().clicked; }

private:
    Engine::Handle<Outfits::Photo> _avatar;
    Engine::Handle<Engine::Object> _selected;

public:
    FIELDS(PlayerAvatarSelectController, _avatar, _selected)
};

}  // namespace Tarnwick::Pellaro::UI
