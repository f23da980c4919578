#include "screens/tutorials/drills/tackle_tutorials.h"

namespace Tarnwick::Pellaro::Ingame {

using Engine::Task;

void PressingTutorial::Setup(const DrillPoses& poses)
{
    BringOn(hero_, *poses.Hero);
    BringOnDriven(opponent_, *poses.Others.at(0));
    pitch_.PointAt(opponent_);
}

Task<> PressingTutorial::RunNow()
{
    for (;; co_await ResetWithFadeAsync()) {
        co_await LetOpponentTakeBall();
        while (opponent_.HasBall().Value()) co_await Engine::NextFrame{};
        ReportStep();
        CompleteStep();
        StandStill both({&hero_, &opponent_});
        co_await WaitForPlay(1);
        if (IsDone()) co_return;
    }
}

// Before he has it there is nothing to win. Then both show for a moment who it is.
Task<> PressingTutorial::LetOpponentTakeBall()
{
    StandStill hero({&hero_});
    while (!opponent_.HasBall().Value()) co_await Engine::NextFrame{};
    StandStill opponent({&opponent_});
    co_await WaitForPlay(0.5f);
}

}  // namespace Tarnwick::Pellaro::Ingame
