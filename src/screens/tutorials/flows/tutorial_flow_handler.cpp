#include "screens/tutorials/flows/tutorial_flow_handler.h"

namespace Tarnwick::Pellaro::Tutorial {

Engine::Task<> TutorialFlowHandler::PointAt(TutorialTargetId target, std::function<bool()> end)
{
    struct Pointing {
        Pointing(TutorialTargetsService& service, TutorialTargetId id) : targets(service), target(id)
        {
            targets.StartShowingTarget(target);
        }
        Pointing(const Pointing&) = delete;
        ~Pointing() { targets.EndShowingTarget(target); }
        TutorialTargetsService& targets;
        TutorialTargetId target;
    } pointing(tutorials_.TargetsService(), target);
    co_await WaitUntil(std::move(end), {});
}

}  // namespace Tarnwick::Pellaro::Tutorial
