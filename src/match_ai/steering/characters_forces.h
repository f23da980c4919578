// What other figures do to the way of one.
#pragma once
#include "match_ai/minds/mind.h"
#include "match_ai/trees/tasks.h"

namespace Tarnwick::Pellaro::Ingame {

// Turns the way that follows from the forces so far past those who stand in it.
class BoidAvoidCharactersAction : public CharacterAction {
protected:
    void Avoid(Mind& mind, const MatchTeam& team) const;

private:
    BoidForceCase forceCase{};
    float predictedMagnitudeThresholdToIgnore = 0.2f;  // who hardly moves avoids nobody

public:
    FIELDS(BoidAvoidCharactersAction, forceCase, predictedMagnitudeThresholdToIgnore)
};

struct BoidHandleAvoidOppAction : BoidAvoidCharactersAction {
    void Act(Mind& mind) const override { Avoid(mind, mind.opponents); }
};
struct BoidHandleAvoidOurAction : BoidAvoidCharactersAction {
    void Act(Mind& mind) const override { Avoid(mind, mind.team); }
};

// Draws the figure to where another one is about to be, as far as it has already seen that he turns.
class BoidHandleAttractToCharactersAction : public CharacterAction {
protected:
    void AttractTo(Mind& mind, const IngameCharacterFacade& other) const;

    BoidForceCase forceCase{};

public:
    FIELDS(BoidHandleAttractToCharactersAction, forceCase)
};

// To the opponent without the ball who is nearest to the own goal.
struct BoidHandleOppWithoutBallAction : BoidHandleAttractToCharactersAction {
    void Act(Mind& mind) const override;
};

// To the opponent with the ball: for the one who can best press him.
struct BoidBotHandleOppWithBallAction : BoidHandleAttractToCharactersAction {
    void Act(Mind& mind) const override;
};

// To the team-mate with the ball.
struct BoidHandleOurWithBallAction : BoidHandleAttractToCharactersAction {
    void Act(Mind& mind) const override;
};

// Keeps a defender between his goal and the player's hero.
class BoidHandleOppHeroActionBase : public CharacterAction {
protected:
    static void Mark(Mind& mind, BoidForceCase forceCase);
};
struct BoidBotDefenceHandleOppHeroAction : BoidHandleOppHeroActionBase {
    void Act(Mind& mind) const override;
};
struct BoidInAttackHandleOppHeroAction : BoidHandleOppHeroActionBase {  // who waits near that goal
    void Act(Mind& mind) const override;
};

}  // namespace Tarnwick::Pellaro::Ingame
