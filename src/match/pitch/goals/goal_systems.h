// What happens at the goals in each step.
#pragma once
#include "match/ball/balls_facade.h"
#include "match/kicks/kick_facade.h"
#include "match/kicks/targets/kick_targets_facade.h"
#include "match/pitch/goals/ingame_goals_facade.h"

namespace Tarnwick::Pellaro::Ingame {

// Lets figures aim at the goals.
class IngameGoalRegisterKickTargetSystem {
public:
    // All the work is done on construction and nothing is kept, so this class takes effect just by
    // being built.
    IngameGoalRegisterKickTargetSystem(IngameGoalsFacade& goals, KickTargetsFacade& targets)
    {
        for (auto& goal : goals.AllGoals())
            for (auto& target : goal.Targets()) targets.RegisterTarget(*target);
    }
};

// Decides which balls in a goal count.
class IngameGoalNotifyScoredSystem : public Engine::IInitializable {
public:
    IngameGoalNotifyScoredSystem(IngameGoalsFacade& goals, KickFacade& kicks, MatchTeams& teams)
        : goals_(goals),
          kicks_(kicks),
          teams_(teams)
    {
    }
    // The handlers keep `this` and a reference to their goal, so both must live as long as the
    // signals are raised.
    void Initialize() override;

private:
    // Compares the ball's change count before and after finishing the shot; if finishing changes
    // the ball, no goal is fired.
    void HandleBall(IngameGoalFacade& goal, IngameBallFacade& ball);

    IngameGoalsFacade& goals_;
    KickFacade& kicks_;
    MatchTeams& teams_;
};

// Refreshes, in the goals phase, the list that each goal keeps of the balls near its line. It
// takes effect once Initialize has joined that phase.
class IngameGoalObserveBallsInInterventionZoneSystem : public Engine::IInitializable {
public:
    IngameGoalObserveBallsInInterventionZoneSystem(IngameGoalsFacade& goals, BallsFacade& balls, MatchSteps& steps)
        : goals_(goals),
          balls_(balls),
          steps_(steps)
    {
    }
    void Initialize() override { steps_.Join(MatchPhase::Goals, {this, &IngameGoalObserveBallsInInterventionZoneSystem::Step}); }

private:
    void Step(float)
    {
        for (auto& goal : goals_.AllGoals()) goal.ObserveInterventionZone(balls_.AllBalls());
    }

    IngameGoalsFacade& goals_;
    BallsFacade& balls_;
    MatchSteps& steps_;
};

}  // namespace Tarnwick::Pellaro::Ingame
