/*
 * Steers a goalkeeper along its line, into a dive or out to a ball in front of its goal. The
 * conditions only read the match, while the tasks act through the input controller, the focus and
 * the goalkeeper facade. Patrol and save both move by GoAcross; the intervention runs straight at
 * the ball and then calls Strike. Save and intervention keep state from step to step, which
 * OnStart resets, so each run of them has to begin there.
 */
#include "match_ai/decisions/goalkeeping.h"

#include "match/character/goalkeeper/ingame_goalie_character_facade.h"
#include "meta/game/general_constants.h"
#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

using Engine::Vector3;

namespace {
const AiGoalieSettings& Settings(const Mind& mind) { return mind.match.settings.GoalieSettings; }

// Makes the goalkeeper run sideways along its line.
void GoAcross(Mind& mind, float distance, float forward = 0)
{
    // Without this tolerance the goalkeeper would keep stepping to and fro around its place. It
    // covers only the way across; forward passes through unchanged.
    bool isThere = std::abs(distance) <= Settings(mind).MinMoveAmount;
    mind.character.InputController().SetDirection({isThere ? 0 : distance, 0, forward});
}

// Where the ball passes the goalkeeper, who stands in front of the goal line.
float GetWayOfShot(const Mind& mind, const ShotData& shot)
{
    auto from = shot.Ball->Position(), to = shot.DestinationPosition;
    // The share of the ball's way along z at which it reaches the goalkeeper. If it flies from z
    // 10 to 50 and the goalkeeper stands at 48, the share is 0.95, so a shot from x 0 to 4 passes
    // at 3.8. Without any way along z, the destination itself counts.
    float share = from.z == to.z ? 1 : std::clamp((mind.Position().z - from.z) / (to.z - from.z), 0.0f, 1.0f);
    return from.x + (to.x - from.x) * share;
}

IngameCharacterFacade* FindHolder(const MatchTeam& team, const IngameBallFacade& ball)
{
    auto found = std::ranges::find_if(team.members, [&](auto* one) { return one->HasBall().Value() && one->OwnedBall() == &ball; });
    return found == team.members.end() ? nullptr : *found;
}

IngameBallFacade* FindBallToClear(const Mind& mind)
{
    for (auto id : mind.OwnGoal().BallIdsInInterventionZone()) {
        auto* ball = mind.match.balls.TryGetBall(id);
        // Shots are left to AiGoalieSave. Only the goalkeeper's own team is searched for a holder,
        // so a ball that an opponent has still counts. The first match is taken, not the nearest.
        if (ball && !ball->Stopped() && !mind.match.kicks.TryGetShotForBall(*ball) && !FindHolder(mind.team, *ball)) return ball;
    }
    return nullptr;
}
}  // namespace

// Rules that change the configuration during the match don't change the bonus.
void GoalieResolveBonus::Act(Mind& mind) const
{
    auto* difficulty = mind.match.balancing.FindContainer(mind.character.CreateData().Value().AiConfigContainerName);
    // If no difficulty has that name, the configuration in use now serves instead.
    auto& config = difficulty ? *difficulty->DefaultConfig : *mind.model.AiConfig;
    // Brings the statistic from 0 to 10 down to 0 to 1: a bonus of 7 becomes 0.7.
    mind.character.Goalie().SaveBonus = 0.1f * config.AiStats.GoalieBonus;
}

bool AiGoalieShouldPatrol::IsMet(const Mind& mind) const { return !mind.character.Goalie().HasShotToSave(); }

TaskStatus AiGoaliePatrol::OnUpdate(Mind& mind)
{
    auto& pitch = mind.match.pitch;
    auto* ball = mind.match.balls.TryGetMainBall();
    mind.character.InputController().SetFocusLock(true);
    mind.character.SetFocusTarget(ball);
    // Carries the ball's place across the pitch over to the goal. On a pitch 40 wide, a ball at x
    // 10 gives 0.5, so the goalkeeper stands half of PostsExtend away from the middle of the goal.
    // Without a ball it goes to the middle.
    float side = ball ? std::clamp(ball->Position().x / (pitch.GetWidth() / 2), -1.0f, 1.0f) : 0;
    auto home = pitch.GetInitialPose(mind.team.data.ID, mind.character.PitchPosition()).Position;
    auto& goal = mind.OwnGoal();
    // The forward part brings it back to its line, for instance after it came out to clear a ball.
    GoAcross(mind, goal.Position().x + goal.PostsExtend() * side - mind.Position().x, home.z - mind.Position().z);
    return TaskStatus::Running;
}

bool AiGoalieShouldSave::IsMet(const Mind& mind) const
{
    auto* order = mind.character.Goalie().CurrentSaveData();
    auto* ball = order ? order->ShotData.Ball.Get() : nullptr;
    if (!ball) return false;
    // Judged by the ball's present speed, not by the time since the kick. Without an estimate
    // there is no reason to dive yet.
    auto time = ball->TryGetEstimatedTimeToReachDistance(glm::distance(mind.Position(), ball->Position()), glm::length(ball->Velocity()));
    return time && *time < Settings(mind).MinDurationToReactOnShot;
}

