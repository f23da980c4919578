/*
 * Keeps a list of boosts for each team and works out which ones it could get next. The lists hold
 * pointers to the catalogue's settings, so the catalogue must outlive them. An unknown team is
 * logged; readers then see an empty list, and adding or removing does nothing.
 */
#include "match/character/boosts/ingame_boosts_facade.h"

#include "framework/log/log.h"

namespace Tarnwick::Pellaro::Ingame {

namespace {
// A template, so that it serves const and mutable maps alike.
template <class Teams> auto* FindTeam(Teams& teams, TeamId team)
{
    auto found = teams.find(team);
    if (found != teams.end()) return &found->second;
    Halvene::Log::ErrorFormat("Given team id = {0} is not registered in the boosts model", Engine::TextOf(team));
    return static_cast<decltype(&found->second)>(nullptr);
}
}  // namespace

const IngameBoostsFacade::TeamBoosts& IngameBoostsFacade::BoostsOf(TeamId team) const
{
    // Static, because a reference to it is returned.
    static const TeamBoosts none;
    auto* boosts = FindTeam(teams_, team);
    return boosts ? *boosts : none;
}

const BoostSettings* IngameBoostsFacade::FindBoost(TeamId team, BoostType type) const
{
    auto& boosts = BoostsOf(team);
    auto found = std::ranges::find(boosts, type, &BoostSettings::BoostType);
    return found == boosts.end() ? nullptr : *found;
}

void IngameBoostsFacade::AddBoost(TeamId team, BoostType type)
{
    auto* boosts = FindTeam(teams_, team);
    if (!boosts) return;
    auto& boost = catalogue_.GetBoost(type);
    // Stored before the event fires, since subscribers such as the magnet trigger look the boost
    // up again.
    boosts->push_back(&boost);
    onNewBoostAdded_.Fire({team, type, &boost});
}

void IngameBoostsFacade::RemoveBoost(TeamId team, BoostType type)
{
    auto* boosts = FindTeam(teams_, team);
    if (!boosts) return;
    auto found = std::ranges::find(*boosts, type, &BoostSettings::BoostType);
    if (found != boosts->end()) boosts->erase(found);
}

IngameBoostsFacade::TeamBoosts IngameBoostsFacade::GetBoostsPossibleToSelect(TeamId team, bool includePlayersProgress) const
{
    auto has = [&owned = BoostsOf(team)](BoostType type) {
        return std::ranges::find(owned, type, &BoostSettings::BoostType) != owned.end();
    };
    TeamBoosts possible;
    for (auto& boost : catalogue_.AllBoosts()) {
        if (has(boost.BoostType) || (includePlayersProgress && !HasUnlocked(boost))) continue;
        // If B requires A, a team with neither is offered A but not B; once it has A, it is
        // offered B.
        if (boost.RequiredBoostType == BoostType::None || has(boost.RequiredBoostType)) possible.push_back(&boost);
    }
    return possible;
}

bool IngameBoostsFacade::HasUnlocked(const BoostSettings& boost) const
{
    // The round counts only within the same tournament: a boost for tournament 1, round 3 is
    // unlocked at 2, 0 but not at 1, 2.
    return std::pair(boost.UnlockTournamentIndex, boost.UnlockRoundIndex) <= std::pair(match_.tournamentIndex, match_.roundIndex);
}

}  // namespace Tarnwick::Pellaro::Ingame
