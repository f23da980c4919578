// The rules of a running match: its clock, health and goals, and how it ends. They start afresh with each match of a cup.
#pragma once
#include "match/flow/extra_time_purchase.h"
#include "match/flow/match_flow_service.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameMatchFacade : public Engine::Kernel, public IIngameStateFacade {
public:
    IngameMatchFacade(Engine::Container& module, IngameMatchModel& model, MatchFlowService& flows, MatchResultService& results,
                      Engine::Lazy<ExtraTimePurchase> purchase)
        : Kernel(module),
          model_(model),
          flows_(flows),
          results_(results),
          purchase_(purchase)
    {
    }

    // Progress
    IReadOnlyObservableProperty<bool>& IsGameStarted() const { return model_.IsGameStarted; }  // since the first kick-off on this pitch
    IReadOnlyObservableProperty<bool>& IsGameInProgress() const override { return model_.IsGameInProgress; }
    bool IsPartEnding() const override { return flows_.IsFinishing(); }
    IReadOnlyObservableProperty<bool>& IsRegularTimeFinished() const { return model_.IsRegularTimeFinished; }
    IReadOnlyObservableProperty<bool>& IsExtraTimeStarted() const override { return model_.IsExtraTimeStarted; }
    IReadOnlyObservableProperty<bool>& IsGameFinished() const { return model_.IsGameFinished; }  // the result is final
    IReadOnlyObservableProperty<float>& DurationLeftInPart() const override { return model_.DurationLeft; }
    IReadOnlyObservableProperty<float>& TotalTimePassed() const override { return model_.TotalTimePassed; }

    // Goals and health
    IReadOnlyObservableEvent<TeamId>& OnScored() const override { return model_.OnScored; }
    IReadOnlyObservableEvent<GoalData>& OnNewGoalData() const { return model_.OnNewGoalData; }
    const std::vector<GoalData>& GoalsData(TeamId team) const { return model_.Get(team).GoalsData; }  // scored by this team
    IReadOnlyObservableEvent<TeamId>& OnHealthCreated() const override { return model_.OnHealthCreated; }
    IngameTeamHealthData& GetTeamHealth(TeamId team) override;
    IReadOnlyObservableEvent<ShotRecoveryData>& OnShotRecovery() const { return model_.OnShotRecovery; }
    IReadOnlyObservableProperty<TeamId>& CurrentlyWinningTeam() const override { return model_.CurrentlyWinningTeam; }
    MatchResultData GetMatchResult() const { return results_.GetMatchResult(); }

    // Extra time, which a player who has not won can buy once in each match
    int ExtraTimeDuration() const { return static_cast<int>(IngameConstants::ExtraTimeDuration); }  // seconds
    bool CanStartExtraTime() const { return results_.CanStartExtraTime(); }
    Inventory::Price GetExtraTimePrice() const { return purchase_->GetPrice(); }
    Engine::Task<bool> ConsumeExtraTimePriceAsync();  // returns false, without paying, if it is not on offer
    void HandleExtraTimeGrantDecision(bool isExtraTimeGranted);

    void ForceMatchOver(TeamId winningTeam);  // the other team gives up; ignored once the match is ending

    // For developers
    void ForceTeamHealth(int health, TeamId team) { model_.Get(team).Health.ForceSetHealth(health); }
    void ForceDurationLeft(int seconds) { model_.DurationLeft.SetValue(static_cast<float>(seconds)); }
    void ForcePartEnd();  // ends regular or extra time, even before its kick-off

private:
    bool IsExtraTimeToBeDecided() const { return flows_.IsFinishing() && CanStartExtraTime(); }

    IngameMatchModel& model_;
    MatchFlowService& flows_;
    MatchResultService& results_;
    Engine::Lazy<ExtraTimePurchase> purchase_;
    IngameTeamHealthData noTeam_{0};
};

}  // namespace Tarnwick::Pellaro::Ingame
