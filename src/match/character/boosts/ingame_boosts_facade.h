// The boosts that each team has in this cup. Everything that a boost can influence looks it up here.
#pragma once
#include "match/records/current_match.h"
#include "meta/player/boosts/boosts_facade.h"
#include "toolkit/observable/observable_event.h"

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
    using TeamBoosts = std::vector<const BoostSettings*>;  // in the order in which they were added, possibly with duplicates

    IngameBoostsFacade(Engine::Container& module, const Boosts::BoostsFacade& catalogue, const CurrentMatch& match)
        : Kernel(module),
          catalogue_(catalogue),
          match_(match)
    {
    }

    const TeamBoosts& BoostsOf(TeamId team) const;
    const BoostSettings* FindBoost(TeamId team, BoostType type) const;  // null if the team does not have it
    IReadOnlyObservableEvent<BoostAddedData>& OnNewBoostAdded() const { return onNewBoostAdded_; }
    void AddBoost(TeamId team, BoostType type);
    void RemoveBoost(TeamId team, BoostType type);  // only one, if it is there more than once

    // The boosts that the team could get next: those that it does not have, unless they build on another one that it lacks.
    // `includePlayersProgress` leaves out those that the player has not unlocked yet.
    TeamBoosts GetBoostsPossibleToSelect(TeamId team, bool includePlayersProgress) const;

private:
    bool HasUnlocked(const BoostSettings& boost) const;

    const Boosts::BoostsFacade& catalogue_;
    const CurrentMatch& match_;
    std::map<TeamId, TeamBoosts> teams_{{TeamId::TeamA, {}}, {TeamId::TeamB, {}}};
    ObservableEvent<BoostAddedData> onNewBoostAdded_;
};

}  // namespace Tarnwick::Pellaro::Ingame
