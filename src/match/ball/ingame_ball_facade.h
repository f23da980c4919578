// A ball: free, held by a figure, or stopped for good.
#pragma once
#include "match/ball/ball_holder.h"
#include "match/kicks/records.h"
#include "match/pitch/physics/ball_body.h"
#include "toolkit/observable/observable_event.h"
#include "toolkit/observable/observable_property.h"

#include <optional>

namespace Tarnwick::Pellaro::Ingame {

class IngameBallFacade : public Engine::Entity {
public:
    IngameBallFacade(BallId id, Physics::Ground& ground, Engine::Vector3 position);

    BallId Id() const { return id_; }
    Engine::Vector3 Position() const { return Physics::InWorld(body_.Position()); }
    Engine::Vector3 Velocity() const { return Physics::InWorld(body_.Velocity()); }
    float Drag() const { return body_.Drag(); }
    float ColliderRadius() const { return body_.Radius(); }
    Physics::BallBody& Body() { return body_; }

    IReadOnlyObservableProperty<bool>& HasOwner() const { return hasOwner_; }  // somebody holds it
    ActorId LastKickingCharacterId() const { return lastKickingCharacterId_; }
    int CurrentDamage() const { return currentDamage_; }  // that the last shot carries; other kicks do not change it
    bool Stopped() const { return body_.IsStopped(); }
    IReadOnlyObservableEvent<GoalData>& OnGoalEffect() const { return onGoalEffect_; }

    // Whoever held it before loses it first, in all of these.
    void AssignFollowTarget(IBallHolder& holder);
    void Kick(const IKickData& kick);
    void Shot(const ShotData& shot);
    void Stop();
    void DoGoalEffect(const GoalData& goal);            // stops it too
    void ClearFollowTarget(const IBallHolder& holder);  // by the holder, when he has lost it

    // Seconds until it has rolled that far; none when it stops before.
    std::optional<float> TryGetEstimatedTimeToReachDistance(float distance, float force) const;

    void Step();  // follows its holder

private:
    void LeaveHolder();

    BallId id_;
    Physics::BallBody body_;
    IBallHolder* holder_ = nullptr;
    ObservableProperty<bool> hasOwner_;
    ActorId lastKickingCharacterId_ = 0;
    int currentDamage_ = 0;
    ObservableEvent<GoalData> onGoalEffect_;
};

}  // namespace Tarnwick::Pellaro::Ingame
