/*
 * Places a goal at one end of the pitch, with targets to aim at and sensors that report balls for
 * saving and for scoring. In its middle x is 0, and forward_.z, 1 or -1, swaps left and right
 * between the two ends. ChangeSize fits both sensors to the width, at first from the constructor.
 */
#include "match/pitch/goals/ingame_goal_facade.h"

#include "match/character/ingame_character_facade.h"
#include "match/records/directions.h"

#include <glm/common.hpp>

namespace Tarnwick::Pellaro::Ingame {

using Engine::Vector3;
using Physics::Shape;

namespace {
constexpr float roomAtPost = 0.03f;  // between the post and a ball that just gets in

// Bodies not owned by a ball are skipped. The signal is captured by reference, so the goal must
// not move in memory.
auto Tell(Engine::Signal<IngameBallFacade&>& signal)
{
    return [&signal](Physics::Body& body) {
        if (auto* ball = body.Owner<IngameBallFacade>()) signal.Raise(*ball);
    };
}
}  // namespace

IngameGoalFacade::IngameGoalFacade(Ingame::GoalId id, Pellaro::TeamId team, float targetsExtend, PitchFacade& pitch,
                                   const IngameGoalSettings& settings)
    : id_(id),
      team_(team),
      pitch_(pitch),
      settings_(settings),
      position_(0, 0, team == TeamId::TeamA ? pitch.GetMin().y : pitch.GetMax().y),
      forward_(0, 0, team == TeamId::TeamA ? 1 : -1),
      saveBox_(pitch.Ground(), Physics::Layer::Balls, {}, {}),
      scoreBox_(pitch.Ground(), Physics::Layer::Balls, {}, {})
{
    // The middle comes last, as GetKickableTarget takes the last one and TargetsExtend the first.
    // Goal 2 gets the ids 21, 22 and 23.
    for (float side : {-1.0f, 1.0f, 0.0f}) {
        auto number = static_cast<int>(targets_.size()) + 1;
        targets_.push_back(std::make_unique<IngameGoalKickTarget>(id * 10 + number, id, side == 0));
        targets_.back()->SetPosition(position_ + Vector3(side * targetsExtend * forward_.z, 0, 0));
    }
    ChangeSize(1);
    saveBox_.OnEnter.Join(Tell(OnBallInSaveBox));
    scoreBox_.OnEnter.Join(Tell(OnBallInScoreBox));
}

void IngameGoalFacade::ChangeSize(float multiplier)
{
    auto& pitch = pitch_.Settings();
    // Taken from the designed width, so calls do not add up: 1.5 twice is still 1.5. The targets
    // stay put.
    size_ = pitch.GoalWidth * multiplier;
    pitch_.SetGoalWidth(team_, size_);
    auto place = [this](Physics::Sensor& box, float width, float from, float to) {  // from, to: metres in front of the line
        box.SetShape(Shape::Box({width, to - from}));
        box.SetPlace({Physics::OnGround(position_ + forward_ * ((from + to) / 2))});
    };
    place(saveBox_, size_ + 2 * settings_.SaveBoxOffset, 0, settings_.SaveBoxDepth);
    // Minus is behind the line: with a net 1 m deep and a distance of 0.29, the box is 0.71 deep
    // and centred 0.645 behind.
    place(scoreBox_, size_, -pitch.NetDepth, -settings_.ScoreBoxDistance);
}

Vector3 IngameGoalFacade::GetAimEnd(int side) const
{
    return position_ + Vector3(static_cast<float>(side) * settings_.AimEnd * forward_.z, 0, 0);
}

void IngameGoalFacade::SetTargetsActive(bool isActive)
{
    for (auto& target : targets_) target->SetActive(isActive);
}

Vector3 IngameGoalFacade::GetWayIn(Vector3 from, Vector3 aimed, float ballRadius) const
{
    float room = ballRadius + roomAtPost, side = from.x < 0 ? -1.0f : 1.0f;
    // At least twice the room, which keeps `square` above 0 for the division below, even for a
    // ball on the line.
    float before = std::max((from.z - position_.z) * forward_.z, 2 * room), beside = from.x * side - PostsExtend();
    // Where a path that passes the post at this distance crosses the line, measured from the post.
    float square = before * before - room * room;
    // With room 0.25, a ball 0.65 before the line and 0.45 outside the post must cross 0.42 inside
    // it; from straight in front of the post, 0.27.
    float inside = room * (room * beside + before * std::sqrt(square + beside * beside)) / square;
    // 0 if the goal is too narrow for the ball, which is then sent to the middle.
    float most = std::max(PostsExtend() - room, 0.0f);
    float x = std::min(aimed.x * side, PostsExtend() - inside);
    return {std::clamp(x, -most, most) * side, aimed.y, position_.z};
}

std::optional<TargetingMark> IngameGoalFacade::FindTargetingMark() const
{
    for (auto& target : targets_)
        for (auto* targeter : target->TargetedBy()) {
            auto& shooter = *targeter;
            if (!shooter.HasBall().Value() || !shooter.TeamData().IsPlayerTeam) continue;
            // 0 is straight in front and 90 on the goal line; 1 m out and 3 m aside is about 72,
            // too tight for the default 70.
            float angle = std::abs(SignedAngle(forward_, shooter.Position() - position_));
            return TargetingMark{shooter.Position(), GetKickableTarget().Position(),
                                 angle <= settings_.AngleToGoalToShowAsImpossibleToScore, shooter.GetShotRange(),
                                 shooter.GetJustStatsShotRange()};
        }
    return std::nullopt;
}

void IngameGoalFacade::ObserveInterventionZone(const std::vector<std::unique_ptr<IngameBallFacade>>& balls)
{
    auto middle = position_ + forward_ * settings_.InterventionDistance;
    ballIdsInInterventionZone_.clear();
    // A ball counts once its edge is in: with the zone's radius 2, one of 0.2 counts up to 2.2
    // from the middle.
    for (auto& ball : balls)
        if (glm::distance(ball->Position(), middle) <= settings_.InterventionRadius + ball->ColliderRadius())
            ballIdsInInterventionZone_.push_back(ball->Id());
}

}  // namespace Tarnwick::Pellaro::Ingame
