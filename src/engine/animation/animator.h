// Runs a state machine that is driven by named parameters. It keeps its state while it is inactive.
// The states' clips are played by an Animation on the same object; without one, or without clips, only the states' lengths count.
#pragma once
#include "engine/animation/state_machine.h"
#include "engine/objects/component.h"

namespace Engine {

class Animation;

class Animator final : public Component {
public:
    // Setting a parameter that the machine lacks logs a warning.
    void SetSwitch(ParameterId parameter, bool on) { Set(parameter, on ? 1 : 0); }
    void SetNumber(ParameterId parameter, float number) { Set(parameter, number); }
    void SetTrigger(ParameterId parameter) { Set(parameter, 1); }
    void ResetTrigger(ParameterId parameter) { Set(parameter, 0); }
    float Get(ParameterId parameter) const;  // a switch or trigger: 0 or 1

    // Begins at the start state of the new machine; parameters that both machines have keep their values.
    void SetMachine(std::shared_ptr<StateMachine> replacement);

    const std::string& State() const { return state_; }  // empty before the first activation
    float Progress() const;                              // of the state's length; can exceed 1

    // All behaviours of a class that the machine's states have, in no particular order.
    template <class Behaviour> std::vector<Behaviour*> FindBehaviours()
    {
        Prepare();
        std::vector<Behaviour*> found;
        for (auto& [state, behaviours] : behaviours_)
            for (auto& behaviour : behaviours)
                if (auto* one = dynamic_cast<Behaviour*>(behaviour.get())) found.push_back(one);
        return found;
    }

    void OnEnabled() override;
    void OnDisabled() override;

private:
    using Behaviours = std::vector<std::shared_ptr<StateBehaviour>>;
    void Prepare();  // sets up a new machine
    void Set(ParameterId parameter, float value);
    void Resume();  // continues where it was, or begins at the start
    void Step();
    const StateTransition* FindTransition() const;
    bool Hold(const Conditions& conditions) const;
    bool MayTake(const StateTransition& transition) const;
    void UseTriggers(const Conditions& conditions);
    void MakeGestures(Animation* animation);
    void Take(const StateTransition& transition);
    void Enter(const std::string& state, float blend, float progress = 0, float late = 0);
    void PlayClip(float blend);
    void Mix(Animation& animation) const;
    const AnimatorState& Present() const { return prepared_->states.at(state_); }
    float Speed() const;
    float Length() const;
    void Tell(void (StateBehaviour::*what)(Animator&));  // calls the behaviours of the current state

    std::shared_ptr<StateMachine> machine;
    bool unscaled = false;

    std::shared_ptr<StateMachine> prepared_;
    std::map<ParameterId, float> parameters_;
    std::map<std::string, Behaviours, std::less<>> behaviours_;  // by state
    std::string state_;
    float time_ = 0;
    bool isNew_ = false;

public:
    FIELDS(Animator, machine, unscaled)
};

}  // namespace Engine
