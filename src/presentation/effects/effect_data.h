// The data of an effect, as written in templates. Several effects can share one file.
#pragma once
#include "engine/animation/curve.h"
#include "engine/description/names.h"

#include <memory>

namespace Engine {
class Object;
}

namespace Halvene::Effects {

class Effector;

// A part of the effect's time, from 0 to 1, and what happens in it.
enum class BehaviourType { Play, PlayReverse, Wait, Loop };
ENUMERATORS(BehaviourType, Play, PlayReverse, Wait, Loop)

struct BehaviourData {
    BehaviourType behaviour = BehaviourType::Play;
    float lifetimeStart = 0;
    float lifetimeEnd = 1;
    int loopCount = 0;  // of a Loop, wherever it is listed: how often the whole effect plays; 0: endlessly
    FIELDS(BehaviourData, behaviour, lifetimeStart, lifetimeEnd, loopCount)
};

// One thing that an effect changes. The derived classes are in effectors/.
struct EffectorData {
    bool overrideAnimationCurve = false;  // follow `animationCurve` instead of the effect's main curve
    float spanStart = 0;                  // the part of each behaviour's time in which it moves
    float spanEnd = 1;
    Engine::Curve animationCurve = Engine::Curve::Smooth(0, 0, 1, 1);
    FIELDS(EffectorData, overrideAnimationCurve, spanStart, spanEnd, animationCurve)

    virtual ~EffectorData() = default;
    // The data must outlive the effector. In a transition, the object comes to rest at the end.
    virtual std::unique_ptr<Effector> CreateEffector(Engine::Object& object, bool isTransition) const = 0;
};

struct EffectData {
    Engine::Curve mainEffectCurve{{{0, 0, 0, 0}, {1, 1, 2, 2}}};  // accelerates
    bool ignoreTimeScale = true;
    float durationTime = 1;  // seconds
    bool reverseDurationTimeEqual = true;
    float reverseDurationTime = 1;
    std::vector<std::shared_ptr<EffectorData>> effectorData;
    std::vector<BehaviourData> behaviour;  // only for independent effects: the others play from 0 to 1
    FIELDS(EffectData, mainEffectCurve, ignoreTimeScale, durationTime, reverseDurationTimeEqual, reverseDurationTime, effectorData,
           behaviour)
};

}  // namespace Halvene::Effects
