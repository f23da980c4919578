#pragma once
#include "engine/animation/animation.h"
#include "engine/animation/tween.h"
#include "match/records/ingame_state.h"
#include "presentation/localization/label.h"

namespace Tarnwick::Pellaro::UI {

// The health that a team has left when time is up. Both teams count up at the same speed, so the player sees who has more and wins.
class HealthLeftView final : public Engine::Component {
public:
    void Inject(Ingame::IIngameStateFacade& match) { match_ = &match; }
    void Count();
    OPERATIONS(HealthLeftView, Count)

private:
    int HealthOf(TeamId team) const { return match_->GetTeamHealth(team).CurrentHealth().Value(); }

    Ingame::IIngameStateFacade* match_ = nullptr;
    Engine::Tween counting_;

    TeamId _teamId = TeamId::TeamA;
    Engine::Handle<Halvene::UI::Label> _amountText;
    float _countingTime = 1;  // seconds, for the team that has more
    Engine::Handle<Engine::Animation> _animation;
    std::string _winAnimation, _loseAnimation, _drawAnimation;  // they start together with the counting

public:
    FIELDS(HealthLeftView, _teamId, _amountText, _countingTime, _animation, _winAnimation, _loseAnimation, _drawAnimation)
};

}  // namespace Tarnwick::Pellaro::UI
