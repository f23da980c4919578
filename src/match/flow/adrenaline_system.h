/*
 * Keeps each team's adrenaline flag in line with its health. Every trigger, be it newly created
 * health or a change in one team's health, leads to the same Refresh, which works out the flags of
 * all teams anew and so keeps no state of its own. The result goes to MatchTeams, while the health
 * is read from the match model.
 */
#pragma once
#include "engine/container/container.h"
#include "match/flow/ingame_match_model.h"
#include "match/records/current_match.h"
#include "match/records/match_teams.h"

namespace Tarnwick::Pellaro::Ingame {

// Gives a team adrenaline while it has little health left, once the player has that skill.
class MatchSetAdrenalineStateSystem : public Engine::IInitializable {
public:
    MatchSetAdrenalineStateSystem(IngameMatchModel& model, MatchTeams& teams, const CurrentMatch& match)
        : model_(model),
          teams_(teams),
          match_(match)
    {
    }
    void Initialize() override
    {
        model_.OnHealthCreated.Subscribe({this, &MatchSetAdrenalineStateSystem::Refresh});
        for (auto& team : model_.Teams) team.Health.CurrentHealth().Subscribe({this, &MatchSetAdrenalineStateSystem::Refresh}, withCall);
    }

private:
    void Refresh()
    {
        auto* skill = match_.FindSkill<Talents::AdrenalineSkillSettings>("adrenaline");
        // Without the skill the flags are left as they are rather than cleared.
        if (!skill) return;
        for (auto& team : model_.Teams) {
            auto limit = skill->NormalizedHealthLeft * static_cast<float>(team.Health.MaxHealth().Value());
            // The limit itself counts as little health: with a share of 0.25 and a maximum of 200
            // the limit is 50, so 50 turns the flag on and 51 turns it off.
            teams_.Get(team.ID).isAdrenalineActive = static_cast<float>(team.Health.CurrentHealth().Value()) <= limit;
        }
    }

    IngameMatchModel& model_;
    MatchTeams& teams_;
    const CurrentMatch& match_;
};

}  // namespace Tarnwick::Pellaro::Ingame
