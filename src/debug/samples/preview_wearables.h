// Previews of clothes on a body, beside the picture by which players know them.
#pragma once
#include "debug/samples/preview.h"
#include "meta/characters/cards/characters_facade.h"
#include "meta/outfits/dresser.h"
#include "meta/outfits/photo.h"
#include "screens/characters/card_figure.h"
#include "screens/outfits/outfit_controller.h"

namespace Tarnwick::Pellaro {

// Each piece that the hero can wear, and its tile in the dressing room.
class Debug_PreviewVanityItems final : public Preview {
public:
    void Inject(const Outfits::OutfitsFacade& outfits);

private:
    void Refresh() override;

    const Outfits::OutfitsFacade* outfits_ = nullptr;
    std::string _outfitData;
    Engine::Handle<Outfits::Dresser> _bodyPresenter;
    Engine::Handle<UI::OutfitController> _outfitView;

public:
    FIELDS(Debug_PreviewVanityItems, _outfitData, _bodyPresenter, _outfitView)
};

// Each character of a team, and the picture on its card.
class Debug_PreviewCharacterWearables final : public Preview {
public:
    void Inject(const Characters::CharactersFacade& characters);

private:
    void Refresh() override;

    const Characters::CharactersFacade* characters_ = nullptr;
    std::string _characterSettings;
    Engine::Handle<UI::CardFigure> _bodyPresenter;
    Engine::Handle<Outfits::Photo> _avatarRenderer;

public:
    FIELDS(Debug_PreviewCharacterWearables, _characterSettings, _bodyPresenter, _avatarRenderer)
};

}  // namespace Tarnwick::Pellaro
