#pragma once
#include "match/records/match_restartable.h"
#include "match/teams/ingame_teams_facade.h"

namespace Tarnwick::Pellaro::Ingame {

// Brings the members of both teams onto the pitch. A figure that has played there before plays again, in the same position with new data.
class IngameTeamCreateMembersSystem : public MatchRestartable {
public:
    IngameTeamCreateMembersSystem(CurrentMatch& match, IngameTeamsFacade& teams, MatchTeams& records, IngameCharactersFacade& characters)
        : MatchRestartable(match),
          teams_(teams),
          records_(records),
          characters_(characters)
    {
    }

protected:
    void Reset() override;

private:
    void BringOn(MatchTeam& team, const IngameTeamFacade& facade);
    void BringOn(MatchTeam& team, const IngameCharacterCreateData& data);

    IngameTeamsFacade& teams_;
    MatchTeams& records_;
    IngameCharactersFacade& characters_;
};

}  // namespace Tarnwick::Pellaro::Ingame
