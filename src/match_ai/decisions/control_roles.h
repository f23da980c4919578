// Whose figure it is right now: the player's, or one that the computer plays in one of its roles.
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
// The computer plays it as a player would play his selected figure.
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

// Gives the figure to the finger. Who gets the ball runs on as he did before, but not for long when nobody touches the screen.
struct SetControlledByInputAction : CharacterAction {
    void Act(Mind& mind) const override
    {
        constexpr double runsOn = 1;  // seconds
        auto& controller = mind.character.InputController();
        mind.match.input.AssignController(controller);
        bool hasRunOn = mind.character.HasBall().Value() && mind.match.steps.Now() > mind.character.ReceiveBallTime().Value() + runsOn;
        if (hasRunOn && !mind.match.input.IsTouched()) controller.SetDirection(Engine::Vector3(0));
    }
};

}  // namespace Tarnwick::Pellaro::Ingame
