#pragma once
#include "engine/actions/signal.h"
#include "engine/animation/animator.h"

namespace Tarnwick::inline Utilities {

// Attached to a state of an animator, it raises signals when the state begins and ends.
class StateMachineTrigger : public Engine::StateBehaviour {
public:
    Engine::Signal<> OnStateEnterEvt;
    Engine::Signal<> OnStateExitEvt;
    Engine::Signal<> OnDestroyEvt;

    ~StateMachineTrigger() override { OnDestroyEvt.Raise(); }
    const std::string& Tag() const { return _tag; }

    std::shared_ptr<StateBehaviour> Copy() const override;
    void OnStateEntered(Engine::Animator&) override { OnStateEnterEvt.Raise(); }
    void OnStateExited(Engine::Animator&) override { OnStateExitEvt.Raise(); }

private:
    std::string _tag;

public:
    FIELDS(StateMachineTrigger, _tag)
};

// The first one with the tag, or null. Logs an error if there is none, or more than one.
StateMachineTrigger* GetStateTrigger(Engine::Animator& animator, std::string_view tag);

}  // namespace Tarnwick::inline Utilities
