// Conditions on a figure, its team and the ball.
#pragma once
#include "match_ai/minds/mind.h"
#include "match_ai/trees/tasks.h"

namespace Tarnwick::Pellaro::Ingame {

// The figure itself
struct HasBall : CharacterConditional {
    bool IsMet(const Mind& mind) const override { return mind.character.HasBall().Value(); }
};
struct IsCharacterEnabled : CharacterConditional {
    bool IsMet(const Mind& mind) const override { return mind.character.Enabled(); }
};
struct IsCharacterLocked : CharacterConditional {
    bool IsMet(const Mind& mind) const override { return mind.character.IsLocked().Value(); }
};
struct IsHero : CharacterConditional {
    bool IsMet(const Mind& mind) const override { return mind.character.IsHero().Value(); }
};
struct IsNotHero : CharacterConditional {
    bool IsMet(const Mind& mind) const override { return !mind.character.IsHero().Value(); }
};
struct IsPassFromHero : CharacterConditional {  // that it has just received
    bool IsMet(const Mind& mind) const override;
};
struct IsClosestTeamMemberToBall : CharacterConditional {  // no matter who has the ball or should get it
    bool IsMet(const Mind& mind) const override;
};

// Its team
struct IsPlayerTeam : CharacterConditional {
    bool IsMet(const Mind& mind) const override { return mind.team.data.IsPlayerTeam; }
};
struct IsTeamAttacking : CharacterConditional {
    bool IsMet(const Mind& mind) const override { return mind.team.isAttacking; }
};
struct IsMyHeroCloserToOppGoal : CharacterConditional {
    bool IsMet(const Mind& mind) const override;
};

class DidLoseBallWithinTime : public CharacterConditional {  // also true while it has the ball
public:
    bool IsMet(const Mind& mind) const override { return mind.Now() < mind.team.lastTimeHadBall + time; }

private:
    float time = 0;  // seconds

public:
    FIELDS(DidLoseBallWithinTime, time)
};

class DidReachPassesStreak : public CharacterConditional {  // since the other team last had the ball
public:
    bool IsMet(const Mind& mind) const override { return mind.team.passesWithoutLosingBall >= value; }

private:
    int value = 0;

public:
    FIELDS(DidReachPassesStreak, value)
};

// Neither team has the ball, or had it a moment ago.
struct IsBallFree : CharacterConditional {
    bool IsMet(const Mind& mind) const override;
};

struct Idle : CharacterTask {
    TaskStatus OnUpdate(Mind&) override { return TaskStatus::Running; }
};

// What a player's tap does: a kick with the ball, a tackle without it.
struct AiMakeAction : CharacterAction {
    void Act(Mind& mind) const override { mind.character.InputController().FireAction(); }
};

}  // namespace Tarnwick::Pellaro::Ingame
