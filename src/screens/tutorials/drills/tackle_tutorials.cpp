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

// Only face to face can the ball be won by staying close. Newcomers stop beside him or come from behind: then both turn. Or they stop where
// the two seem to touch in the picture: then the hero takes the last step himself.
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

// Before he has it there is nothing to win. Then both show for a moment who it is.
Task<> PressingTutorial::LetOpponentTakeBall()
{
    StandStill hero({&hero_});
    while (!opponent_.HasBall().Value()) co_await Engine::NextFrame{};
    StandStill opponent({&opponent_});
    co_await WaitForPlay(0.5f);
}

}  // namespace Tarnwick::Pellaro::Ingame
