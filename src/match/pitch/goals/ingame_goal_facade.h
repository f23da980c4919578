// A goal. It belongs to the team that defends it.
#pragma once
#include "match/ball/ingame_ball_facade.h"
#include "match/kicks/targets/kick_target.h"
#include "match/pitch/goals/ingame_goal_settings.h"
#include "match/pitch/pitch_facade.h"
#include "toolkit/observable/observable_event.h"

#include <memory>

namespace Tarnwick::Pellaro::Ingame {

struct IngameGoalScoreData {
    Ingame::GoalId GoalId = 0;
    Engine::Handle<IngameBallFacade> Ball;
    int Damage = 0;
    Ingame::ShotType ShotType = Ingame::ShotType::None;
};

// Shows the player where their shot would go.
struct TargetingMark {
    Engine::Vector3 Origin{0};  // of the figure that aims
    Engine::Vector3 Target{0};
    bool CanScore = false;  // false from too tight an angle
    float MaxDistance = 0;
    float MaxDistanceWithoutBoost = 0;
};

class IngameGoalFacade {
public:
    IngameGoalFacade(Ingame::GoalId id, Pellaro::TeamId team, float targetsExtend, PitchFacade& pitch, const IngameGoalSettings& settings);

    Ingame::GoalId GoalId() const { return id_; }
    Pellaro::TeamId TeamId() const { return team_; }
    Engine::Vector3 Position() const { return position_; }  // the middle of the goal line
    Engine::Vector3 Forward() const { return forward_; }    // into the pitch
    Engine::Vector3 BoidDragPosition() const { return position_ + forward_ * settings_.BoidDragDistance; }
    float PostsExtend() const { return size_ / 2; }  // from the middle to a post
    float TargetsExtend() const { return std::abs(Targets().front()->Position().x); }
    void ChangeSize(float multiplier);  // 1: as designed

    // Its keeper's left and right targets, at which figures aim, and the one that moves between the ends of the aim, to which shots fly.
    const std::vector<std::unique_ptr<IngameGoalKickTarget>>& Targets() const { return targets_; }
    IngameGoalKickTarget& GetKickableTarget() const { return *targets_.back(); }
    Engine::Vector3 GetAimEnd(int side) const;  // -1: left, 1: right
    void SetTargetsActive(bool isActive);

    std::optional<TargetingMark> FindTargetingMark() const;  // empty if nobody in the player's team aims here with the ball

    // The point on the goal line, as close as possible to `aimed`, that a ball can reach past the nearer post.
    Engine::Vector3 GetWayIn(Engine::Vector3 from, Engine::Vector3 aimed, float ballRadius) const;

    IReadOnlyObservableEvent<IngameGoalScoreData>& OnGoalScored() const { return onGoalScored_; }
    Engine::Signal<IngameBallFacade&> OnBallInSaveBox;   // for its keeper: before the ball can be in the goal
    Engine::Signal<IngameBallFacade&> OnBallInScoreBox;  // for the rules of scoring
    void FireGoalScored(IngameBallFacade& ball, ShotType shotType) { FireGoalScored(ball, shotType, ball.CurrentDamage()); }
    void FireGoalScored(IngameBallFacade& ball, ShotType shotType, int damage) { onGoalScored_.Fire({id_, ball, damage, shotType}); }

    // The balls in the zone where its keeper comes out to clear them. Updated in each step.
    const std::vector<BallId>& BallIdsInInterventionZone() const { return ballIdsInInterventionZone_; }
    void ObserveInterventionZone(const std::vector<std::unique_ptr<IngameBallFacade>>& balls);

private:
    Ingame::GoalId id_;
    Pellaro::TeamId team_;
    PitchFacade& pitch_;
    const IngameGoalSettings& settings_;
    Engine::Vector3 position_, forward_;
    float size_ = 0;
    std::vector<std::unique_ptr<IngameGoalKickTarget>> targets_;
    Physics::Sensor saveBox_, scoreBox_;  // report in this order: a ball that is saved does not score
    ObservableEvent<IngameGoalScoreData> onGoalScored_;
    std::vector<BallId> ballIdsInInterventionZone_;
};

}  // namespace Tarnwick::Pellaro::Ingame
