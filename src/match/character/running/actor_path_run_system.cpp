/*
 * Leads a figure from point to point and completes the task given out by Run on arrival or when
 * stopped. The path in the model doubles as the state: while it is empty, no run is on.
 */
#include "match/character/running/actor_path_run_system.h"

#include "toolkit/math/vectors.h"
#include "toolkit/observable/set_safely.h"

namespace Tarnwick::Pellaro::Ingame {

Engine::Task<bool> ActorPathRunSystem::Run(std::vector<Engine::Vector3> path)
{
    if (path.empty() || !model_.IsEnabled) {
        Stop();
        return Engine::CompletedTask(model_.IsEnabled);
    }
    for (auto& point : path) point.y = view_.Position().y;
    auto last = std::exchange(end_, {});
    auto task = end_.Task();
    point_ = 0;
    model_.RunPath.SetValue(std::move(path));
    // The earlier waiter hears of its end only now, when the new path is in place, so it can
    // safely start yet another run.
    last.Complete(false);
    return task;
}

void ActorPathRunSystem::Step(float seconds)
{
    auto& path = model_.RunPath.Value();
    if (path.empty()) return;
    if (!IsNearPoint()) move_.ForceMove(DirectionTo(view_.Position(), path[point_]), stats_.GetBaseVelocity() * seconds);
    // The path is checked again because moving notifies subscribers, and one of them may have
    // stopped the run.
    if (!path.empty() && IsNearPoint() && ++point_ == path.size()) End(true);
}

bool ActorPathRunSystem::IsNearPoint() const { return glm::distance(view_.Position(), model_.RunPath.Value()[point_]) < 0.2f; }

void ActorPathRunSystem::End(bool hasArrived)
{
    if (model_.RunPath.Value().empty()) return;
    auto end = std::exchange(end_, {});
    SetSafely(model_.RunPath, {});
    move_.StopMoving();
    end.Complete(hasArrived);  // last, since its waiter may start another run
}

}  // namespace Tarnwick::Pellaro::Ingame
