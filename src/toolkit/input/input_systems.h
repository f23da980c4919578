#pragma once
#include "engine/container/container.h"
#include "toolkit/input/input_model.h"
#include "toolkit/input/input_screens.h"
#include "toolkit/input/input_touch_area_view.h"

namespace Engine {
struct Pointer;
}

namespace Tarnwick {

// Steers the assigned controller by how far a drag has moved from its start. Letting go fires the action.
class InputReadTouchSystem : public Engine::ITickable {
public:
    InputReadTouchSystem(InputModel& model, InputTouchAreaView& touchArea, Engine::Optional<IInputScreens> screens)
        : model_(model),
          touchArea_(touchArea),
          screens_(std::move(screens))
    {
    }
    void Tick() override;

private:
    void Read(const Engine::Pointer& pointer);
    void Steer(InputController& controller, const Engine::Pointer& pointer);

    InputModel& model_;
    InputTouchAreaView& touchArea_;
    Engine::Optional<IInputScreens> screens_;  // if empty, all touches are for the game
};

// Ends the touch without an action when a window is about to show.
class InputClearOnWindowShowSystem : public Engine::IInitializable {
public:
    InputClearOnWindowShowSystem(InputModel& model, Engine::Optional<IInputScreens> screens) : model_(model), screens_(std::move(screens))
    {
    }
    void Initialize() override
    {
        if (screens_) screens_->OnWindowWillShow().Subscribe({this, &InputClearOnWindowShowSystem::Clear});
    }

private:
    void Clear();

    InputModel& model_;
    Engine::Optional<IInputScreens> screens_;
};

}  // namespace Tarnwick
