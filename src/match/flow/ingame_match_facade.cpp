/*
 * Settles the offer of extra time and ends a match or part early: it checks the flow service and
 * the result, writes the decision into the model, and leaves the course of the ending to
 * DoFinishFlow.
 */
#include "match/flow/ingame_match_facade.h"

#include "engine/flows/completion.h"
#include "framework/log/log.h"
#include "toolkit/observable/set_safely.h"

namespace Tarnwick::Pellaro::Ingame {

IngameTeamHealthData& IngameMatchFacade::GetTeamHealth(TeamId team)
{
    // The model's Get answers with TeamB for every id but TeamA, so other ids are caught here.
    if (team == TeamId::TeamA || team == TeamId::TeamB) return model_.Get(team).Health;
    Halvene::Log::ErrorFormat("There was no team with id = {0}", Engine::TextOf(team));
    noTeam_.Setup(100);
    return noTeam_;
}

Engine::Task<bool> IngameMatchFacade::ConsumeExtraTimePriceAsync()
{
    return IsExtraTimeToBeDecided() ? purchase_->PayAsync() : Engine::CompletedTask(false);
}

void IngameMatchFacade::HandleExtraTimeGrantDecision(bool isExtraTimeGranted)
{
    if (!IsExtraTimeToBeDecided()) return;
    // Either value makes CanStartExtraTime false, so a second decision is ignored.
    SetSafely(isExtraTimeGranted ? model_.IsExtraTimeStarted : model_.IsGameFinished, true);
}

void IngameMatchFacade::ForceMatchOver(TeamId winningTeam)
{
    if (flows_.IsFinishing()) return;
    // Set before the flow starts, since that takes the result at its beginning.
    model_.IsWalkover = true;
    model_.Opponent(winningTeam).Health.ApplyDamage(std::numeric_limits<int>::max());
    flows_.DoFinishFlow();
}

void IngameMatchFacade::ForcePartEnd()
{
    SetSafely(model_.DurationLeft, 0);
    flows_.DoFinishFlow();
}

}  // namespace Tarnwick::Pellaro::Ingame
