// Reads behaviour trees from YAML files below assets/. A node is the name of a task, a task with its fields, or one of these:
//
//     Choose: [a, b, c]     the first that may run, chosen again in every step. Only these have conditions:
//         - { if: HasBall, do: … }                        all in a list must hold; with `unless`, none may
//         - { if: AiGoalieShouldSave, finish: … }         once started, runs until it ends or one above it may run
//         - …                                             may always run
//     Sequence: [a, b, c]   one after the other, until one fails
//     Together: [a, b, c]   all in every step, until each has ended; stops when the conditions no longer hold
//     Repeat: a             again and again, at most once a step
//     Do: [a, b, c]         all at once, only for tasks that take no time
//     Not: a; Any: [a, b]   only for conditions
//     Tree: Carrier         the tree to which the figure's BehaviourSetup gives this name, or the file at this path
//
// Beside its node a file may have `values`, which its tasks find in TreeVariables. They override those of the files that it refers to.
#pragma once
#include "engine/templates/value_reader.h"
#include "match_ai/trees/tree_plan.h"
#include "meta/characters/cards/behaviour_setup.h"

#include <set>

namespace Engine {
struct ClassInfo;
}

namespace Tarnwick::Pellaro::Ingame {

// Reads each file and each set-up once.
class TreeLibrary {
public:
    TreeLibrary();

    std::shared_ptr<const TreePlan> TryRead(const BehaviourSetup& setup);  // null if it cannot be read; the reason is logged once

private:
    friend class TreeReader;
    const Engine::YamlNode& GetFile(const std::string& path);
    const Engine::ClassInfo* FindTask(std::string_view name) const;

    std::map<BehaviourSetup, std::shared_ptr<const TreePlan>> plans_;
    std::map<std::string, Engine::YamlNode, std::less<>> files_;
    std::map<std::string_view, const Engine::ClassInfo*> tasks_;              // by the last part of their names
    std::map<const Engine::ClassInfo*, std::shared_ptr<AiTask>> plainTasks_;  // those without fields, shared by all trees
    std::set<std::string> complaints_;
};

}  // namespace Tarnwick::Pellaro::Ingame
