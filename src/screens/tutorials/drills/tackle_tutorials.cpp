#include "screens/tutorials/drills/tackle_tutorials.h"

#include "toolkit/math/vectors.h"

#include <glm/geometric.hpp>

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
        for (; opponent_.HasBall().Value(); co_await Engine::NextFrame{}) MeetEachOther();
        ReportStep();
        CompleteStep();
        StandStill both({&hero_, &opponent_});
        co_await WaitForPlay(1);
        if (IsDone()) co_return;
    }
}

// The ball can only be won by staying close and face to face. Newcomers stop beside the opponent or come from behind, so both figures turn
// to each other. Or they stop where the two only seem to touch on the screen, so the hero takes the last step automatically.
void PressingTutorial::MeetEachOther()
{
    constexpr float close = 0.9f, seemsClose = 2.3f;
    auto toHero = DirectionTo(opponent_.Position(), hero_.Position());
    opponent_.ForceFacingDirection(toHero);
    if (!hero_.Model().IsPressingEnabled) return;
    float distance = glm::distance(opponent_.Position(), hero_.Position());
    bool isAlmostThere = distance > close && distance < seemsClose;
    if (!match_.input.IsTouched()) hero_.InputController().SetDirection(isAlmostThere ? -toHero : Engine::Vector3(0));
    if (!hero_.IsMoving().Value()) hero_.ForceFacingDirection(-toHero);
}

// Until the opponent has the ball, there is nothing to win. Then both stand still for a moment, to show who has it.
Task<> PressingTutorial::LetOpponentTakeBall()
{
    StandStill hero({&hero_});
    while (!opponent_.HasBall().Value()) co_await Engine::NextFrame{};
    StandStill opponent({&opponent_});
    co_await WaitForPlay(0.5f);
}

}  // namespace Tarnwick::Pellaro::Ingame
