/*
 * Decides whether the goalkeeper saves a shot, by comparing the shot's chance with a random
 * threshold. The chance grows from distance and angle, is shifted by the two players' statistics,
 * scaled by aim and by opponents in the way, and then raised by the help the shooter's team gets.
 * Failed shots add to a sum for their team, which later chances include and which the scored event
 * sets back to zero; Initialize must have subscribed to it. A call that gets as far as the draw
 * takes a new random number, so asking twice about one shot can give two answers.
 */
#include "match/kicks/shots/ingame_shot_service.h"

#include "match/character/goalkeeper/ingame_goalie_character_facade.h"
#include "match/character/ingame_characters_facade.h"
#include "match/character/team_members.h"
#include "match/pitch/goals/ingame_goals_facade.h"
#include "match/records/directions.h"
#include "meta/game/general_constants.h"
#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

namespace {
constexpr std::array playersChanceAfterMiss{1.0f, 0.25f, 0.2f};  // in the player's first cups
constexpr float chanceAfterMiss = 0.1f;

float Clamp01(float value) { return std::clamp(value, 0.0f, 1.0f); }
}  // namespace

IngameShotService::IngameShotService(Engine::Lazy<IngameGoalsFacade> goals, Engine::Lazy<IngameCharactersFacade> characters,
                                     Engine::Lazy<IIngameStateFacade> state, PitchFacade& pitch, IngameBoostsFacade& boosts,
                                     MatchTeams& teams, MatchSteps& steps, const CurrentMatch& match, const ShootingSettings& settings)
    : goals_(goals),
      characters_(characters),
      state_(state),
      pitch_(pitch),
      boosts_(boosts),
      teams_(teams),
      steps_(steps),
      match_(match),
      settings_(settings)
{
}

void IngameShotService::Initialize() { state_->OnScored().Subscribe({this, &IngameShotService::HandleScored}); }

bool IngameShotService::ShouldSave(const ShotData& shot) const
{
    // The order matters: a super shot goes in even if a save is forced, and neither case draws a
    // random number.
    if (shot.ShotType == ShotType::Super) return false;
    if (shot.IsSaveForced) return true;
    // With no bonus and no adjustment below, a shot with chance 0.6 is saved at a draw of 0.7 but
    // scores at 0.4. A bonus of 0.1 moves the threshold to between 0.1 and 1.1, so even a chance
    // of 1 can then be saved.
    float threshold = GetGoalieBonus(shot) + steps_.Random().Between(0, 1);
    // For team A's goal the setting is a floor: at 0.3, a draw of 0.1 counts as 0.3, so a shot
    // with chance 0.25 is saved whatever is drawn. For the other goal, bonus and draw are scaled
    // together.
    if (teams_.Opponent(shot.KickTeamId).data.ID == TeamId::TeamA) threshold = std::max(threshold, match_.data->PlayerGoalieMinSaveChance);
    else threshold *= match_.data->OppGoalieSaveChanceMultiplier;
    return GetShotChance(shot) < threshold;
}

float IngameShotService::GetGoalieBonus(const ShotData& shot) const
{
    // The keeper's own bonus and the team's boost add up; whichever is missing counts as 0.
    auto& defenders = teams_.Opponent(shot.KickTeamId);
    auto* keeper = FindGoalkeeper(defenders);
    auto* boost = boosts_.FindBoost(defenders.data.ID, BoostType::GoalkeeperBonus);
    return (keeper ? keeper->Goalie().SaveBonus : 0) + (boost ? boost->ValueOne : 0);
}

void IngameShotService::IncrementChanceAfterFailedShot(const ShotData& shot)
{
    chanceAfterMisses_[shot.KickTeamId] += GetAdditionalShotChance(teams_.Get(shot.KickTeamId).data.IsPlayerTeam);
}

float IngameShotService::GetAdditionalShotChance(bool isPlayerTeam) const
{
    auto cup = static_cast<std::size_t>(match_.tournamentIndex);
    // For cup indexes 0 to 2 the player's team gains 1, 0.25 or 0.2 and the opponent nothing; from
    // 3 on, both gain 0.1.
    if (cup >= playersChanceAfterMiss.size()) return chanceAfterMiss;
    return isPlayerTeam ? playersChanceAfterMiss[cup] : 0;
}

float IngameShotService::GetShotChance(const ShotData& shot) const
{
    auto& shooters = teams_.Get(shot.KickTeamId).data;
    float help = shooters.IsPlayerTeam ? match_.data->LocalHeroShotExtraChance : 0;
    float afterMisses = chanceAfterMisses_.at(shooters.ID);
    // The help is added to a chance already clamped, so it can lift even a shot from out of range
    // above 0. After one miss in the first cup, the 1.0 gained is enough by itself to fill the
    // whole range.
    return Clamp01(GetShotChanceWithoutExtraChance(shot) + afterMisses + help + shot.ExtraChanceToScore);
}

