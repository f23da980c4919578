/*
 * Looks up boosts and the data of their natures, in a filtered copy of the catalog's list.
 */
#include "meta/player/boosts/boosts_facade.h"

#include "meta/game/catalogue.h"

namespace Tarnwick::Pellaro::Boosts {

BoostsFacade::BoostsFacade(Engine::Container& module, const BoostsCatalog& catalog, const RemoteConfig::IRemoteSwitches& switches)
    : Kernel(module),
      catalog_(catalog),
      boosts_(catalog.Boosts)
{
    // One-life boosts stay only if the switch is on, and it counts as off when it has no value.
    // The catalog itself keeps them.
    if (!switches.GetAbBoolValue(RemoteConfig::RemoteConfigKeys::OneLifeMode, false))
        std::erase_if(boosts_, &BoostSettings::IsOneLifeBoost);
}

const BoostSettings& BoostsFacade::GetBoost(BoostType type) const { return EntryOf(boosts_, &BoostSettings::BoostType, type); }

const BoostNatureData& BoostsFacade::GetNatureData(BoostType type) const
{
    // The way leads from the type to its boost, and from the boost's nature to the colors.
    return EntryOf(catalog_.NaturesData, &BoostNatureData::Nature, GetBoost(type).BoostNature);
}

std::vector<const BoostSettings*> BoostsFacade::GetBoostsNewForTournament(int tournamentIndex) const
{
    // The pointers lead into boosts_, so they must not outlive the facade.
    std::vector<const BoostSettings*> boosts;
    for (auto& boost : boosts_)
        if (boost.UnlockTournamentIndex == tournamentIndex) boosts.push_back(&boost);
    return boosts;
}

}  // namespace Tarnwick::Pellaro::Boosts
