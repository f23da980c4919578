// Frame events, routines and delayed calls for code that is not in a component. Available as Core::UpdateHost().
#pragma once
#include "engine/actions/signal.h"
#include "engine/objects/handle.h"
#include "engine/routines/routines.h"
#include "engine/time/clock.h"
#include "framework/core/service_class.h"

namespace Halvene {

struct ILoggerConfiguratorService;

struct IUpdateHostService {
    static constexpr ServiceTypeKey TypeKey{"updateHostServiceType", "Halvene.UpdateHostService"};
    static constexpr bool FailCoreInitializationOnServiceInitializationFail = true;
    using OnRoutineEnded = Engine::Routines::OnEnded;

    virtual ~IUpdateHostService() = default;
    virtual Engine::Signal<>& FrameUpdate() = 0;      // after input and physics steps, before everything else
    virtual Engine::Signal<>& LateFrameUpdate() = 0;  // after the components' updates
    virtual Engine::Signal<bool>& ApplicationPause() = 0;
    virtual Engine::Signal<bool>& ApplicationFocus() = 0;
    virtual Engine::Signal<>& ApplicationQuit() = 0;

    // The routine ends when the framework stops. If the framework is not running, it does not start.
    virtual void StartRoutine(Engine::Routine routine, OnRoutineEnded onEnded = {}) = 0;
    virtual void StopRoutine(const Engine::Routine& routine) = 0;

    // After seconds of game time, or of real time. The callback runs in a later frame, even if the time is 0.
    virtual void InvokeAfter(Engine::Action<void()> callback, float time) = 0;
    virtual void InvokeAfterRealtime(Engine::Action<void()> callback, float time) = 0;
    virtual void CancelInvokeAfter(const Engine::Action<void()>& callback) = 0;
};

class UpdateHostService final : public CoreService, public IUpdateHostService {
public:
    using RequiredServices = ServiceTypes<>;
    using InitializeAfterServices = ServiceTypes<ILoggerConfiguratorService>;
    ~UpdateHostService() override { OnDeinitialize(); }

    Engine::Signal<>& FrameUpdate() override { return frameUpdate_; }
    Engine::Signal<>& LateFrameUpdate() override { return lateFrameUpdate_; }
    Engine::Signal<bool>& ApplicationPause() override;
    Engine::Signal<bool>& ApplicationFocus() override;
    Engine::Signal<>& ApplicationQuit() override;

    void StartRoutine(Engine::Routine routine, OnRoutineEnded onEnded = {}) override;
    void StopRoutine(const Engine::Routine& routine) override;
    void InvokeAfter(Engine::Action<void()> callback, float time) override;
    void InvokeAfterRealtime(Engine::Action<void()> callback, float time) override;
    void CancelInvokeAfter(const Engine::Action<void()>& callback) override;

protected:
    void OnInitialize() override;
    void OnDeinitialize() override;

private:
    struct DelayedCall {
        Engine::Action<void()> callback;
        Engine::Routine wait;
        std::uint64_t number;  // since the same callback may be waiting several times
    };
    using Delta = float (Engine::Clock::*)() const;
    void Invoke(Engine::Action<void()> callback, float time, Delta delta);
    Engine::Routine CallAfter(Engine::Action<void()> callback, float time, Delta delta, std::uint64_t number);

    Engine::Signal<> frameUpdate_;
    Engine::Signal<> lateFrameUpdate_;
    Engine::Handle<Engine::Component> host_;  // on which the routines run
    std::vector<DelayedCall> delayedCalls_;
    std::uint64_t lastCall_ = 0;
};

}  // namespace Halvene
