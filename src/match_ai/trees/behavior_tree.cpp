/*
 * Steps a figure's behaviour tree by walking the flat node list of a shared TreePlan. What differs
 * between figures is in progress_, one record per node, and in tasks_, the figure's own instances.
 * Each update starts at node 0 and goes down to the running children, while conditions are asked
 * anew. A node's children begin at the next place, and a child's end leads to its next sibling. A
 * part that is left before it has ended must go through Stop, so that its running tasks get their
 * OnEnd.
 */
#include "match_ai/trees/behavior_tree.h"

#include "engine/description/names.h"

#include <utility>

namespace Tarnwick::Pellaro::Ingame {

// The tasks are made in the plan's order, because Node::task is an index into that list. nodes_
// points into the plan, which plan_ keeps alive.
BehaviorTree::BehaviorTree(std::shared_ptr<const TreePlan> plan)
    : plan_(std::move(plan)),
      nodes_(plan_->nodes.data()),
      progress_(plan_->nodes.size())
{
    for (auto& make : plan_->tasks) tasks_.push_back(make());
}

void BehaviorTree::Update(Mind& mind)
{
    entry_ = 0;
    Update(mind, 0);
}

// A repeated node reports Running even after it has ended, so its parent keeps it and starts it
// again in the next step; a Sequence never gets past it.
TaskStatus BehaviorTree::Update(Mind& mind, Place place)
{
    auto status = UpdateOnce(mind, place);
    return nodes_[place].repeats ? TaskStatus::Running : status;
}

TaskStatus BehaviorTree::UpdateOnce(Mind& mind, Place place)
{
    auto& node = nodes_[place];
    switch (node.kind) {
    case Kind::Choose:
        return UpdateChoose(mind, place);
    case Kind::Sequence:
        return UpdateSequence(mind, place);
    case Kind::Together:
        return UpdateTogether(mind, place);
    case Kind::Do:
        for (Place child = place + 1; child < node.end; ++child) static_cast<const CharacterAction*>(nodes_[child].shared)->Act(mind);
        return TaskStatus::Success;
    case Kind::Action:
        static_cast<const CharacterAction*>(node.shared)->Act(mind);
        return TaskStatus::Success;
    case Kind::Task:
        return UpdateTask(mind, place);
    default:
        return IsMet(mind, place) ? TaskStatus::Success : TaskStatus::Failure;
    }
}

TaskStatus BehaviorTree::UpdateChoose(Mind& mind, Place place)
{
    auto& current = progress_[place].current;
    for (Place entry = place + 1; entry < nodes_[place].end; entry = nodes_[entry].end) {
        bool isCurrent = current == entry;
        // The running entry skips its conditions if it finishes, but the entries above it are
        // asked first and can still take over.
        if (!(isCurrent && nodes_[entry].finishes) && !MayRun(mind, entry)) continue;
        if (!isCurrent && current) Stop(mind, current);
        current = entry;
        // UpdateTogether asks the conditions of entry_ again, so an inner Choose must hand the
        // outer entry back when it is done.
        auto outer = std::exchange(entry_, entry);
        auto status = Update(mind, nodes_[entry].last);
        entry_ = outer;
        // An entry that fails ends the choice for this step; the ones below it are not tried.
        if (status != TaskStatus::Running) current = 0;
        return status;
    }
    if (current) Stop(mind, std::exchange(current, 0));
    return TaskStatus::Failure;
}

TaskStatus BehaviorTree::UpdateSequence(Mind& mind, Place place)
{
    auto& current = progress_[place].current;
    // Goes on with the child that was running: if the third returned Running last time, the first
    // two are not updated again.
    for (Place child = current ? current : place + 1; child < nodes_[place].end; child = nodes_[child].end) {
        auto status = Update(mind, child);
        current = status == TaskStatus::Running ? child : 0;
        if (status != TaskStatus::Success) return status;
    }
    return TaskStatus::Success;
}

TaskStatus BehaviorTree::UpdateTogether(Mind& mind, Place place)
{
    bool isRunning = false;
    for (Place child = place + 1; child < nodes_[place].end; child = nodes_[child].end) {
        if (progress_[child].state == State::Done) continue;
        // One child's action can invalidate the conditions for all: after a pass there is no ball to shoot.
        if (entry_ && !nodes_[entry_].finishes && !MayRun(mind, entry_)) {
            Stop(mind, place);
            return TaskStatus::Failure;
        }
        // Failure also counts as ended, so a failing child neither stops the others nor changes
        // the result.
        if (Update(mind, child) == TaskStatus::Running) isRunning = true;
        else progress_[child].state = State::Done;
    }
    if (isRunning) return TaskStatus::Running;
    // Clears the Done marks, or the next run would skip every child.
    Stop(mind, place);
    return TaskStatus::Success;
}

TaskStatus BehaviorTree::UpdateTask(Mind& mind, Place place)
{
    auto& task = TaskAt(place);
    auto& state = progress_[place].state;
    if (std::exchange(state, State::Running) != State::Running) task.OnStart(mind);
    auto status = task.OnUpdate(mind);
    if (status == TaskStatus::Running) return status;
    // Set before OnEnd, so that a Stop from within it would not end the task a second time.
    state = State::Idle;
    task.OnEnd(mind);
    return status;
}

bool BehaviorTree::IsMet(const Mind& mind, Place place) const
{
    auto& node = nodes_[place];
    if (node.kind == Kind::Conditional) return static_cast<const CharacterConditional*>(node.shared)->IsMet(mind);
    return node.kind == Kind::Not ? !IsAnyMet(mind, place) : IsAnyMet(mind, place);
}

bool BehaviorTree::IsAnyMet(const Mind& mind, Place parent) const
{
    for (Place child = parent + 1; child < nodes_[parent].end; child = nodes_[child].end)
        if (IsMet(mind, child)) return true;
    return false;
}

bool BehaviorTree::MayRun(const Mind& mind, Place entry) const
{
    for (Place condition = entry + 1; condition < nodes_[entry].last; condition = nodes_[condition].end)
        if (!IsMet(mind, condition)) return false;
    return true;
}

// Clears the progress of the node and all below it, so that the next run starts afresh. Tasks that
// are Idle or Done get no second OnEnd.
void BehaviorTree::Stop(Mind& mind, Place place)
{
    for (Place i = place; i < nodes_[place].end; ++i) {
        auto former = std::exchange(progress_[i], {});
        if (former.state == State::Running) TaskAt(i).OnEnd(mind);
    }
}

std::vector<std::string> BehaviorTree::NamesOfRunning() const
{
    std::vector<std::string> names;
    AddRunning(0, names);
    return names;
}

void BehaviorTree::AddRunning(Place place, std::vector<std::string>& names) const
{
    auto& node = nodes_[place];
    auto& progress = progress_[place];
    if (auto name = plan_->names.find(place); name != plan_->names.end()) names.push_back(name->second);
    if (node.kind == Kind::Task && progress.state == State::Running) {
        auto& task = TaskAt(place);
        auto name = Engine::FullName(typeid(task));
        names.push_back(name.substr(name.rfind('.') + 1));
    }
    // An entry has no current of its own, so the way down leads through its last child.
    if (node.kind == Kind::Entry) AddRunning(node.last, names);
    if (progress.current) AddRunning(progress.current, names);
    if (node.kind != Kind::Together) return;
    for (Place child = place + 1; child < node.end; child = nodes_[child].end)
        if (progress_[child].state != State::Done) AddRunning(child, names);
}

}  // namespace Tarnwick::Pellaro::Ingame
