#include "match/character/boosts/ingame_boosts_facade.h"

#include <algorithm>

namespace Tarnwick::Pellaro::Ingame {

const BoostSettings* IngameBoostsFacade::FindBoost(TeamId team, BoostType type) const
{
    auto& boosts = BoostsOf(team);
    if (boosts.empty() || std::ranges::find(boosts, type) == boosts.end()) return nullptr;
    return &all_.at(type);
}

void IngameBoostsFacade::AddBoost(TeamId team, BoostType type)
{
    auto& settings = all_.try_emplace(type).first->second;
    (team == TeamId::TeamA ? teamA_ : teamB_).push_back(type);
    onNewBoostAdded_.Fire({team, type, &settings});
}

void IngameBoostsFacade::RemoveBoost(TeamId team, BoostType type)
{
    auto& boosts = team == TeamId::TeamA ? teamA_ : teamB_;
    if (auto found = std::ranges::find(boosts, type); found != boosts.end()) boosts.erase(found);
}

}  // namespace Tarnwick::Pellaro::Ingame
