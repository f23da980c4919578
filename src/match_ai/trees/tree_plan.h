// A behaviour tree as a list of nodes, each followed by its children. All figures that behave alike share it.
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
    // Explained in tree_library.h.
    enum class Kind : std::uint8_t { Choose, Entry, Sequence, Together, Do, Not, Any, Conditional, Action, Task };

    using Place = std::uint16_t;  // index of a node; as the first one is nobody's child, 0 also means none
    struct Node {
        const AiTask* shared = nullptr;  // a task that takes no time
        Place task = 0;                  // a task that takes time: its index among each figure's own tasks
        Place end = 0;                   // one past its last descendant
        Place last = 0;                  // the last child
        Kind kind;
        bool finishes : 1 = false;  // of an entry: once started, it ignores its conditions
        bool repeats : 1 = false;   // starts again after success and after failure
    };
    using MakeTask = std::function<std::shared_ptr<CharacterTask>()>;

    std::vector<Node> nodes;
    std::vector<std::shared_ptr<const AiTask>> shared;
    std::vector<MakeTask> tasks;
    std::map<Place, std::string> names;  // of the entries that have one
    TreeVariables variables;
};

}  // namespace Tarnwick::Pellaro::Ingame
