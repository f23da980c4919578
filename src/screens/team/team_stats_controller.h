#pragma once
#include "engine/animation/animation.h"
#include "engine/flows/latest_flow.h"
#include "meta/characters/team/team_facade.h"
#include "presentation/localization/label.h"

namespace Tarnwick::Pellaro::UI {

// One of the team's totals. A change flies up before the number follows.
class TeamStatView final : public Engine::Component {
public:
    void Setup(int amount) { _currentAmountText->SetTextDirectly(std::to_string(amount)); }
    float ShowChange(int change);  // returns the seconds after which the number follows

private:
    Engine::Handle<Halvene::UI::Label> _currentAmountText;
    Engine::Handle<Halvene::UI::Label> _changeAmountText;

public:
    FIELDS(TeamStatView, _currentAmountText, _changeAmountText)
};

// The team's total health and damage, which follow its cards.
class TeamStatsController final : public Engine::Component {
public:
    void Inject(const Characters::CharactersFacade& characters, const Team::TeamFacade& team)
    {
        characters_ = &characters;
        team_ = &team;
    }
    void Follow(Engine::Subscriptions& shown);

private:
    void SetupStats();
    void RefreshStats() { change_.Start(this, &TeamStatsController::ShowChange); }
    Engine::Task<> ShowChange();

    const Characters::CharactersFacade* characters_ = nullptr;
    const Team::TeamFacade* team_ = nullptr;
    int lastHp_ = 0, lastDamage_ = 0;  // as shown
    Engine::LatestFlow change_;

    Engine::Handle<TeamStatView> _hpStatView;
    Engine::Handle<TeamStatView> _damageStatView;

public:
    FIELDS(TeamStatsController, _hpStatView, _damageStatView)
};

}  // namespace Tarnwick::Pellaro::UI
