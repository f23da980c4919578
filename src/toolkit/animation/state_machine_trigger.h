#pragma once
#include "engine/actions/signal.h"
#include "engine/animation/animator.h"

namespace Tarnwick::inline Utilities {

// Stands at a state of an animator and tells code when the state begins and ends.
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

// The one with the tag. An error is logged when there is none, or more than one.
StateMachineTrigger* GetStateTrigger(Engine::Animator& animator, std::string_view tag);

}  // namespace Tarnwick::inline Utilities
