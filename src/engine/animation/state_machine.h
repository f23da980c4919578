// What an animator runs: states, each with a clip or only a length, and the transitions between them.
//
//     parameters: { Idle: Switch, Velocity: Number, Pass: Trigger }
//     start: Idle
//     states:
//       Idle: { clip: Idle, transitions: [{ to: Run, when: "!Idle, Velocity > 20", blend: 0.1 }] }
//       Run:  { clip: Run, transitions: [{ to: Idle, when: Idle }] }
//       Pass: { clip: Kick, transitions: [{ to: Idle }] }                # at its end
//     fromAnywhere: [{ to: Pass, when: Pass }]
//
// A state can mix the clips of a movement by a number, and react to triggers with gestures that do not interrupt it:
//
//       Run:
//         mix: [{ clip: Trot, at: 50 }, { clip: Run, at: 100 }]
//         mixedBy: Velocity
//         gestures: [{ clip: Wave, on: [Hips/Chest], when: Greet }]
#pragma once
#include "engine/description/type.h"

#include <cstdint>

namespace Engine {

class Animator;

enum class ParameterKind : std::uint8_t { Switch, Number, Trigger };  // a trigger is off again once a transition has used it
ENUMERATORS(ParameterKind, Switch, Number, Trigger)

// A hash of a parameter's name.
class ParameterId {
public:
    constexpr ParameterId(std::string_view name)
    {
        for (char letter : name) hash_ = (hash_ ^ static_cast<unsigned char>(letter)) * 16777619u;
    }
    constexpr ParameterId(const char* name) : ParameterId(std::string_view(name)) {}
    constexpr ParameterId(const std::string& name) : ParameterId(std::string_view(name)) {}
    friend constexpr auto operator<=>(ParameterId, ParameterId) = default;

private:
    std::uint32_t hash_ = 2166136261u;
};

// All of them must hold. Text form: "Idle, !Fall, Velocity > 0.5", with <, <=, >, >=, == and !=.
struct Conditions {
    struct Condition {
        std::string parameter;
        std::string comparison;  // empty: is on; "!": is off
        float number = 0;
        bool Holds(float value) const;
    };
    std::vector<Condition> all;

    static std::optional<Conditions> Parse(std::string_view text);
    std::string ToString() const;
};
template <> struct TypeExtension<Conditions> {
    static void Describe(Type& type)
    {
        type.kind = Kind::Written;
        type.write = [](const void* conditions) { return static_cast<const Conditions*>(conditions)->ToString(); };
        type.read = [](void* conditions, std::string_view text) {
            auto parsed = Conditions::Parse(text);
            if (parsed) *static_cast<Conditions*>(conditions) = std::move(*parsed);
            return parsed.has_value();
        };
    }
};

struct StateTransition {
    std::string to;
    Conditions when;
    std::optional<float> after;  // share of the state's length; empty: at once with conditions, at its end without
    float blend = 0;             // seconds
    bool inStep = false;         // the new state begins at the share of its length that the old one has reached, as when the gait changes
    FIELDS(StateTransition, to, when, after, blend, inStep)
};

// Belongs to a state; every animator has a copy of its own.
struct StateBehaviour {
    virtual ~StateBehaviour() = default;  // when the animator is destroyed or gets another machine
    virtual std::shared_ptr<StateBehaviour> Copy() const = 0;
    virtual void OnStateEntered(Animator&) {}
    virtual void OnStateExited(Animator&) {}
    FIELDS(StateBehaviour)
};

// Plays alone at its own number; between the numbers of two clips, both are mixed.
struct MixedClip {
    std::string clip;
    float at = 0;
    float speed = 1;  // multiplies the state's
    FIELDS(MixedClip, clip, at, speed)
};

struct Gesture {
    std::string clip;                    // played once
    std::vector<std::string> on = {""};  // only these objects and what is below them
    Conditions when;                     // must include a trigger
    float blend = 0;                     // seconds to fade in, and to fade out
    FIELDS(Gesture, clip, on, when, blend)
};

struct AnimatorState {
    std::string clip;  // of the Animation on the same object
    float length = 0;  // seconds; 0: the clip's
    float speed = 1;
    std::string speedParameter;                // a number that the speed is multiplied by
    std::vector<MixedClip> mix;                // instead of `clip`, by rising numbers
    std::string mixedBy;                       // the parameter that gives this number
    std::vector<Gesture> gestures;             // checked before all transitions
    std::vector<StateTransition> transitions;  // the first that may be taken is taken
    std::vector<std::shared_ptr<StateBehaviour>> behaviours;
    FIELDS(AnimatorState, clip, length, speed, speedParameter, mix, mixedBy, gestures, transitions, behaviours)

    const std::string& FirstClip() const { return mix.empty() ? clip : mix.front().clip; }
    float ShareOf(std::size_t mixed, float number) const;  // 0 to 1
};

struct StateMachine {
    std::map<std::string, ParameterKind> parameters;
    std::string start;
    std::map<std::string, AnimatorState, std::less<>> states;
    std::vector<StateTransition> fromAnywhere;  // checked before the state's own; can lead to the current state only by a trigger
    FIELDS(StateMachine, parameters, start, states, fromAnywhere)

    void Check() const;  // throws an error that says what is missing or wrong
    bool HasTrigger(const Conditions& conditions) const;
};

}  // namespace Engine
