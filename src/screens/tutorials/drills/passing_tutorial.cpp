/*
 * Counts finished passes as steps until the drill is done. Setup() places the two figures, limits
 * steering to the hero and switches the goals' targets off, and Cleanup() undoes the last two. A
 * wait that ends without a new pass resets the drill.
 */
#include "screens/tutorials/drills/passing_tutorial.h"

namespace Tarnwick::Pellaro::Ingame {

void PassingTutorial::Setup(const DrillPoses& poses)
{
    BringOn(hero_, *poses.Hero);
    auto& mate = FindOther(TeamId::TeamA);
    BringOnDriven(mate, *poses.Others.at(0));
    pitch_.PointAt(mate);
    match_.teams.SteerOnlyHero(true);
    SetGoalsActive(false);
}

void PassingTutorial::Cleanup()
{
    IngameTutorialBase::Cleanup();
    match_.teams.SteerOnlyHero(false);
    SetGoalsActive(true);
}

void PassingTutorial::SetGoalsActive(bool areActive)
{
    for (auto& goal : match_.goals.AllGoals()) goal.SetTargetsActive(areActive);
}

Engine::Task<> PassingTutorial::RunNow()
{
    auto& passes = match_.kicks.FinishedPasses();
    while (!IsDone()) {
        // Taken anew in each round: with 7 passes so far, the eighth ends the wait.
        auto before = passes.Count();  // earlier drills had passes, too
        if (co_await WaitInPlay([&passes, before] { return passes.Count() > before; })) {
            service_.FireStepCompleted(Settings().TutorialIndex + CompletedSteps().Value());
            CompleteStep();
        } else {
            co_await ResetWithFadeAsync();
        }
    }
    co_await WaitForPlay(0.8f);
}

}  // namespace Tarnwick::Pellaro::Ingame
