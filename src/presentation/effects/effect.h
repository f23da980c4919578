// An animation described by a template: from 0 to 1 it fades, moves, rotates, scales or shakes an object, or starts a sound or particles.
// It plays independently, or as a part of the transitions of the UI element around it (see EffectGroup).
//
//     Effect:
//       playAutomatically: true
//       durationTime: 0.5
//       data:  # or the path of a file that contains it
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

enum class ControlMode { Independent, Transition, TransitionShow, TransitionHide };  // Transition: both when showing and when hiding
ENUMERATORS(ControlMode, Independent, Transition, TransitionShow, TransitionHide)

enum class EffectState { Idle, Forward, Reverse };

class Effect final : public Engine::Component {
public:
    std::shared_ptr<EffectData> data;  // read only once, on first use
    ControlMode controlMode = ControlMode::Independent;
    Engine::Handle<Engine::Object> targetSceneObject;  // null: the effect's own
    bool playAutomatically = false;
    std::string effectTag;
    bool overrideDataTime = true;  // use the times below, in seconds, instead of the data's
    float durationTime = 1;
    bool reverseDurationTimeEqual = true;
    float reverseDurationTime = 1;
    FIELDS(Effect, data, controlMode, targetSceneObject, playAutomatically, effectTag, overrideDataTime, durationTime,
           reverseDurationTimeEqual, reverseDurationTime)

    // For independent effects only; others log a warning.
    void Play();         // turns a reversed run around at its current position; resumes a paused one
    void PlayReverse();  // the same in the other direction
    void Restart();      // in the same direction
    void Stop();         // leaves everything as it is
    void Pause();        // also automatic while the object is inactive
    void StopLoop();     // the current pass is the last
    void ResetEffect();  // to the beginning
    void Skip();         // to the end; a run then finishes in the next frame

    bool IsIndependent() const { return controlMode == ControlMode::Independent; }
    bool IsPlaying() const;
    EffectState State() const { return state_; }
    float Progress() const { return progress_; }  // of the run, from 0 to 1 in either direction
    Event<> PlayFinished;
    Event<> PlayReverseFinished;

    // For code that drives the effect itself.
    void SetProgress(float position);
    void Rest();  // for transitions that it is not part of: moves to 1, but starts no sounds or particles

    Engine::Object& ExecutingSceneObject() const { return targetSceneObject ? *targetSceneObject : GetObject(); }
    template <class T> T* GetEffector()  // the first one of that class, or null
    {
        Initialize();
        for (auto& part : parts_)
            if (auto* found = dynamic_cast<T*>(part.effector.get())) return found;
        return nullptr;
    }
    static Effect* GetEffectWithTag(const Engine::Object& object, std::string_view tag);  // or null

    void OnEnabled() override;
    void OnStarted() override;

private:
    struct Part {
        std::shared_ptr<const EffectorData> data;
        std::shared_ptr<const Engine::Curve> curve;
        std::unique_ptr<Effector> effector;
    };
    struct EffectBehaviour : BehaviourData {
        float progress = -1;  // as of the last move; -1: not moved yet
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
    float position_ = -1;  // on the effect's timeline, which a reversed run traverses backwards
    bool mayLoop_ = true;
    bool isPausedByObject_ = false;
};

}  // namespace Halvene::Effects
