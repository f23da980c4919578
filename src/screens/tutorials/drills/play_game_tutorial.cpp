/*
 * Repeats the attempt until enough goals complete the drill.
 */
#include "screens/tutorials/drills/play_game_tutorial.h"

namespace Tarnwick::Pellaro::Ingame {

void PlayGameTutorial::Setup(const DrillPoses& poses)
{
    BringOn(hero_, *poses.Hero);
    auto place = poses.Others.begin();
    // Places are handed out in order, leaving out the hero and the goalie. Teammates beyond the
    // last place are not brought on.
    for (auto* member : match_.teams.GetTeam(TeamId::TeamA).Members())
        if (member != &hero_ && !member->IsGoalie() && place != poses.Others.end()) BringOnDriven(*member, **place++);
}

Engine::Task<> PlayGameTutorial::RunNow()
{
    // The reset also runs after continue, so a failed try starts over.
    for (;; co_await ResetWithFadeAsync()) {
        if (!co_await WaitForGoal()) continue;
        service_.FireStepCompleted(Settings().TutorialIndex);
        CompleteStep();
        co_await Celebrate({.ShotType = ShotType::Default, .Damage = {10, 10}});
        if (IsDone()) co_return;
    }
}

}  // namespace Tarnwick::Pellaro::Ingame
