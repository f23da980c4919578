/*
 * Settles what happens when a pass comes within a figure's reach: it is left alone, taken or, if
 * kick-outs are enabled and an opponent is close, knocked away at once. HandleBall sets the order:
 * permission, search for an opponent, record of the reception, end of the pass, and only then
 * control or a kick. Difficulty matters just for figures other than the receiver, and only while
 * the pass is fresh.
 */
#include "match/character/ball_control/athlete_pass_ball_control_service.h"

#include "match/character/team_members.h"
#include "match/records/directions.h"
#include "meta/game/general_constants.h"
#include "toolkit/math/vectors.h"
#include "toolkit/observable/set_safely.h"

namespace Tarnwick::Pellaro::Ingame {

namespace {
// Seconds for which the opponent that forced the kick-out gets a move lock.
constexpr double KickOutMoveLockDuration = 0.3;
constexpr float AfterKickOutBallUncontrollableDuration = 0.35f;
}  // namespace

AthletePassBallControlService::AthletePassBallControlService(IngameCharacterModel& model, IngameCharacterView& view,
                                                             ActorBallService& balls, ActorStatsService& stats, CharacterKicks& character,
                                                             KickFacade& kicks, MatchTeams& teams, MatchSteps& steps,
                                                             const AthleteSharedSettings& settings)
    : model_(model),
      view_(view),
      balls_(balls),
      stats_(stats),
      character_(character),
      kicks_(kicks),
      teams_(teams),
      steps_(steps),
      settings_(settings)
{
}

void AthletePassBallControlService::HandleBall(IngameBallFacade& ball, const PassData& pass)
{
    if (!MayTake(ball, pass)) return;
    // Noted before FinishPass, so that a kick, take or stop by one of its subscribers shows as a
    // different count.
    auto changes = ball.Changes();
    auto* opponent = kicks_.IsReceivedPassesKickOutEnabled() ? FindOpponentWhoDisturbs() : nullptr;
    // Written before FinishPass, so that its subscribers already find who passed and when. A pass
    // that is about to be knocked away does not count as received.
    if (!opponent) {
        model_.LastPassProviderId = pass.KickCharacterId;
        SetSafely(model_.BallData.PassReceiveTime, steps_.Now());
        SetSafely(model_.LastReceivedPass, &pass);
    }
    // The flag is false for an interception, when the pass came from the other team.
    kicks_.FinishPass(ball, pass.KickTeamId == model_.TeamData().ID);
    if (ball.Changes() != changes) return;  // a subscriber was faster
    if (opponent) KickOut(ball, *opponent);
    else balls_.TakeControlOverBall(ball);
}

bool AthletePassBallControlService::MayTake(const IngameBallFacade& ball, const PassData& pass) const
{
    auto& settings = settings_.BallControlSettings;
    // The player's team has its own time whether or not kick-outs are enabled; that switch only
    // chooses between the other two.
    float skipped = model_.TeamData().IsPlayerTeam            ? settings.SkipPassDurationLocalPlayer
                    : kicks_.IsReceivedPassesKickOutEnabled() ? settings.ShortSkipPassDuration
                                                              : settings.SkipPassDuration;
    // With a skip time of 0.3 s, a pass 0.1 s old is closed to others unless it is easy: a
    // difficulty of 0.4 passes a limit of 0.5.
    return pass.TargetCharacter == model_.ActorId() || steps_.Now() - pass.CreateTime >= skipped ||
           GetDifficulty(ball) <= settings.TakePassMaxDifficulty;
}

// The easiest ball comes from close in front, straight towards the figure.
float AthletePassBallControlService::GetDifficulty(const IngameBallFacade& ball) const
{
    auto& settings = settings_.BallControlSettings;
    auto toBall = ball.Position() - view_.Position(), facing = view_.FacingDirection();
    // A ball coming straight at the figure moves against its facing, at 180 degrees, hence the
    // subtraction. At 0.4 m of 0.8, 30 degrees of 60 and 15 of 60, the result is (0.5 + 0.5 +
    // 0.25) / 3, about 0.42.
    struct {
        float value, most;
    } parts[] = {{glm::length(toBall), settings.TakePassMaxDistance},
                 {std::abs(SignedAngle(facing, toBall)), settings.TakePassMaxAngle},
                 {180 - std::abs(SignedAngle(facing, ball.Velocity())), settings.TakePassMaxFacingAngle}};
    float sum = 0;
    for (auto [value, most] : parts) {
        // One value past its limit makes the ball impossible, however good the others are. A limit
        // of zero admits only zero, and is then not divided by.
        if (value > most) return 1;
        sum += most > 0 ? value / most : 0;
    }
    return sum / 3;
}

IngameCharacterFacade* AthletePassBallControlService::FindOpponentWhoDisturbs() const
{
    for (auto* opponent : teams_.Opponent(model_.TeamData().ID).members)
        if (IsFieldPlayer(*opponent) &&
            glm::distance(opponent->Position(), view_.Position()) <= settings_.BallControlSettings.DistanceToKickOutReceivedPass)
            return opponent;
    return nullptr;
}

void AthletePassBallControlService::KickOut(IngameBallFacade& ball, IngameCharacterFacade& opponent)
{
    auto away = DirectionTo(opponent.Position(), ball.Position());
    float power = stats_.GetPassPower() * settings_.KickSettings.PassToNoTargetForceMultiplier;
    // Away from the opponent with a random spread, but with the pass power of this figure.
    auto force = RandomDirectionWithinAngle(away, settings_.PressingSettings.KickAngleRange, steps_.Random()) * power;
    character_.MakeKick(ball, force, AfterKickOutBallUncontrollableDuration, power);
    opponent.AddMoveLock(IngameConstants::KickOutMoveLockName, KickOutMoveLockDuration);
}

}  // namespace Tarnwick::Pellaro::Ingame
