/*
 * Keeps a running count of passes for each team: a pass raises that of the passer's team, and an
 * opponent who gets the ball sets it back to 0.
 */
#pragma once
#include "match/kicks/kick_facade.h"
#include "match/teams/ingame_teams_facade.h"

namespace Tarnwick::Pellaro::Ingame {

// Counts how often a team has passed since the other one had the ball.
class IngameTeamCountPassesDuringBallPossessionSystem : public Engine::IInitializable {
public:
    IngameTeamCountPassesDuringBallPossessionSystem(MatchTeams& teams, IngameCharactersFacade& characters, KickFacade& kicks)
        : teams_(teams),
          characters_(characters),
          kicks_(kicks)
    {
    }
    void Initialize() override
    {
        kicks_.OnPass().Subscribe({this, &IngameTeamCountPassesDuringBallPossessionSystem::Count});
        characters_.ForEachCharacter({this, &IngameTeamCountPassesDuringBallPossessionSystem::Watch});
    }

private:
    // Counts the pass when it is made, whether or not it arrives.
    void Count(const PassData& pass) { ++teams_.Get(pass.KickTeamId).passesWithoutLosingBall; }
    void Watch(IngameCharacterFacade* const& character)
    {
        // Holds a reference to the opponents' record, which must therefore stay in place while the
        // subscription lives.
        character->HasBall().Subscribe({watched_, [&opponents = teams_.Opponent(character->TeamData().ID)](const bool& hasBall) {
                                            // After three passes by one team, its own receivers
                                            // leave the 3 alone; the first opponent with the ball
                                            // clears it.
                                            if (hasBall) opponents.passesWithoutLosingBall = 0;
                                        }});
    }

    MatchTeams& teams_;
    IngameCharactersFacade& characters_;
    KickFacade& kicks_;
    Engine::Subscriptions watched_;
};

}  // namespace Tarnwick::Pellaro::Ingame
