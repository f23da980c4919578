// A ball: free, held by a figure, or stopped for good.
#pragma once
#include "match/ball/ball_holder.h"
#include "match/ball/ball_settings.h"
#include "match/kicks/records.h"
#include "toolkit/observable/observable_event.h"
#include "toolkit/observable/observable_property.h"

#include <optional>

namespace Tarnwick::Pellaro::Ingame {

class IngameBallFacade : public Engine::Entity {
public:
    IngameBallFacade(BallId id, Physics::Ground& ground, const BallSettings& settings, Engine::Vector3 position);

    BallId Id() const { return id_; }
    Engine::Vector3 Position() const { return Physics::InWorld(body_.Position()); }
    Engine::Vector3 Velocity() const { return Physics::InWorld(body_.Velocity()); }
    float Drag() const { return body_.Drag(); }
    float ColliderRadius() const { return body_.Radius(); }
    Physics::BallBody& Body() { return body_; }

    IReadOnlyObservableProperty<bool>& HasOwner() const { return hasOwner_; }  // somebody holds it
    const IBallHolder* Holder() const { return holder_; }
    bool IsHeldBy(const IBallHolder& holder) const { return holder_ == &holder; }
    ActorId LastKickingCharacterId() const { return lastKickingCharacterId_; }
    unsigned Changes() const { return changes_; }         // how often it has been kicked, taken or stopped
    int CurrentDamage() const { return currentDamage_; }  // of the last shot; other kicks do not change it
    bool Stopped() const { return body_.IsStopped(); }
    IReadOnlyObservableEvent<GoalData>& OnGoalEffect() const { return onGoalEffect_; }

    // Each of these first makes the current holder lose the ball. If a subscriber then does something else with the ball, that takes
    // precedence, and the function returns false. A stopped ball can no longer be taken or kicked.
    bool AssignFollowTarget(IBallHolder& holder);
    bool Kick(const IKickData& kick);
    bool Shot(const ShotData& shot);
    void Stop();
    void RollOut();                                     // also stops it, but it is seen rolling on
    void DoGoalEffect(const GoalData& goal);            // stops it too
    void ClearFollowTarget(const IBallHolder& holder);  // called by the holder to let go of it

    // Seconds until it has rolled that far; empty if it stops first.
    std::optional<float> TryGetEstimatedTimeToReachDistance(float distance, float force) const;

    void Step(float seconds);  // follows its holder
    void End();                // for BallsFacade; handles to the ball are null from then on

private:
    bool LeaveHolder();
    void TellOwner(bool hasOwner);

    BallId id_;
    const BallSettings& settings_;
    Physics::BallBody body_;
    IBallHolder* holder_ = nullptr;
    float heldDuration_ = 0;   // seconds
    float startDistance_ = 0;  // to the holder's foot, when it was taken
    unsigned changes_ = 0;
    ObservableProperty<bool> hasOwner_;
    ActorId lastKickingCharacterId_ = 0;
    int currentDamage_ = 0;
    ObservableEvent<GoalData> onGoalEffect_;
};

}  // namespace Tarnwick::Pellaro::Ingame
