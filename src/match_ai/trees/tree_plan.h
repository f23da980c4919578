// A behaviour tree as a list of nodes in which each is followed by its children. All figures that behave alike share it.
#pragma once
#include "match_ai/trees/tasks.h"
#include "match_ai/trees/tree_variables.h"

#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

namespace Tarnwick::Pellaro::Ingame {

struct TreePlan {
    // tree_library.h tells what each one does.
    enum class Kind : std::uint8_t { Choose, Entry, Sequence, Together, Do, Not, Any, Conditional, Action, Task };

    using Place = std::uint16_t;  // of a node; the first one is nobody's child, so 0 also means none
    struct Node {
        const AiTask* shared = nullptr;  // what takes no time
        Place task = 0;                  // what takes time: its place among the tasks that each figure has for itself
        Place end = 0;                   // behind its last descendant
        Place last = 0;                  // the last child
        Kind kind;
        bool finishes : 1 = false;  // of an entry: once begun, it no longer depends on its conditions
        bool repeats : 1 = false;   // whatever comes of it
    };
    using MakeTask = std::function<std::shared_ptr<CharacterTask>()>;

    std::vector<Node> nodes;
    std::vector<std::shared_ptr<const AiTask>> shared;
    std::vector<MakeTask> tasks;
    std::map<Place, std::string> names;  // of entries, where they have one
    TreeVariables variables;
};

}  // namespace Tarnwick::Pellaro::Ingame
