// The behaviour of one figure, as a list of nodes in which each is followed by its children. A step goes through it without allocating.
#pragma once
#include "match_ai/trees/tasks.h"

#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

namespace Tarnwick::Pellaro::Ingame {

class BehaviorTree {
public:
    // tree_library.h tells what each one does.
    enum class Kind : std::uint8_t { Choose, Entry, Sequence, Together, Repeat, Do, Not, Any, Conditional, Action, Task };
    enum class State : std::uint8_t { Idle, Running, Done };

    using Place = std::uint16_t;  // of a node; the first one is nobody's child, so 0 also means none
    struct Node {
        Kind kind;
        bool finishes = false;  // of an entry: once begun, it no longer depends on its conditions
        State state = State::Idle;
        Place end = 0;      // behind its last descendant
        Place current = 0;  // the child that is running
        Place last = 0;     // the last child
        AiTask* task = nullptr;
    };

    using Names = std::map<Place, std::string>;  // of entries, where they have one

    BehaviorTree(std::vector<Node> nodes, std::vector<std::shared_ptr<AiTask>> tasks, Names names)
        : nodes_(std::move(nodes)),
          tasks_(std::move(tasks)),
          names_(std::move(names))
    {
    }

    void Update(Mind& mind);
    void Stop(Mind& mind) { Stop(mind, 0); }
    std::vector<std::string> NamesOfRunning() const;  // trees that it has chosen and tasks that take time, the outer ones first

private:
    TaskStatus Update(Mind& mind, Place place);
    TaskStatus UpdateChoose(Mind& mind, Node& node, Place place);
    TaskStatus UpdateSequence(Mind& mind, Node& node, Place place);
    TaskStatus UpdateTogether(Mind& mind, Node& node, Place place);
    TaskStatus UpdateTask(Mind& mind, Node& node);
    bool IsMet(const Mind& mind, Place place) const;
    bool MayRun(const Mind& mind, Place entry) const;
    void Stop(Mind& mind, Place place);
    void AddRunning(Place place, std::vector<std::string>& names) const;

    std::vector<Node> nodes_;
    std::vector<std::shared_ptr<AiTask>> tasks_;
    Names names_;
    Place entry_ = 0;  // the innermost one that is being updated
};

}  // namespace Tarnwick::Pellaro::Ingame
