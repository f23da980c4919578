#pragma once
#include "engine/animation/animation.h"
#include "presentation/localization/label.h"

#include <fmt/format.h>

namespace Tarnwick::Pellaro::UI {

// How many places the player has moved up or down with the last match.
class MenuLeaguePositionChangeView final : public Engine::Component {
public:
    void Show(int change)  // below 0: up
    {
        GetObject().SetActive(true);
        _positive->SetActive(change < 0);
        _negative->SetActive(change > 0);
        _valueChangeText->SetTextDirectly(fmt::format("{:+}", -change));
        GetObject().Get<Engine::Animation>().Restart(change < 0 ? "MovedUp" : "MovedDown");
    }

private:
    Engine::Handle<Engine::Object> _positive, _negative;
    Engine::Handle<Halvene::UI::Label> _valueChangeText;

public:
    FIELDS(MenuLeaguePositionChangeView, _positive, _negative, _valueChangeText)
};

}  // namespace Tarnwick::Pellaro::UI
