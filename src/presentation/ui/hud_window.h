// Lies over the game or its screens but is independent of them: counters, a joystick, the tab bar.
#pragma once
#include "presentation/ui/window.h"

namespace Halvene::UI {

enum class HudLayer { Default, OverStandard, OverModal };  // below the screens; above them; above the popups too
ENUMERATORS(HudLayer, Default, OverStandard, OverModal)

class HudWindow : public Window {
public:
    int RenderLayer() const override { return 2 * static_cast<int>(hudLayer) + 1; }
    int RenderOffset() const override { return renderOffset; }

protected:
    void Request(const UICall& call) override;
    bool ObeysModalLock() const override { return hudLayer != HudLayer::OverModal; }

private:
    HudLayer hudLayer = HudLayer::Default;
    int renderOffset = 0;
    bool useQueue = false;  // otherwise it shows and hides at once, whatever the other windows do

public:
    FIELDS_OF(Window, HudWindow, hudLayer, renderOffset, useQueue)
};

}  // namespace Halvene::UI