void AiGoalieSave::MakeSaveDecision(Mind& mind, const SaveShotData& order)
{
    constexpr float reach = 0.6f;  // of its hands; also how far from the ball a dive the wrong way ends
    auto& keeper = mind.character.Goalie();
    float own = mind.Position().x, ball = GetWayOfShot(mind, order.ShotData), toBall = ball - own;
    float side = toBall < 0 ? -1.0f : 1.0f;
    // The moves are named from the goalkeeper's view, but side is a direction along x. Which of
    // its hands that is depends on the way its goal faces.
    bool isOnRight = side == PerpendicularRight(mind.OwnGoal().Forward()).x;
    decided_ = &order;
    // It stays where it is if the ball already comes within reach, or if it misses from afar.
    destination_ = own;
    if (order.Save) {
        // Stops short so that the hands meet the ball, not the body: from x 0 to a ball at 2, it
        // goes to 1.4.
        if (std::abs(toBall) > reach) destination_ = ball - side * reach;
        keeper.Show(isOnRight ? GoalieMove::SlideRight : GoalieMove::SlideLeft);
    } else if (std::abs(toBall) >= Settings(mind).MinDistanceToStayOnPositionWhenFailing) {
        keeper.Show(GoalieMove::Miss);
    } else {
        // The shot must go in although it comes close, so the goalkeeper dives away from it. From
        // x 0, with the ball passing at 0.2, it ends at -0.4.
        destination_ = ball - side * reach;
        keeper.Show(isOnRight ? GoalieMove::SlideLeft : GoalieMove::SlideRight);
    }
}

TaskStatus AiGoalieSave::OnUpdate(Mind& mind)
{
    constexpr float haste = 5;  // it slows down only just before its destination
    auto* order = mind.character.Goalie().CurrentSaveData();
    // Decides once for each order. Deciding again in every step would start from a position
    // already changed by the dive, and show the move anew. When the order is gone, the last
    // destination still holds until the dive ends.
    if (order && order != decided_) MakeSaveDecision(mind, *order);
    mind.character.InputController().SetFocusLock(true);
    mind.character.SetFocusTarget(nullptr);
    // The factor also narrows the tolerance in GoAcross: it stops within a fifth of MinMoveAmount.
    GoAcross(mind, (destination_ - mind.Position().x) * haste);
    // If another shot comes near during the dive, the task goes on and takes up its order.
    return mind.character.IsIdle() && !AiGoalieShouldSave().IsMet(mind) ? TaskStatus::Success : TaskStatus::Running;
}

bool AiGoalieShouldMakeTackleIntervention::IsMet(const Mind& mind) const { return FindBallToClear(mind); }

TaskStatus AiGoalieTackleIntervention::OnUpdate(Mind& mind)
{
    auto& character = mind.character;
    auto& input = character.InputController();
    if (hasStruck_) {
        if (character.IsIdle()) return TaskStatus::Success;
        // After the strike it slides on in its old direction for a while, then stands still until
        // its move is over.
        bool isSliding = mind.Now() <= strikeTime_ + Settings(mind).AfterTackleInterventionMoveTime;
        input.SetDirection(isSliding ? direction_ : Vector3(0));
        return TaskStatus::Running;
    }
    auto* ball = FindBallToClear(mind);
    // Having just kicked, it must not run after the same ball again.
    if (!ball || character.JustKickBall()) return TaskStatus::Failure;
    direction_ = DirectionTo(mind.Position(), ball->Position());
    character.SetFocusTarget(nullptr);
    // Patrol and save lock the focus, so the lock has to be lifted here.
    input.SetFocusLock(false);
    input.SetDirection(direction_);
    if (glm::distance(mind.Position(), ball->Position()) < Settings(mind).DistanceToKickBallInInterventionZone) Strike(mind, *ball);
    return TaskStatus::Running;
}

void AiGoalieTackleIntervention::Strike(Mind& mind, IngameBallFacade& ball)
{
    using namespace IngameConstants;
    constexpr float angleRange = 60;  // degrees
    auto& character = mind.character;
    auto& match = mind.match;
    // Set before anything can return early, so that the next step follows up the strike even if no
    // kick comes of it.
    hasStruck_ = true;
    strikeTime_ = mind.Now();
    auto forward = mind.OwnGoal().Forward(), out = RandomDirectionWithinAngle(forward, angleRange, mind.Random());
    Engine::Handle<IngameBallFacade> target = ball;
    if (auto* holder = FindHolder(mind.opponents, ball)) {
        character.Goalie().Show(mind.Random().Value() > 0.5f ? GoalieMove::SlideLeft : GoalieMove::SlideRight);
        float duration = character.GetSlidingTacklePower() + DefaultSlidingTackleStunDuration - holder->GetSlidingTackleResistance();
        // However great the holder's resistance, a tackle stuns for at least the minimum.
        holder->AddStun(CharacterStunData::TackleId, std::max(duration, MinSlidingTackleStunDuration));
        holder->EndControllingBall();
        out = character.FacingDirection();
        // Mirrors the part that points backwards and keeps the sideways part: with forward (0, 0,
        // 1), (0.8, 0, -0.6) becomes (0.8, 0, 0.6).
        if (float ahead = glm::dot(out, forward); ahead < 0) out -= forward * (2 * ahead);  // never towards its own goal
    }
    character.InputController().SetDirection({});
    if (!target || target->HasOwner().Value() || target->Stopped()) return;  // a subscriber has taken or removed it
    float uncontrolable = match.characters.AthleteSharedSettings().TackleSettings.AfterTackleBallUncontrol;
    character.Goalie().MakeKick(*target, out * Settings(mind).KickOutPower, uncontrolable);
}

}  // namespace Tarnwick::Pellaro::Ingame
