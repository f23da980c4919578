/*
 * Taps a named button by reporting an additional finger to the input. After its delay the task
 * switches the canvas to pixels, finds the button, checks that it can be tapped, and lets the
 * finger press, hold and lift at the button's middle.
 */
#include "debug/flows/click.h"

#include "debug/players/screen_finger.h"
#include "engine/canvas/canvas.h"
#include "engine/canvas/controls/button.h"
#include "engine/flows/waits.h"
#include "engine/window/input.h"

namespace Tarnwick::Pellaro::FlowTests {

using Engine::CancellationToken;
using Engine::Task;

namespace {
template <class Component> Component* FindOnScreen(std::string_view name)
{
    for (auto* found : Engine::Scenes::Current().FindAll<Component>())
        if (found->GetObject().Name() == name) return found;
    return nullptr;
}

// While this exists, positions on the windows' canvas are pixels of the screen.
class PlacesInPixels {
public:
    PlacesInPixels()
    {
        auto* canvas = FindOnScreen<Engine::Canvas>("Canvas main");
        if (!canvas) return;
        // A handle, since the canvas may go away during the tap; the destructor then has nothing
        // to restore.
        canvas_ = *canvas;
        mode_ = canvas->GetRenderMode();
        canvas->SetRenderMode(Engine::RenderMode::Overlay);
    }
    PlacesInPixels(const PlacesInPixels&) = delete;
    ~PlacesInPixels()
    {
        if (canvas_) canvas_->SetRenderMode(mode_);
    }

private:
    Engine::Handle<Engine::Canvas> canvas_;
    Engine::RenderMode mode_{};
};
}  // namespace

void MockClickInputModule::ClickAt(Engine::Vector2 position, bool pressed)
{
    constexpr int finger = 1;
    Engine::Input::Current().Report(finger, position, pressed);
    // Remembered for the destructor, which lifts a finger that is still down at this place.
    position_ = position;
    isPressed_ = pressed;
}

Task<> MockClickInputModule::Click(CancellationToken cancellation)
{
    // Needs a cursor that SetCursor has set and that still exists.
    ClickAt(MiddleOf(fakeCursor_->GetObject()), true);
    co_await Engine::Delay(0.2f, cancellation);
    // The press may have removed the button, in which case the finger lifts where it went down.
    ClickAt(fakeCursor_ ? MiddleOf(fakeCursor_->GetObject()) : position_, false);
    co_await Engine::NextFrame{};
}

Task<> DoUiClickOverButtonWithName::Run(float, FlowTestResult& result, CancellationToken cancellation) const
{
    co_await Engine::Delay(_delay, cancellation);
    if (cancellation.IsCancelled()) co_return;
    // Must exist before the button's place is read. Being declared before the finger, it is
    // destroyed after it, so the finger lifts before the canvas changes back.
    PlacesInPixels meanwhile;
    auto* button = FindOnScreen<Engine::Button>(_buttonName);
    if (!button) co_return result.AddLog({"Button with name " + _buttonName + " was not found"});
    if (!button->IsInteractable() || !CanTap(button->GetObject())) co_return result.AddLog(LogError(_buttonName + " cannot be tapped"));
    MockClickInputModule finger;
    finger.SetCursor(button->GetRect());
    co_await finger.Click(cancellation);
}

}  // namespace Tarnwick::Pellaro::FlowTests
