// Boosts that affect a whole team.
#pragma once
#include "match/pitch/goals/ingame_goals_facade.h"
#include "match/records/match_restartable.h"
#include "match/teams/ingame_teams_facade.h"

namespace Tarnwick::Pellaro::Ingame {

// Sizes both goals from the boosts of both teams. Reset does all the work and also handles each
// new boost, so one that arrives during play counts at once.
class IngameTeamDefineGoalSizeSystem : public MatchRestartable {
public:
    IngameTeamDefineGoalSizeSystem(CurrentMatch& match, IngameTeamsFacade& teams, const IngameBoostsFacade& boosts,
                                   IngameGoalsFacade& goals)
        : MatchRestartable(match),
          teams_(teams),
          boosts_(boosts),
          goals_(goals)
    {
    }
    void Initialize() override
    {
        // This override replaces the base method, so without this call the set-up done by
        // MatchRestartable would not happen.
        MatchRestartable::Initialize();
        boosts_.OnNewBoostAdded().Subscribe({this, &IngameTeamDefineGoalSizeSystem::Reset});
    }

protected:
    // Works out both factors anew from the present boosts, so it can be called repeatedly and in
    // any order with other boosts.
    void Reset() override
    {
        for (auto& team : teams_.Teams()) {
            auto* smaller = boosts_.FindBoost(team.TeamId(), BoostType::SmallerGoal);
            // A team's BiggerGoal acts on the goal of its opponents, while SmallerGoal acts on its
            // own.
            auto* bigger = boosts_.FindBoost(teams_.GetOppTeam(team.TeamId()).TeamId(), BoostType::BiggerGoal);
            // A missing boost counts as 1. With 0.8 for smaller and 1.5 for bigger, the factor is
            // 0.8 * 1.5 = 1.2.
            goals_.GetGoalForTeam(team.TeamId()).ChangeSize((smaller ? smaller->ValueOne : 1) * (bigger ? bigger->ValueOne : 1));
        }
    }

private:
    IngameTeamsFacade& teams_;
    const IngameBoostsFacade& boosts_;
    IngameGoalsFacade& goals_;
};

// Winning the ball makes the whole team invincible for a while.
class IngameTeamSetInvincibilityAfterTackleSystem : public Engine::IInitializable {
public:
    IngameTeamSetInvincibilityAfterTackleSystem(MatchTeams& teams, IngameCharactersFacade& characters, const IngameBoostsFacade& boosts)
        : teams_(teams),
          characters_(characters),
          boosts_(boosts)
    {
    }
    void Initialize() override { characters_.ForEachCharacter({this, &IngameTeamSetInvincibilityAfterTackleSystem::Watch}); }

private:
    void Watch(IngameCharacterFacade* const& character)
    {
        // The handlers below keep this reference, so the record must live as long as they can be
        // called.
        auto& team = teams_.Get(character->TeamData().ID);
        // There are two ways to earn the boost: a successful tackle, and a press.
        character->OnSuccessfulTacklePerformed().Subscribe({watched_, [this, &team] { Grant(team); }});
        // The property also reports the end of a press, with false, which must not grant anything.
        character->IsPerformingPress().Subscribe({watched_, [this, &team](const bool& isPerforming) {
                                                      if (isPerforming) Grant(team);
                                                  }});
    }
    // Looks up the boost at the moment of the event, so one added after Watch counts too. Without
    // a boost nothing happens; otherwise each member gets ValueOne, not just the one who won the
    // ball.
    void Grant(const MatchTeam& team) const
    {
        auto* boost = boosts_.FindBoost(team.data.ID, BoostType::Invincibility);
        if (!boost) return;
        for (auto* member : team.members) member->SetInvincibility(boost->ValueOne, BoostInvincibilityId);
    }

    MatchTeams& teams_;
    IngameCharactersFacade& characters_;
    const IngameBoostsFacade& boosts_;
    // Both subscriptions of each watched figure are made through this object.
    Engine::Subscriptions watched_;
};

}  // namespace Tarnwick::Pellaro::Ingame
