// What a behaviour tree consists of: questions and deeds of one figure. Those that take no time remember nothing, and all figures share
// them.
// Trees can name a task when it is listed in the `words.cpp` of its folder; fields that are listed with FIELDS can be set there.
#pragma once
#include "engine/description/classes.h"

namespace Tarnwick::Pellaro::Ingame {

struct Mind;

struct AiTask {
    virtual ~AiTask() = default;
};

// Whether something is so right now.
struct CharacterConditional : AiTask {
    virtual bool IsMet(const Mind& mind) const = 0;
};

// Something that is done at once.
struct CharacterAction : AiTask {
    virtual void Act(Mind& mind) const = 0;
};

enum class TaskStatus { Failure, Success, Running };

// Something that may take several steps. Every figure has its own, which may remember things.
struct CharacterTask : AiTask {
    virtual void OnStart(Mind&) {}
    virtual TaskStatus OnUpdate(Mind& mind) = 0;  // in every step until it no longer answers Running
    virtual void OnEnd(Mind&) {}                  // also when the tree does something else instead
};

template <class... Tasks> void AddTasks() { (Engine::Classes::Known().Add<Tasks>().template As<AiTask>(), ...); }

}  // namespace Tarnwick::Pellaro::Ingame
