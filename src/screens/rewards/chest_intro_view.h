#pragma once
#include "engine/animation/animation.h"
#include "engine/canvas/controls/button.h"
#include "engine/canvas/graphics/image.h"
#include "meta/economy/loot_boxes/loot_box_settings.h"

#include <map>

namespace Tarnwick::Pellaro::UI {

// Shows a chest that drops, waits for a tap and bursts. Active only while this lasts; the animation runs on a separate stage.
class ChestIntroView final : public Engine::Component {
public:
    void Setup(const LootBoxes::LootBoxSettings& chest);
    Engine::Task<> ShowIntro() { return Show(*this); }  // ends when its contents come out, while the chest still falls apart
    void PutAway();

private:
    using Self = Engine::Handle<ChestIntroView>;
    static Engine::Task<> Show(Self intro);

    std::string type_;

    Engine::Handle<Engine::Animation> _stage;
    Engine::Handle<Engine::Image> _topPart, _bottomPart, _lockPart;
    Engine::Handle<Engine::Button> _openButton;
    std::map<std::string, std::string> _openSounds;  // by the chest's type

public:
    FIELDS(ChestIntroView, _stage, _topPart, _bottomPart, _lockPart, _openButton, _openSounds)
};

}  // namespace Tarnwick::Pellaro::UI
