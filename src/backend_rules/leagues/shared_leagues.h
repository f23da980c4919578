// Leagues that several players share. Each is a document of its own; one container document per row of the leagues' table lists them.
#pragma once
#include "backend_rules/leagues/league_documents.h"
#include "backend_rules/player_state/player_store.h"

namespace Tarnwick::Pellaro::League {

struct LeagueInstanceData {
    std::string Id;
    bool HasBots = false;  // a joining player replaces a bot
    Engine::Ticks StartTimeStamp = 0;
    FIELDS(LeagueInstanceData, Id, HasBots, StartTimeStamp)
};

struct LeaguesContainerResource {
    std::string Id;
    std::vector<LeagueInstanceData> Instances;
    FIELDS(LeaguesContainerResource, Id, Instances)
};

}  // namespace Tarnwick::Pellaro::League
namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::League {

struct LeagueDataResource {
    std::string Id;
    BackendModel::League::LeagueData Data;
    FIELDS(LeagueDataResource, Id, Data)
};

class SharedLeagues {
public:
    explicit SharedLeagues(BackendRules& rules) : rules_(rules) {}

    BackendResponse<LeagueDataResource> ReadLeagueData(const std::string& instanceId) const;
    BackendResponse<> WriteLeagueData(const LeagueDataResource& league) const;
    // Lets the player replace a bot in a league that began recently, or creates a new league.
    BackendResponse<BackendModel::League::LeagueData> DefineRealLeagueForUser(UserDataResource& userData) const;

private:
    using Container = Pellaro::League::LeaguesContainerResource;
    using Instance = Pellaro::League::LeagueInstanceData;

    BackendResponse<Container> ReadContainer(const std::string& leagueId) const;
    Instance* TryGetLeagueInstance(Container& container, const UserDataResource& userData) const;
    BackendResponse<LeagueDataResource> JoinLeague(Instance& instance, const UserDataResource& userData) const;
    LeagueDataResource CreateNewLeague(Container& container, const UserDataResource& userData) const;

    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::League
