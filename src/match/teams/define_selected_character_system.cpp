/*
 * Picks one figure per team to steer, in each step. Step first brings the touch length up to date,
 * then asks Choose for each team and hands the answer to Select. Choose tries its cases in a fixed
 * order and the first that fits wins: hero only, tap, carrier, receiver of a recent pass, running
 * tackle. The time comparison in FindSoonestAtBall is the last resort, and its thresholds keep the
 * selection from jumping between figures that are about equally fast.
 */
#include "match/teams/define_selected_character_system.h"

#include "match/character/team_members.h"

#include <glm/geometric.hpp>

namespace Tarnwick::Pellaro::Ingame {

namespace {
// The longer of the two counts, not their sum: a lock of 0.4 s and a stun of 1 s give 1 s.
double GetTimeUntilItMoves(const IngameCharacterFacade& member)
{
    return std::max(member.GetMoveLocksLeftDuration(), member.GetStunTimeLeft());
}
}  // namespace

IngameTeamDefineSelectedCharacterSystem::IngameTeamDefineSelectedCharacterSystem(MatchTeams& teams, BallsFacade& balls, KickFacade& kicks,
                                                                                 IngameGoalsFacade& goals, InputFacade& input,
                                                                                 MatchSteps& steps, const IngameTeamSettings& settings)
    : teams_(teams),
      balls_(balls),
      kicks_(kicks),
      goals_(goals),
      input_(input),
      steps_(steps),
      settings_(settings)
{
}

void IngameTeamDefineSelectedCharacterSystem::Step(float seconds)
{
    // Must come before the loop, because IsTapped and FindSoonestAtBall read the new value.
    // Lifting the finger sets it back to 0.
    touchDuration_ = input_.IsTouched() ? touchDuration_ + seconds : 0;
    // If Choose returns null, Select isn't called and the team's selection stays as it was.
    for (auto& team : teams_)
        if (auto* chosen = Choose(team, balls_.TryGetMainBall())) Select(team, chosen);
}

IngameCharacterFacade* IngameTeamDefineSelectedCharacterSystem::Choose(const MatchTeam& team, const IngameBallFacade* ball)
{
    if (settings_.SteersOnlyHero && team.data.IsPlayerTeam) return team.hero;
    // Stands before the carrier, so that a team-mate who gets the ball during a tap doesn't take
    // the tap over.
    if (IsTapped(team)) return team.selected;
    if (auto* carrier = FindCarrier(team)) return carrier;
    // With no ball there is no distance to compare, so the first field player in the list will do.
    if (!ball) {
        auto first = std::ranges::find_if(team.members, [](auto* member) { return IsFieldPlayer(*member); });
        return first == team.members.end() ? nullptr : *first;
    }
    if (auto* receiver = FindReceiver(team, *ball)) return receiver;
    // A tackle in progress keeps its figure selected, even if another could reach the ball sooner.
    bool isTackling = team.selected && team.selected->Model().Tackle.IsTackling.Value();
    return isTackling ? team.selected : FindSoonestAtBall(team, *ball);
}

IngameCharacterFacade* IngameTeamDefineSelectedCharacterSystem::FindReceiver(const MatchTeam& team, const IngameBallFacade& ball) const
{
    // With the default of 1.5 s, a pass made at 10.0 still counts at 11.5 but not at 11.6.
    auto* pass = kicks_.TryGetPassForBall(ball);
    if (!pass || steps_.Now() - pass->CreateTime > settings_.ForceWaitingForPassDuration) return nullptr;
    // The pass may be meant for the other team. Then its target isn't among these members and the
    // result is null.
    auto found = std::ranges::find(team.members, pass->TargetCharacter, &IngameCharacterFacade::ActorId);
    return found == team.members.end() || !(*found)->Enabled() ? nullptr : *found;
}

// A tap acts when the finger is lifted, and must reach the figure that was steered when the touch began. If that figure cannot move, it
// cannot act either: then the tap is for the next one.
bool IngameTeamDefineSelectedCharacterSystem::IsTapped(const MatchTeam& team) const
{
    if (!team.data.IsPlayerTeam || touchDuration_ <= 0 || touchDuration_ >= settings_.SelectionSettings.TapDuration) return false;
    return team.selected && team.selected->Enabled() && GetTimeUntilItMoves(*team.selected) <= 0;
}

IngameCharacterFacade* IngameTeamDefineSelectedCharacterSystem::FindSoonestAtBall(const MatchTeam& team, const IngameBallFacade& ball)
{
    auto& settings = settings_.SelectionSettings;
    // The first use for a team creates the entry with 0. Only a change made by this method renews
    // it, not one to a carrier or receiver.
    auto& lastTime = lastTimeClosestToBallSelected_[&team];
    double since = steps_.Now() - lastTime;
    bool isSteered = team.data.IsPlayerTeam && touchDuration_ > 0;
    std::optional<AthleteToBallRelation> best;
    // The selected figure is the first to beat. Without a selected field player, the first one in
    // the list takes that place unconditionally.
    if (team.selected && IsFieldPlayer(*team.selected)) best = GetRelation(*team.selected, ball);
    if (best && best->MoveToBallTime < settings.TimeToBallToSkipChange) return best->athlete;
    for (auto* member : team.members) {
        if (best && since <= settings.LowerThresholdMinSelectedDuration) break;
        if (!IsFieldPlayer(*member) || (best && best->athlete == member)) continue;
        auto other = GetRelation(*member, ball);
        if (!best || IsWorthTheChange(*best, other, since, isSteered)) best = other;
    }
    if (!best) return nullptr;
    if (best->athlete != team.selected) lastTime = steps_.Now();
    return best->athlete;
}

IngameTeamDefineSelectedCharacterSystem::AthleteToBallRelation
IngameTeamDefineSelectedCharacterSystem::GetRelation(IngameCharacterFacade& athlete, const IngameBallFacade& ball) const
{
    auto goal = goals_.GetGoalForTeam(athlete.TeamData().ID).Position();
    auto place = athlete.Position();
    // For example, 6 units at velocity 5 with 0.5 s of stun left make 6 / 5 + 0.5 = 1.7 s.
    return {&athlete, glm::distance(place, ball.Position()) / athlete.GetMoveVelocity() + static_cast<float>(GetTimeUntilItMoves(athlete)),
            std::abs(place.z - goal.z), glm::distance(place, goal) < glm::distance(ball.Position(), goal)};
}

// The difference in time has to be large enough first; only then does it matter who is better.
// With the defaults, 0.5 s is needed up to 1 s after a change and 0.35 s later, or 0.85 s and
// 0.595 s while steered.
bool IngameTeamDefineSelectedCharacterSystem::IsWorthTheChange(const AthleteToBallRelation& best, const AthleteToBallRelation& other,
                                                               double since, bool isSteered) const
{
    auto& settings = settings_.SelectionSettings;
    float difference = std::abs(best.MoveToBallTime - other.MoveToBallTime);
    float least =
        since <= settings.MinSelectedDuration ? settings.MoveToBallDifferenceToSkipMinDuration : settings.TimeToBallDifferenceToSkipChange;
    if (difference < least * (isSteered ? settings.DifferenceMultiplierWhileSteered : 1)) return false;
    // Example with defaults, 3 s after a change and not steered: best needs 1.0 s, other 1.4 s.
    // The difference of 0.4 lies between 0.35 and 0.55, so if only one of them is nearer to the
    // goal than the ball, the smaller DistanceToGoalZ wins, even for the slower figure.
    bool isBehindBallBetter = difference <= settings.ReachBallMaxTimeDifferenceToCompareGoalDistance &&
                              best.IsMemberCloserToGoalThanBall != other.IsMemberCloserToGoalThanBall;
    return isBehindBallBetter ? other.DistanceToGoalZ < best.DistanceToGoalZ : other.MoveToBallTime < best.MoveToBallTime;
}

}  // namespace Tarnwick::Pellaro::Ingame
