#include "toolkit/canvas/button_waits.h"

#include "toolkit/waits/task_waits.h"

namespace Tarnwick::inline Ui {

namespace {
struct Listening {  // for as long as the flow exists
    Engine::Handle<Engine::Button> button;
    Engine::Action<void()> listener;
    Listening(Engine::Handle<Engine::Button> heard, Engine::Action<void()> heardBy) : button(std::move(heard)), listener(std::move(heardBy))
    {
        if (button) button->clicked.Join(listener);
    }
    Listening(const Listening&) = delete;
    ~Listening()
    {
        if (button) button->clicked.Leave(listener);
    }
};
}  // namespace

Engine::Task<> WaitForClick(Engine::Handle<Engine::Button> button, Engine::CancellationToken token)
{
    CallbackTask click(token);
    Listening listening(button, {&click, &CallbackTask::Callback});
    co_await click.WaitForCallback();
}

}  // namespace Tarnwick::inline Ui
