/*
 * Lets a flow pause for a time or until the game reaches a state. A condition task supplies just
 * IsMet, and the shared Run hands it to WaitUntil with the timeout and the result. The conditions
 * look up the facade anew at each check and keep nothing between checks.
 */
#include "debug/flows/waits.h"

#include "meta/game/game_facade.h"
#include "meta/game/states.h"
#include "screens/common/ui_facade.h"
#include "screens/match/interstitials/match_interstitials_window.h"
#include "screens/tutorials/drills/ingame_tutorial_fade_window.h"
#include "screens/tutorials/windows/tutorial_explanation_window.h"
#include "toolkit/waits/task_waits.h"

namespace Tarnwick::Pellaro::FlowTests {

using Engine::CancellationToken;
using Engine::Task;

Task<> WaitForSecondsTask::Run(float, FlowTestResult&, CancellationToken cancellation) const
{
    // Not a coroutine: it passes on the task it gets, and uses neither the timeout nor the result.
    return WaitForSeconds(_seconds, std::move(cancellation));
}

Task<> WaitForConditionTask::Run(float timeout, FlowTestResult& result, CancellationToken cancellation) const
{
    // The lambda holds this, so the task object must live until the wait ends. A temporary in a
    // co_await expression does.
    co_await WaitUntil([this] { return IsMet(); }, timeout, result, std::move(cancellation));
}

bool WaitForIngameStateReadyTask::IsMet() const { return Resolve<Game::GameFacade>("gameFacade is null.").IsIn<Game::MatchGameState>(); }

bool WaitForTutorialStateReady::IsMet() const { return Resolve<Game::GameFacade>("gameFacade is null.").IsIn<Game::IngameTutorialState>(); }

bool WaitForGoalAnimationFinishTask::IsMet() const
{
    auto* window = Resolve<UI::UiFacade>("there are no windows").FindWindow<UI::MatchInterstitialsWindow>();
    // A window that is not found counts as not met, so the wait goes on until there is one.
    return window && !window->IsAnimationPlaying();
}

bool WaitForFadeOutTask::IsMet() const
{
    auto* window = Resolve<UI::UiFacade>("there are no windows").FindWindow<UI::IngameTutorialFadeWindow>();
    return window && !window->IsInFadedInState();
}

bool WaitForTutorialExplanationWindowShownTask::IsMet() const
{
    return Resolve<UI::UiFacade>("there are no windows").IsWindowVisible<UI::TutorialExplanationWindow>();
}

}  // namespace Tarnwick::Pellaro::FlowTests
