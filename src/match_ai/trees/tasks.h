// What behaviour trees consist of: conditions and actions of a figure. Those that take no time have no state, and all figures share them.
// Trees can name a task that is listed in its folder's `words.cpp`, and set the fields that it lists with FIELDS.
#pragma once
#include "engine/description/classes.h"

namespace Tarnwick::Pellaro::Ingame {

struct Mind;

struct AiTask {
    virtual ~AiTask() = default;
};

// Tells whether something is true right now.
struct CharacterConditional : AiTask {
    virtual bool IsMet(const Mind& mind) const = 0;
};

// An action that takes no time.
struct CharacterAction : AiTask {
    virtual void Act(Mind& mind) const = 0;
};

enum class TaskStatus { Failure, Success, Running };

// An action that may take several steps. Each figure has its own instance, which may have state.
struct CharacterTask : AiTask {
    virtual void OnStart(Mind&) {}
    virtual TaskStatus OnUpdate(Mind& mind) = 0;  // called in each step as long as it returns Running
    virtual void OnEnd(Mind&) {}                  // also called when the tree interrupts the task
};

template <class... Tasks> void AddTasks() { (Engine::Classes::Known().Add<Tasks>().template As<AiTask>(), ...); }

}  // namespace Tarnwick::Pellaro::Ingame
