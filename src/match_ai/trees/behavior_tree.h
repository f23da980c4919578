// Runs the behaviour of one figure. An update goes through the plan without allocating.
#pragma once
#include "match_ai/trees/tree_plan.h"

namespace Tarnwick::Pellaro::Ingame {

class BehaviorTree {
public:
    explicit BehaviorTree(std::shared_ptr<const TreePlan> plan);

    void Update(Mind& mind);
    void Stop(Mind& mind) { Stop(mind, 0); }
    std::vector<std::string> NamesOfRunning() const;  // chosen trees and running tasks, outermost first

private:
    using Place = TreePlan::Place;
    using Kind = TreePlan::Kind;
    enum class State : std::uint8_t { Idle, Running, Done };
    struct Progress {
        Place current = 0;  // the child that is running
        State state = State::Idle;
    };

    TaskStatus Update(Mind& mind, Place place);
    TaskStatus UpdateOnce(Mind& mind, Place place);
    TaskStatus UpdateChoose(Mind& mind, Place place);
    TaskStatus UpdateSequence(Mind& mind, Place place);
    TaskStatus UpdateTogether(Mind& mind, Place place);
    TaskStatus UpdateTask(Mind& mind, Place place);
    bool IsMet(const Mind& mind, Place place) const;
    bool IsAnyMet(const Mind& mind, Place parent) const;
    bool MayRun(const Mind& mind, Place entry) const;
    void Stop(Mind& mind, Place place);
    CharacterTask& TaskAt(Place place) const { return *tasks_[nodes_[place].task]; }
    void AddRunning(Place place, std::vector<std::string>& names) const;

    std::shared_ptr<const TreePlan> plan_;
    const TreePlan::Node* nodes_;     // of the plan
    std::vector<Progress> progress_;  // of each node
    std::vector<std::shared_ptr<CharacterTask>> tasks_;
    Place entry_ = 0;  // the innermost one that is being updated
};

}  // namespace Tarnwick::Pellaro::Ingame
