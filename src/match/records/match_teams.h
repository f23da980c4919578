// Who plays for whom. The teams write these records in every step; figures, goals and minds read them.
#pragma once
#include "meta/characters/team/positions.h"

#include <array>
#include <vector>

namespace Tarnwick::Pellaro::Ingame {

class IngameCharacterFacade;

struct IngameTeamData {
    TeamId ID = TeamId::None;
    bool IsPlayerTeam = false;
};

struct MatchTeam {
    IngameTeamData data;
    std::vector<IngameCharacterFacade*> members{};  // the goalkeeper too; some may be disabled
    IngameCharacterFacade* hero = nullptr;
    IngameCharacterFacade* selected = nullptr;       // steered by a finger, or by the computer as a player would
    IngameCharacterFacade* closestToBall = nullptr;  // goes for a loose ball; null if nobody should
    bool isAttacking = false;
    bool isAdrenalineActive = false;
    int passesWithoutLosingBall = 0;
    double lastTimeHadBall = 0;  // by the match's clock; the current time while it has the ball
};

class MatchTeams {
public:
    MatchTeam& Get(TeamId team) { return team == TeamId::TeamA ? teams_[0] : teams_[1]; }
    MatchTeam& Opponent(TeamId team) { return team == TeamId::TeamA ? teams_[1] : teams_[0]; }
    auto begin() { return teams_.begin(); }
    auto end() { return teams_.end(); }

private:
    std::array<MatchTeam, 2> teams_{MatchTeam{{TeamId::TeamA, true}}, MatchTeam{{TeamId::TeamB, false}}};
};

}  // namespace Tarnwick::Pellaro::Ingame