float IngameShotService::GetShotChanceWithoutExtraChance(const ShotData& shot) const
{
    auto* shooter = characters_->GetCharacterById(shot.KickCharacterId);
    auto* goal = goals_->GetGoalForTarget(shot.TargetId);
    if (!shooter || !goal) return 0;
    auto way = shot.DestinationPosition - shot.OriginPosition;
    // With a range of 20, a shot over 5 has closeness 0.75; one over 25 has -0.25 and ends here
    // with 0, before the curves are asked for a value outside their range.
    float closeness = 1 - glm::length(way) / shooter->GetShotRange();
    if (closeness < 0) return 0;
    // The goal's forward is negated so that a shot straight at it has angle 0. The angle is in
    // degrees: 0 reads the curve at 1, 45 at 0.5 and 90 at 0.
    float angle = std::abs(SignedAngle(-goal->Forward(), way));
    float chance = (settings_.DistanceCurve.At(closeness) + settings_.AngleCurve.At(1 - angle / 90)) / 2;

    auto* keeper = FindGoalkeeper(teams_.Opponent(shot.KickTeamId));
    // With 10 levels, a shooter at 6 against a keeper at 4 gains 0.2, and the reverse loses 0.2.
    // Without a keeper, this step and the one for his position are left out.
    if (keeper)
        chance += static_cast<float>(shooter->Statistics().Shot.Value - keeper->Statistics().Shot.Value) /
                  GeneralConstants::CharacterStatLevelsCount;
    chance *= GetShortToLongPostAimMultiplier(shot, *goal) * GetEnemiesInLineOfShotMultiplier(shot);
    if (keeper) {
        // Measured along x alone: 1 beside the keeper with an extend of 4 gives 0.25.
        float besideKeeper = std::abs(shot.DestinationPosition.x - keeper->Position().x) / goal->TargetsExtend();
        chance *= settings_.ScoreChanceForGoaliePositionMultiplierRange.Evaluate(besideKeeper);
    }
    // Added after the multipliers, so opponents and a poor aim don't shrink it.
    if (shot.ShotType == ShotType::OneTouch) chance += settings_.FirstTouchShotCurve.At(closeness);
    return Clamp01(chance);
}

// From the side, the far post is the better one to aim at; from the middle, both are the same.
float IngameShotService::GetShortToLongPostAimMultiplier(const ShotData& shot, const IngameGoalFacade& goal) const
{
    // Both posts start at the goal's middle and spread to its outermost targets. From x = -10 with
    // targets from -3 to 3, the near post is -3 and the far one 3, so aiming at 1.5 gives 4.5 / 6
    // = 0.75.
    float nearPost = goal.Position().x, farPost = nearPost, from = shot.OriginPosition.x;
    for (auto& target : goal.Targets()) {
        float x = target->Position().x;
        nearPost = from < 0 ? std::min(nearPost, x) : std::max(nearPost, x);
        farPost = from < 0 ? std::max(farPost, x) : std::min(farPost, x);
    }
    // Without targets to spread them, both posts are equal, and the check avoids a division by
    // zero.
    float towardsFarPost = nearPost == farPost ? 0 : Clamp01((shot.DestinationPosition.x - nearPost) / (farPost - nearPost));
    float side = Clamp01(std::abs(from) / (pitch_.GetWidth() / 2));
    // The side fades the curve in. On a pitch 40 wide, a shot from x = -10 has side 0.5, so a
    // curve value of 1.2 becomes 1.1; from the middle the result is 1.
    return 1 + side * (settings_.ShortToLongPostAimChangeMultiplierCurve.At(towardsFarPost) - 1);
}

float IngameShotService::GetEnemiesInLineOfShotMultiplier(const ShotData& shot) const
{
    auto way = shot.DestinationPosition - shot.OriginPosition, along = Normalized(way);
    float multiplier = 1;
    for (auto* opponent : teams_.Opponent(shot.KickTeamId).members) {
        if (!IsFieldPlayer(*opponent)) continue;
        // Splits the opponent's place into a part along the shot and the rest beside it. On a shot
        // over 20, one who is 8 ahead and 0.6 beside counts with the default range of 1, while one
        // behind the shooter or past the destination doesn't. Two who count give 0.8 * 0.8 = 0.64.
        auto place = opponent->Position() - shot.OriginPosition;
        float ahead = glm::dot(place, along), beside = glm::length(place - along * ahead);
        if (ahead >= 0 && ahead <= glm::length(way) && beside <= settings_.OpponentDetectionRange)
            multiplier *= settings_.OpponentDetectedShotMultiplier;
    }
    return multiplier;
}

}  // namespace Tarnwick::Pellaro::Ingame
