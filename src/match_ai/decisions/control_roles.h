// Who controls a figure right now: the player, or the computer in one of its roles.
#pragma once
#include "match_ai/minds/mind.h"
#include "match_ai/trees/tasks.h"

namespace Tarnwick::Pellaro::Ingame {

struct ControlRole : CharacterConditional {
protected:
    static bool IsSelected(const Mind& mind) { return mind.character.IsSelected().Value(); }
    static bool IsHero(const Mind& mind) { return mind.character.IsHero().Value(); }
    static bool IsPlayerTeam(const Mind& mind) { return mind.character.TeamData().IsPlayerTeam; }
};

// The finger steers it.
struct ShouldControlByInput : ControlRole {
    bool IsMet(const Mind& mind) const override { return IsSelected(mind) && IsPlayerTeam(mind); }
};
struct ShouldBehaveLikeAi : ControlRole {
    bool IsMet(const Mind& mind) const override { return !(IsSelected(mind) && IsPlayerTeam(mind)); }
};
struct ShouldBehaveLikeBot : ControlRole {
    bool IsMet(const Mind& mind) const override { return !IsSelected(mind); }
};
// The computer plays it as a player would play the selected figure.
struct ShouldBehaveLikeGhost : ControlRole {
    bool IsMet(const Mind& mind) const override { return IsSelected(mind) && !IsPlayerTeam(mind); }
};

// The same where the finger steers only the hero.
struct ShouldControlByInputForSinglePlayer : ControlRole {
    bool IsMet(const Mind& mind) const override { return IsHero(mind) && IsPlayerTeam(mind); }
};
struct ShouldBehaveLikeGhostForSinglePlayer : ControlRole {
    bool IsMet(const Mind& mind) const override
    {
        if (IsPlayerTeam(mind)) return IsSelected(mind) && !IsHero(mind);
        return IsHero(mind) || (IsSelected(mind) && mind.character.HasBall().Value());
    }
};

// Lets the finger steer the figure. Without a touch, the figure goes to meet a pass, and runs on for a moment after receiving it.
struct SetControlledByInputAction : CharacterAction {
    void Act(Mind& mind) const override;
};

}  // namespace Tarnwick::Pellaro::Ingame
