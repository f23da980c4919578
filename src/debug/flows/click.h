#pragma once
#include "debug/flows/flow_test_task.h"
#include "engine/canvas/rect_transform.h"

namespace Tarnwick::Pellaro::FlowTests {

// A finger in addition to the player's. It lifts when destroyed.
class MockClickInputModule : public Engine::TaskOwner {
public:
    ~MockClickInputModule()
    {
        if (isPressed_) ClickAt(position_, false);
    }
    void SetCursor(Engine::RectTransform& cursor) { fakeCursor_ = cursor; }  // clicks go to its middle
    void ClickAt(Engine::Vector2 position, bool pressed);
    Engine::Task<> Click(Engine::CancellationToken cancellation);  // ends when the game has noticed it

private:
    Engine::Handle<Engine::RectTransform> fakeCursor_;
    Engine::Vector2 position_{0};
    bool isPressed_ = false;
};

// Taps the first button of that name that is on the screen.
class DoUiClickOverButtonWithName final : public FlowTestTaskBase {
    Engine::Task<> Run(float timeout, FlowTestResult& result, Engine::CancellationToken cancellation) const override;

    float _delay = 2;  // seconds before it looks for the button
    std::string _buttonName;

public:
    FIELDS_OF(FlowTestTaskBase, DoUiClickOverButtonWithName, _delay, _buttonName)
};

}  // namespace Tarnwick::Pellaro::FlowTests
