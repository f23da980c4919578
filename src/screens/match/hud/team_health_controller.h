/*
 * Connects the records of health and boosts with the health view, holding no health values of its
 * own.
 */
#pragma once
#include "match/character/boosts/ingame_boosts_facade.h"
#include "match/records/ingame_state.h"
#include "screens/match/hud/team_health_view.h"

namespace Tarnwick::Pellaro::UI {

// Shows one team's health in the TeamHealthView on the same object.
class TeamHealthController final : public Engine::Component {
public:
    void Inject(Ingame::IIngameStateFacade& state, const Ingame::IngameBoostsFacade& boosts)
    {
        state_ = &state;
        boosts_ = &boosts;
    }
    void OnEnabled() override;
    // Changes while disabled are missed, but OnEnabled subscribes again and its immediate calls
    // bring the view up to date.
    void OnDisabled() override { shown_.End(); }

private:
    void Setup();
    // Passes only the new health, since the view remembers the last one and works out the
    // difference.
    void Refresh(const int& health) { View().Refresh(health); }
    void RefreshMax(const int& maximum);
    // In a draw the value is TeamId::None, so the sign goes off for both teams.
    void RefreshWinning(const TeamId& winningTeam) { View().SetWinning(winningTeam == _teamId); }

    TeamHealthView& View() const { return GetObject().Get<TeamHealthView>(); }
    bool IsBoosted() const { return boosts_->FindBoost(_teamId, Ingame::BoostType::HpBonusTierOne) != nullptr; }

    Ingame::IIngameStateFacade* state_ = nullptr;
    const Ingame::IngameBoostsFacade* boosts_ = nullptr;
    Engine::Subscriptions shown_;

    TeamId _teamId = TeamId::TeamA;

public:
    FIELDS(TeamHealthController, _teamId)
};

}  // namespace Tarnwick::Pellaro::UI
