/*
 * Links the records of teams, health and boosts to the panel's view: it reads from the injected
 * objects and writes only to the view.
 */
#pragma once
#include "match/records/ingame_state.h"
#include "match/teams/ingame_teams_facade.h"
#include "meta/game/data/data_facade.h"
#include "screens/match/hud/match_player_panel_view.h"

namespace Tarnwick::Pellaro::UI {

// Shows one team's player in the MatchPlayerPanelView on the same object.
class MatchPlayerPanelController final : public Engine::Component {
public:
    // OnStarted already uses these pointers, so Inject must come first, and the objects must
    // outlive the component.
    void Inject(Ingame::IngameTeamsFacade& teams, Ingame::IIngameStateFacade& state, const Ingame::IngameBoostsFacade& boosts,
                const DataFacade& data)
    {
        teams_ = &teams;
        state_ = &state;
        boosts_ = &boosts;
        data_ = &data;
    }
    void OnStarted() override;

private:
    void Setup();
    void Refresh();

    Ingame::IngameTeamsFacade* teams_ = nullptr;
    Ingame::IIngameStateFacade* state_ = nullptr;
    const Ingame::IngameBoostsFacade* boosts_ = nullptr;
    const DataFacade* data_ = nullptr;

    // Selects whose data, health, damage and boosts are read, so the same class can serve either
    // team's panel.
    TeamId _teamId = TeamId::TeamA;

public:
    FIELDS(MatchPlayerPanelController, _teamId)
};

}  // namespace Tarnwick::Pellaro::UI
