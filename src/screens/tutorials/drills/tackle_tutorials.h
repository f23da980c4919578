// The hero has to win the ball from an opponent. However the opponent loses it, it counts.
#pragma once
#include "screens/tutorials/drills/ingame_tutorial_base.h"

namespace Tarnwick::Pellaro::Ingame {

class PressingTutorial : public IngameTutorialBase {
public:
    PressingTutorial(DrillModules& match, IngameTutorialService& service, DrillPitch& pitch)
        : IngameTutorialBase(match, service, pitch),
          opponent_(FindOther(TeamId::TeamB))
    {
    }

protected:
    void Setup(const DrillPoses& poses) override;
    virtual void ReportStep() { service_.FireStepCompleted(Settings().TutorialIndex + CompletedSteps().Value()); }

private:
    Engine::Task<> RunNow() override;
    Engine::Task<> LetOpponentTakeBall();
    void MeetEachOther();

    Figure& opponent_;
};

// For the skill of that name: only a slide tackle wins the ball.
class TackleTutorial final : public PressingTutorial {
public:
    using PressingTutorial::PressingTutorial;

private:
    void Setup(const DrillPoses& poses) override
    {
        PressingTutorial::Setup(poses);
        hero_.SetPressingEnabled(false);
    }
    void Cleanup() override
    {
        PressingTutorial::Cleanup();
        hero_.SetPressingEnabled(true);
    }
    void ReportStep() override {}
};

}  // namespace Tarnwick::Pellaro::Ingame
