// When a match begins, and when its time is over.
#pragma once
#include "match/flow/match_flow_service.h"
#include "match/records/match_restartable.h"
#include "match/records/match_steps.h"
#include "toolkit/observable/set_safely.h"

namespace Tarnwick::Pellaro::Ingame {

// Both the first start and a restart go through the same steps; the flag passed to the flow is
// what tells them apart.
class MatchInitFlowSystem : public MatchRestartable {
public:
    MatchInitFlowSystem(CurrentMatch& match, IngameMatchModel& model, MatchFlowService& flows, MatchSteps& steps)
        : MatchRestartable(match),
          model_(model),
          flows_(flows),
          steps_(steps)
    {
    }

protected:
    void Begin() override { Begin(true); }
    void Reset() override { Begin(false); }

private:
    void Begin(bool isInitialGame)
    {
        // The reset comes before the flow begins, since it would otherwise wipe out what the flow
        // has set.
        model_.Reset(steps_.Now());
        // A forced start skips the draw altogether, so no number is taken from the match's random
        // source. Otherwise a draw of 0 gives the kick-off to TeamA.
        bool doesPlayerBegin = match_.data->ForcePlayerTeamStart || steps_.Random().Below(0, 2) == 0;
        flows_.DoBeginFlow(doesPlayerBegin ? TeamId::TeamA : TeamId::TeamB, isInitialGame);
    }

    IngameMatchModel& model_;
    MatchFlowService& flows_;
    MatchSteps& steps_;
};

// Counts played time up and the remaining time down in the rules phase of each step. While no game
// is in progress both stand still.
class MatchObserveTimeFlowSystem : public Engine::IInitializable {
public:
    MatchObserveTimeFlowSystem(IngameMatchModel& model, MatchFlowService& flows, MatchSteps& steps)
        : model_(model),
          flows_(flows),
          steps_(steps)
    {
    }
    void Initialize() override { steps_.Join(MatchPhase::Rules, {this, &MatchObserveTimeFlowSystem::Step}); }

private:
    void Step(float seconds)
    {
        if (!model_.IsGameInProgress.Value()) return;
        SetSafely(model_.TotalTimePassed, model_.TotalTimePassed.Value() + seconds);
        // Never goes below zero: with 0.01 left, a step of 0.02 gives 0, and the finish follows in
        // the same step.
        SetSafely(model_.DurationLeft, std::max(model_.DurationLeft.Value() - seconds, 0.0f));
        // This is checked in every step in progress, so the finish flow is called again in the
        // next one unless the game has stopped or time has been added.
        if (model_.DurationLeft.Value() <= 0) flows_.DoFinishFlow();
    }

    IngameMatchModel& model_;
    MatchFlowService& flows_;
    MatchSteps& steps_;
};

// Begins extra time: the weaker team kicks off, and the player gets some health back.
class MatchBeginExtraTimeSystem : public Engine::IInitializable {
public:
    MatchBeginExtraTimeSystem(IngameMatchModel& model, MatchFlowService& flows) : model_(model), flows_(flows) {}
    void Initialize() override { model_.IsExtraTimeStarted.Subscribe({this, &MatchBeginExtraTimeSystem::Begin}); }

private:
    void Begin(const bool& isStarted)
    {
        // Subscribers also hear of the flag being taken back, which must not begin anything.
        if (!isStarted) return;
        SetSafely(model_.DurationLeft, IngameConstants::ExtraTimeDuration);
        auto& player = model_.Get(TeamId::TeamA).Health;
        // Compared before the player's health is raised, or the gift could change who counts as
        // weaker. With 20 of 100 against 40, the player rises to 50 but TeamA still kicks off.
        // Equal health also gives TeamA the ball.
        bool isPlayerStronger = player.CurrentHealth().Value() > model_.Get(TeamId::TeamB).Health.CurrentHealth().Value();
        // Raises health to at least half of the maximum; a player who has more keeps it.
        player.ForceSetHealth(std::max(player.CurrentHealth().Value(), player.MaxHealth().Value() / 2));
        flows_.DoExtraTimeBeginFlow(isPlayerStronger ? TeamId::TeamB : TeamId::TeamA);
    }

    IngameMatchModel& model_;
    MatchFlowService& flows_;
};

}  // namespace Tarnwick::Pellaro::Ingame
