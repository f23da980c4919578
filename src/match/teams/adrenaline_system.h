/*
 * Works out anew in each step of the Teams phase whether a team's health is low enough for
 * adrenaline. The flag follows the health both ways, so a team that is healed above the limit
 * loses it again.
 */
#pragma once
#include "engine/container/container.h"
#include "match/records/current_match.h"
#include "match/records/ingame_state.h"
#include "match/records/match_steps.h"
#include "match/records/match_teams.h"
#include "meta/player/talents/skill_settings.h"

namespace Tarnwick::Pellaro::Ingame {

// Gives a team adrenaline while it has little health left, once the player has that skill.
class MatchSetAdrenalineStateSystem : public Engine::IInitializable {
public:
    // The state is taken lazily, so that it is not needed before the first step that uses it.
    MatchSetAdrenalineStateSystem(MatchTeams& teams, const CurrentMatch& match, MatchSteps& steps, Engine::Lazy<IIngameStateFacade> state)
        : teams_(teams),
          match_(match),
          steps_(steps),
          state_(state)
    {
    }
    void Initialize() override { steps_.Join(MatchPhase::Teams, {this, &MatchSetAdrenalineStateSystem::Step}); }

private:
    void Step(float)
    {
        auto* skill = match_.FindSkill<Talents::AdrenalineSkillSettings>("adrenaline");
        // Leaves the flags as they are; it does not clear them.
        if (!skill) return;
        for (auto& team : teams_) {
            auto& health = state_->GetTeamHealth(team.data.ID);
            // With a share of 0.25 and a maximum of 2000, the limit is 500: a team at 500 has
            // adrenaline, one at 501 has not.
            auto limit = skill->NormalizedHealthLeft * static_cast<float>(health.MaxHealth().Value());
            team.isAdrenalineActive = static_cast<float>(health.CurrentHealth().Value()) <= limit;
        }
    }

    MatchTeams& teams_;
    const CurrentMatch& match_;
    MatchSteps& steps_;
    Engine::Lazy<IIngameStateFacade> state_;
};

}  // namespace Tarnwick::Pellaro::Ingame
