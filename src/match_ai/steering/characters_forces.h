// How other figures influence where a figure runs.
#pragma once
#include "match_ai/minds/mind.h"
#include "match_ai/trees/tasks.h"

namespace Tarnwick::Pellaro::Ingame {

// Steers the figure past others that stand where the forces so far lead it.
class BoidAvoidCharactersAction : public CharacterAction {
protected:
    void Avoid(Mind& mind, const MatchTeam& team) const;

private:
    BoidForceCase forceCase{};
    float predictedMagnitudeThresholdToIgnore = 0.2f;  // a figure that hardly moves avoids nobody

public:
    FIELDS(BoidAvoidCharactersAction, forceCase, predictedMagnitudeThresholdToIgnore)
};

struct BoidHandleAvoidOppAction : BoidAvoidCharactersAction {
    void Act(Mind& mind) const override { Avoid(mind, mind.opponents); }
};
struct BoidHandleAvoidOurAction : BoidAvoidCharactersAction {
    void Act(Mind& mind) const override { Avoid(mind, mind.team); }
};

// Draws the figure to where another one is heading. The more often that one turns, the later this figure notices.
class BoidHandleAttractToCharactersAction : public CharacterAction {
protected:
    void AttractTo(Mind& mind, const IngameCharacterFacade& other) const;

    BoidForceCase forceCase{};

public:
    FIELDS(BoidHandleAttractToCharactersAction, forceCase)
};

// Towards the opponent without the ball that is nearest to the own goal.
struct BoidHandleOppWithoutBallAction : BoidHandleAttractToCharactersAction {
    void Act(Mind& mind) const override;
};

// Towards the opponent with the ball, for the figure that can press it best.
struct BoidBotHandleOppWithBallAction : BoidHandleAttractToCharactersAction {
    void Act(Mind& mind) const override;
};

// Towards the teammate with the ball.
struct BoidHandleOurWithBallAction : BoidHandleAttractToCharactersAction {
    void Act(Mind& mind) const override;
};

// Keeps a defender between its goal and the player's hero.
class BoidHandleOppHeroActionBase : public CharacterAction {
protected:
    static void Mark(Mind& mind, BoidForceCase forceCase);
};
struct BoidBotDefenceHandleOppHeroAction : BoidHandleOppHeroActionBase {
    void Act(Mind& mind) const override;
};
struct BoidInAttackHandleOppHeroAction : BoidHandleOppHeroActionBase {  // while the hero waits in the defender's half
    void Act(Mind& mind) const override;
};

}  // namespace Tarnwick::Pellaro::Ingame
