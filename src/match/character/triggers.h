// What a figure feels: balls that it may take, and others that it slides into. Each event is raised in every step in which they touch.
#pragma once
#include "match/ball/ingame_ball_facade.h"
#include "match/character/ingame_character_view.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameCharacterFacade;

class BallTriggerProxy {
public:
    IReadOnlyObservableEvent<IngameBallFacade&>& OnBallInRange() const { return onBallInRange_; }
    void SetActive(bool isActive) { sensor_.SetActive(isActive); }
    void SetSize(float radius) { sensor_.SetShape(Physics::Shape::Disc(radius)); }

protected:
    BallTriggerProxy(IngameCharacterView& view, float radius, float ahead);

private:
    Physics::Sensor sensor_;
    ObservableEvent<IngameBallFacade&> onBallInRange_;
};

// The one created first reports first.
struct IngameCharacterShotBounceTriggerProxy : BallTriggerProxy {
    explicit IngameCharacterShotBounceTriggerProxy(IngameCharacterView& view) : BallTriggerProxy(view, 0.15f, 0) {}
};
struct IngameCharacterCatchBallTriggerProxy : BallTriggerProxy {
    explicit IngameCharacterCatchBallTriggerProxy(IngameCharacterView& view) : BallTriggerProxy(view, 0.58f, 0.15f) {}
};
struct ActorMagnetCatchBallTriggerProxy : BallTriggerProxy {  // active only with the magnet boost
    explicit ActorMagnetCatchBallTriggerProxy(IngameCharacterView& view) : BallTriggerProxy(view, 1, 0) { SetActive(false); }
};

class IngameCharacterTackleTriggerProxy {
public:
    explicit IngameCharacterTackleTriggerProxy(IngameCharacterView& view);
    IReadOnlyObservableEvent<IngameCharacterFacade&>& OnOtherCharacterInRange() const { return onOtherCharacterInRange_; }
    void SetActive(bool isActive) { sensor_.SetActive(isActive); }
    void SetSize(float radius) { sensor_.SetShape(Physics::Shape::Disc(radius)); }

private:
    Physics::Sensor sensor_;
    ObservableEvent<IngameCharacterFacade&> onOtherCharacterInRange_;
};

}  // namespace Tarnwick::Pellaro::Ingame
