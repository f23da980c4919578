#pragma once
#include "engine/time/clock.h"
#include "presentation/localization/label.h"
#include "screens/common/texts.h"

#include <optional>

namespace Tarnwick::Pellaro::UI {

// Counts down to a moment, even while it is hidden, and regardless of changes to the device's clock.
class TimerView final : public Engine::Component, public TimeFormat {
public:
    void SetupLeftTicks(Engine::Ticks left);  // below 0: nothing to wait for, shows "-"

    void OnUpdate() override;

private:
    Engine::Handle<Halvene::UI::Label> _timerText;
    std::string _format = "{0}";
    std::optional<double> end_;  // real seconds since the game's start

public:
    FIELDS_OF(TimeFormat, TimerView, _timerText, _format)
};

}  // namespace Tarnwick::Pellaro::UI
