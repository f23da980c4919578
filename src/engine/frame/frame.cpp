/*
 * Stores the actions of each moment in a list and calls them in joining order.
 */
#include "engine/frame/frame.h"

#include "engine/log/guard.h"

#include <algorithm>

namespace Engine {

void Frame::Join(Moment moment, Action<void()> action) { actions_[static_cast<std::size_t>(moment)].push_back(std::move(action)); }

void Frame::Leave(Moment moment, const Action<void()>& action)
{
    auto& actions = actions_[static_cast<std::size_t>(moment)];
    // Blanked, not erased, so that a loop in Run skips no action.
    if (auto place = std::ranges::find(actions, action); place != actions.end()) *place = nullptr;
}

void Frame::Run(Moment moment)
{
    auto& actions = actions_[static_cast<std::size_t>(moment)];
    // The index and the copy stay valid if an action joins and the list grows.
    for (std::size_t i = 0; i < actions.size(); ++i)
        if (auto action = actions[i]) Guarded(action);
    std::erase(actions, nullptr);
}

}  // namespace Engine
