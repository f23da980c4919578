#include "framework/update_host/update_host_service.h"

#include "engine/frame/frame.h"
#include "engine/scenes/scenes.h"
#include "engine/window/application.h"
#include "framework/log/log.h"

#include <algorithm>

namespace Halvene {

using Engine::Action;
using Engine::Clock;
using Engine::Frame;
using Engine::Moment;
using Engine::Routine;
using Engine::Routines;

namespace {
struct UpdateHost final : Engine::Component {};
}  // namespace

void UpdateHostService::OnInitialize()
{
    host_ = Engine::Scenes::Current().Lasting().Add("UpdateHost").Add<UpdateHost>();
    Frame::Current().Join(Moment::HostUpdate, Action<void()>(&frameUpdate_, &Engine::Signal<>::Raise));
    Frame::Current().Join(Moment::LateUpdates, Action<void()>(&lateFrameUpdate_, &Engine::Signal<>::Raise));
}

void UpdateHostService::OnDeinitialize()
{
    Frame::Current().Leave(Moment::HostUpdate, Action<void()>(&frameUpdate_, &Engine::Signal<>::Raise));
    Frame::Current().Leave(Moment::LateUpdates, Action<void()>(&lateFrameUpdate_, &Engine::Signal<>::Raise));
    if (host_) host_->GetObject().Destroy();
    delayedCalls_.clear();
}

Engine::Signal<bool>& UpdateHostService::ApplicationPause() { return Engine::Application::Current().pauseChanged; }
Engine::Signal<bool>& UpdateHostService::ApplicationFocus() { return Engine::Application::Current().focusChanged; }
Engine::Signal<>& UpdateHostService::ApplicationQuit() { return Engine::Application::Current().quitting; }

void UpdateHostService::StartRoutine(Routine routine, OnRoutineEnded onEnded)
{
    if (host_) Routines::Current().StartOn(*host_, std::move(routine), std::move(onEnded));
}

void UpdateHostService::StopRoutine(const Routine& routine) { Routines::Current().Stop(routine); }

void UpdateHostService::InvokeAfter(Action<void()> callback, float time) { Invoke(std::move(callback), time, &Clock::Delta); }
void UpdateHostService::InvokeAfterRealtime(Action<void()> callback, float time)
{
    Invoke(std::move(callback), time, &Clock::UnscaledDelta);
}

void UpdateHostService::Invoke(Action<void()> callback, float time, Delta delta)
{
    if (!callback) return;
    auto wait = CallAfter(callback, time, delta, ++lastCall_);
    delayedCalls_.push_back({std::move(callback), wait, lastCall_});
    StartRoutine(std::move(wait));
}

Routine UpdateHostService::CallAfter(Action<void()> callback, float time, Delta delta, std::uint64_t number)
{
    float passed = 0;
    do {
        passed += (Clock::Current().*delta)();
        co_await Engine::NextFrame{};
    } while (passed < time);
    std::erase_if(delayedCalls_, [=](auto& call) { return call.number == number; });
    callback();
}

void UpdateHostService::CancelInvokeAfter(const Action<void()>& callback)
{
    auto call = std::ranges::find(delayedCalls_, callback, &DelayedCall::callback);
    if (call == delayedCalls_.end()) return Log::Warning("Could not find delegate. Impossible to cancel invokation.");
    StopRoutine(call->wait);
    delayedCalls_.erase(call);
}

}  // namespace Halvene
