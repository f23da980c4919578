#pragma once
#include "engine/flows/latest_flow.h"
#include "screens/common/windows.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

// Explains what a goal is good for, until the player confirms. Taps right after the goal are ignored, since they were meant for the match.
class GoalTutorialWindow final : public HudWindow {
private:
    void OnShown() override { waiting_.Start(this, &GoalTutorialWindow::WaitUntilRead); }
    void OnWillHide() override { waiting_.End(); }
    Engine::Task<> WaitUntilRead()
    {
        co_await Engine::Delay(1);
        co_await _buttonController->WaitForInteractableClick({});
        Hide().Forget();
    }

    Engine::LatestFlow waiting_;
    Engine::Handle<ButtonController> _buttonController;

public:
    FIELDS_OF(HudWindow, GoalTutorialWindow, _buttonController)
};

}  // namespace Tarnwick::Pellaro::UI
