#include "match_ai/trees/behavior_tree.h"

#include "engine/description/names.h"

#include <utility>

namespace Tarnwick::Pellaro::Ingame {

void BehaviorTree::Update(Mind& mind)
{
    entry_ = 0;
    Update(mind, 0);
}

TaskStatus BehaviorTree::Update(Mind& mind, Place place)
{
    auto& node = nodes_[place];
    switch (node.kind) {
    case Kind::Choose:
        return UpdateChoose(mind, node, place);
    case Kind::Sequence:
        return UpdateSequence(mind, node, place);
    case Kind::Together:
        return UpdateTogether(mind, node, place);
    case Kind::Repeat:
        Update(mind, place + 1);
        return TaskStatus::Running;
    case Kind::Do:
        for (Place child = place + 1; child < node.end; ++child) static_cast<CharacterAction*>(nodes_[child].task)->Act(mind);
        return TaskStatus::Success;
    case Kind::Action:
        static_cast<CharacterAction*>(node.task)->Act(mind);
        return TaskStatus::Success;
    case Kind::Task:
        return UpdateTask(mind, node);
    default:
        return IsMet(mind, place) ? TaskStatus::Success : TaskStatus::Failure;
    }
}

TaskStatus BehaviorTree::UpdateChoose(Mind& mind, Node& node, Place place)
{
    for (Place entry = place + 1; entry < node.end; entry = nodes_[entry].end) {
        bool isCurrent = node.current == entry;
        if (!(isCurrent && nodes_[entry].finishes) && !MayRun(mind, entry)) continue;
        if (!isCurrent && node.current) Stop(mind, node.current);
        node.current = entry;
        auto outer = std::exchange(entry_, entry);
        auto status = Update(mind, nodes_[entry].last);
        entry_ = outer;
        if (status != TaskStatus::Running) node.current = 0;
        return status;
    }
    if (node.current) Stop(mind, std::exchange(node.current, 0));
    return TaskStatus::Failure;
}

TaskStatus BehaviorTree::UpdateSequence(Mind& mind, Node& node, Place place)
{
    for (Place child = node.current ? node.current : place + 1; child < node.end; child = nodes_[child].end) {
        auto status = Update(mind, child);
        node.current = status == TaskStatus::Running ? child : 0;
        if (status != TaskStatus::Success) return status;
    }
    return TaskStatus::Success;
}

TaskStatus BehaviorTree::UpdateTogether(Mind& mind, Node& node, Place place)
{
    bool isRunning = false;
    for (Place child = place + 1; child < node.end; child = nodes_[child].end) {
        if (nodes_[child].state == State::Done) continue;
        // What one of them does can end the reason for all: who has passed does not shoot any more.
        if (entry_ && !nodes_[entry_].finishes && !MayRun(mind, entry_)) {
            Stop(mind, place);
            return TaskStatus::Failure;
        }
        if (Update(mind, child) == TaskStatus::Running) isRunning = true;
        else nodes_[child].state = State::Done;
    }
    if (isRunning) return TaskStatus::Running;
    Stop(mind, place);
    return TaskStatus::Success;
}

TaskStatus BehaviorTree::UpdateTask(Mind& mind, Node& node)
{
    auto& task = *static_cast<CharacterTask*>(node.task);
    if (std::exchange(node.state, State::Running) != State::Running) task.OnStart(mind);
    auto status = task.OnUpdate(mind);
    if (status == TaskStatus::Running) return status;
    node.state = State::Idle;
    task.OnEnd(mind);
    return status;
}

bool BehaviorTree::IsMet(const Mind& mind, Place place) const
{
    auto& node = nodes_[place];
    if (node.kind == Kind::Conditional) return static_cast<const CharacterConditional*>(node.task)->IsMet(mind);
    if (node.kind == Kind::Not) return !IsMet(mind, place + 1);
    for (Place child = place + 1; child < node.end; child = nodes_[child].end)
        if (IsMet(mind, child)) return true;
    return false;
}

bool BehaviorTree::MayRun(const Mind& mind, Place entry) const
{
    for (Place condition = entry + 1; condition < nodes_[entry].last; condition = nodes_[condition].end)
        if (!IsMet(mind, condition)) return false;
    return true;
}

void BehaviorTree::Stop(Mind& mind, Place place)
{
    for (Place i = place; i < nodes_[place].end; ++i) {
        auto& node = nodes_[i];
        node.current = 0;
        if (std::exchange(node.state, State::Idle) == State::Running) static_cast<CharacterTask*>(node.task)->OnEnd(mind);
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
    if (auto name = names_.find(place); name != names_.end()) names.push_back(name->second);
    if (node.kind == Kind::Task && node.state == State::Running) {
        auto name = Engine::FullName(typeid(*node.task));
        names.push_back(name.substr(name.rfind('.') + 1));
    }
    if (node.kind == Kind::Entry) AddRunning(node.last, names);
    if (node.kind == Kind::Repeat) AddRunning(place + 1, names);
    if (node.current) AddRunning(node.current, names);
    if (node.kind != Kind::Together) return;
    for (Place child = place + 1; child < node.end; child = nodes_[child].end)
        if (nodes_[child].state != State::Done) AddRunning(child, names);
}

}  // namespace Tarnwick::Pellaro::Ingame
