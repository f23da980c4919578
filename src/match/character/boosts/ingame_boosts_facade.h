// The boosts that each team has in this match.
#pragma once
#include "engine/container/kernel.h"
#include "meta/characters/team/positions.h"
#include "meta/player/boosts/boost_settings.h"
#include "toolkit/observable/observable_event.h"

#include <map>

namespace Tarnwick::Pellaro::Ingame {

using Boosts::BoostSettings;
using Boosts::BoostType;

struct BoostAddedData {
    Pellaro::TeamId TeamId{};
    Boosts::BoostType BoostType{};
    const BoostSettings* Settings = nullptr;
};

class IngameBoostsFacade : public Engine::Kernel {
public:
    using Kernel::Kernel;

    const std::map<BoostType, BoostSettings>& BoostsMap() const { return all_; }
    const std::vector<BoostType>& BoostsOf(TeamId team) const { return team == TeamId::TeamA ? teamA_ : teamB_; }
    const BoostSettings* FindBoost(TeamId team, BoostType type) const;  // none when the team does not have it
    IReadOnlyObservableEvent<BoostAddedData>& OnNewBoostAdded() const { return onNewBoostAdded_; }
    void AddBoost(TeamId team, BoostType type);
    void RemoveBoost(TeamId team, BoostType type);  // one of them

private:
    std::map<BoostType, BoostSettings> all_;
    std::vector<BoostType> teamA_, teamB_;
    ObservableEvent<BoostAddedData> onNewBoostAdded_;
};

}  // namespace Tarnwick::Pellaro::Ingame
