// A goal. It belongs to the team that defends it.
#pragma once
#include "match/kicks/records.h"
#include "match/kicks/targets/kick_target.h"
#include "toolkit/observable/observable_event.h"

#include <memory>

namespace Tarnwick::Pellaro::Ingame {

struct IngameGoalScoreData {
    Ingame::GoalId GoalId = 0;
    Engine::Handle<IngameBallFacade> Ball;
    int Damage = 0;
    Ingame::ShotType ShotType = Ingame::ShotType::None;
};

class IngameGoalFacade {
public:
    IngameGoalFacade(Ingame::GoalId id, Pellaro::TeamId team);

    Ingame::GoalId GoalId() const { return id_; }
    Pellaro::TeamId TeamId() const { return team_; }
    Engine::Vector3 Position() const { return position_; }
    Engine::Vector3 Forward() const { return forward_; }                              // into the pitch
    Engine::Vector3 BoidDragPosition() const { return position_ + forward_ * 0.5f; }  // where the computer runs with the ball
    float PostsExtend() const { return 1.8f; }                                        // from the middle to a post
    float TargetsExtend() const { return 1; }                                         // from the middle to the outer targets

    const std::vector<std::unique_ptr<IngameGoalKickTarget>>& Targets() const { return targets_; }  // left, right, and the one that moves
    IngameGoalKickTarget& GetKickableTarget() const { return *targets_.back(); }

    IReadOnlyObservableEvent<IngameGoalScoreData>& OnGoalScored() const { return onGoalScored_; }
    IReadOnlyObservableEvent<IngameBallFacade&>& OnBallInSaveBox() const { return onBallInSaveBox_; }
    void FireGoalScored(IngameBallFacade& ball, ShotType shotType);
    void SetSaveShotData(const SaveShotData*) {}  // what its keeper is to do; none when that is over
    void ChangeSize(float) {}                     // 1: as designed

private:
    Ingame::GoalId id_;
    Pellaro::TeamId team_;
    Engine::Vector3 position_, forward_;
    std::vector<std::unique_ptr<IngameGoalKickTarget>> targets_;
    ObservableEvent<IngameGoalScoreData> onGoalScored_;
    ObservableEvent<IngameBallFacade&> onBallInSaveBox_;
};

}  // namespace Tarnwick::Pellaro::Ingame
