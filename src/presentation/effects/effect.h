// An animation that a template describes: on its way from 0 to 1 it fades, moves, turns, scales or shakes an object, or starts a sound or
// particles. It plays by itself, or belongs to the UI element around it and shows and hides with that one (see EffectGroup).
//
//     Effect:
//       playAutomatically: true
//       durationTime: 0.5
//       data:  # or the path of a file with the same
//         behaviour: [{ lifetimeEnd: 0.3 }, { behaviour: PlayReverse, lifetimeStart: 0.7 }]
//         effectorData:
//           - AlphaEffectorData: { StartAlpha: 0, EndAlpha: 1 }
//           - SlideEffectorData: { Direction: Bottom, OffScreen: true }
#pragma once
#include "engine/objects/object.h"
#include "engine/routines/routine.h"
#include "framework/primitives/event.h"
#include "presentation/effects/effect_data.h"
#include "presentation/effects/effectors/effector.h"

namespace Halvene::Effects {

enum class ControlMode { Independent, Transition, TransitionShow, TransitionHide };  // in transitions both ways or only one
ENUMERATORS(ControlMode, Independent, Transition, TransitionShow, TransitionHide)

enum class EffectState { Idle, Forward, Reverse };

class Effect final : public Engine::Component {
public:
    std::shared_ptr<EffectData> data;  // read once, when it is first needed
    ControlMode controlMode = ControlMode::Independent;
    Engine::Handle<Engine::Object> targetSceneObject;  // none: its own
    bool playAutomatically = false;
    std::string effectTag;
    bool overrideDataTime = true;  // the times below count, in seconds, not those of the data
    float durationTime = 1;
    bool reverseDurationTimeEqual = true;
    float reverseDurationTime = 1;
    FIELDS(Effect, data, controlMode, targetSceneObject, playAutomatically, effectTag, overrideDataTime, durationTime,
           reverseDurationTimeEqual, reverseDurationTime)

    // Only for independent effects; a transition's log a warning.
    void Play();         // turns a reversed run around where it is; goes on after a pause
    void PlayReverse();  // the same the other way
    void Restart();      // in its direction
    void Stop();         // leaves everything as it is
    void Pause();        // also happens while the object is inactive
    void StopLoop();     // the present play is the last
    void ResetEffect();  // to the beginning
    void Skip();         // to the end, which a run reaches in the next frame

    bool IsIndependent() const { return controlMode == ControlMode::Independent; }
    bool IsPlaying() const;
    EffectState State() const { return state_; }
    float Progress() const { return progress_; }  // of the run, whatever its direction
    Event<> PlayFinished;
    Event<> PlayReverseFinished;

    // For those who drive it.
    void SetProgress(float position);
    void Rest();  // at 1, until its turn comes; starts no sounds or particles

    Engine::Object& ExecutingSceneObject() const { return targetSceneObject ? *targetSceneObject : GetObject(); }
    template <class T> T* GetEffector()  // the first one of that class, or none
    {
        Initialize();
        for (auto& part : parts_)
            if (auto* found = dynamic_cast<T*>(part.effector.get())) return found;
        return nullptr;
    }
    static Effect* GetEffectWithTag(const Engine::Object& object, std::string_view tag);  // or none

    void OnEnabled() override;
    void OnStarted() override;

private:
    struct Part {
        std::shared_ptr<const EffectorData> data;
        std::shared_ptr<const Engine::Curve> curve;
        std::unique_ptr<Effector> effector;
    };
    struct EffectBehaviour : BehaviourData {
        float progress = -1;  // where it was last; -1: nowhere yet
        int plays = 0;        // of a loop

        bool Moves() const { return behaviour == BehaviourType::Play || behaviour == BehaviourType::PlayReverse; }
    };

    void Initialize();
    void FollowActivity();
    void OnObjectDisabled();
    void OnObjectEnabled();
    bool RefusesCommands() const;
    void Run(EffectState direction);
    void GoOn();
    Engine::Routine Steps();
    void EndRun();
    bool PlaysAgain();
    float Duration() const;

    void ShowBeginning();
    void ShowEnd();
    float NextStop(float goal) const;
    void MoveTo(float position);
    void Apply(const EffectBehaviour& behaviour);

    bool isInitialized_ = false;
    std::vector<Part> parts_;
    std::vector<EffectBehaviour> behaviours_;

    Engine::Routine run_;
    EffectState state_ = EffectState::Idle;
    float progress_ = 0;
    float position_ = -1;  // on the effect's time, which a reversed run goes through backwards
    bool mayLoop_ = true;
    bool isPausedByObject_ = false;
};

}  // namespace Halvene::Effects
