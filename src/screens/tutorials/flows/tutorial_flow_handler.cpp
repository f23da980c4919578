/*
 * Shows a target while waiting for a condition, and stops showing it however the wait ends, even
 * if the task is destroyed halfway.
 */
#include "screens/tutorials/flows/tutorial_flow_handler.h"

#include "engine/actions/at_end.h"

namespace Tarnwick::Pellaro::Tutorial {

Engine::Task<> TutorialFlowHandler::PointAt(TutorialTargetId target, std::function<bool()> end)
{
    auto& targets = tutorials_.TargetsService();
    targets.StartShowingTarget(target);
    Engine::AtEnd shown([&] { targets.EndShowingTarget(target); });
    co_await WaitUntil(std::move(end), {});
}

}  // namespace Tarnwick::Pellaro::Tutorial
