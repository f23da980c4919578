/*
 * Turns the next click into the end of a task. With a null button nothing is joined, and only the
 * cancellation can end the wait.
 */
#include "toolkit/canvas/button_waits.h"

#include "toolkit/waits/task_waits.h"

namespace Tarnwick::inline Ui {

Engine::Task<> WaitForClick(Engine::Handle<Engine::Button> button, Engine::CancellationToken token)
{
    CallbackTask click(token);
    Engine::Subscriptions waiting;
    if (button) button->clicked.Join({waiting, [click] { click.Callback(); }});
    co_await click.WaitForCallback();
}

}  // namespace Tarnwick::inline Ui
