#pragma once
#include "engine/animation/animation.h"
#include "screens/common/windows.h"

namespace Tarnwick::Pellaro::UI {

struct TooltipsWindowParameters {
    std::string InfoText;
    std::vector<std::string> Values = {};  // for {0}, {1} in InfoText
};

// A short text that disappears on its own. The next one replaces it.
class TooltipsWindow final : public HudWindow, public IWindowWithParameters<TooltipsWindowParameters> {
    void SetParameters(const TooltipsWindowParameters& parameters) override
    {
        _infoText->SetText(parameters.InfoText, parameters.Values);
        _animation->Restart(_showAnimation);
    }

    Engine::Handle<Label> _infoText;
    Engine::Handle<Engine::Animation> _animation;
    std::string _showAnimation = "Show";

public:
    FIELDS_OF(HudWindow, TooltipsWindow, _infoText, _animation, _showAnimation)
};

}  // namespace Tarnwick::Pellaro::UI
