// Reads behaviour trees from YAML files below assets/. A node is the name of a task, a task with its fields, or one of these:
//
//     Choose: [a, b, c]     the first that may run, looked for again in every step. Only these have conditions:
//         - { if: HasBall, do: … }                        all in a list must hold; `unless` is the opposite
//         - { if: AiGoalieShouldSave, finish: … }         once begun, it ends itself, or one above it begins
//         - …                                             always
//     Sequence: [a, b, c]   one after the other, until one fails
//     Together: [a, b, c]   all of them in every step, until each has ended; none goes on when the conditions no longer hold
//     Repeat: a             again and again, at most once in a step
//     Do: [a, b, c]         all of them at once, which only those tasks can do that take no time
//     Not: a; Any: [a, b]   of questions
//     Tree: Carrier         the tree that the figure's BehaviourSetup gives this name, or the file of this path
//
// Beside its node a file may have `values`, which its tasks find in TreeVariables. They hold over those of the files that it names.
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

    std::shared_ptr<const TreePlan> TryRead(const BehaviourSetup& setup);  // the log says once why there is none

private:
    friend class TreeReader;
    const Engine::YamlNode& GetFile(const std::string& path);
    const Engine::ClassInfo* FindTask(std::string_view name) const;

    std::map<BehaviourSetup, std::shared_ptr<const TreePlan>> plans_;
    std::map<std::string, Engine::YamlNode, std::less<>> files_;
    std::map<std::string_view, const Engine::ClassInfo*> tasks_;              // by the last part of their names
    std::map<const Engine::ClassInfo*, std::shared_ptr<AiTask>> plainTasks_;  // without fields: one for all trees
    std::set<std::string> complaints_;
};

}  // namespace Tarnwick::Pellaro::Ingame
