#pragma once
#include "backend/remote_switches.h"
#include "engine/container/kernel.h"
#include "meta/player/boosts/boosts_catalog.h"

namespace Tarnwick::Pellaro::Boosts {

// All boosts in the game. Ingame::IngameBoostsFacade knows which of them a team has.
class BoostsFacade : public Engine::Kernel {
public:
    BoostsFacade(Engine::Container& module, const BoostsCatalog& catalog, const RemoteConfig::IRemoteSwitches& switches);

    const std::vector<BoostSettings>& AllBoosts() const { return boosts_; }  // in the order of the catalogue
    const BoostSettings& GetBoost(BoostType type) const;
    const BoostNatureData& GetNatureData(BoostType type) const;
    std::vector<const BoostSettings*> GetBoostsNewForTournament(int tournamentIndex) const;

private:
    const BoostsCatalog& catalog_;
    std::vector<BoostSettings> boosts_;
};

}  // namespace Tarnwick::Pellaro::Boosts
