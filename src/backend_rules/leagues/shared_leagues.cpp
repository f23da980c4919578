/*
 * Matches players with leagues that are stored as documents and used by several of them. A
 * container document for each league id lists the instances with what is needed to choose one, and
 * each instance has a document of its own with the participants. Entering a league reads the
 * container, joins a suitable instance or creates one, and then saves both documents.
 */
#include "backend_rules/leagues/shared_leagues.h"

#include "backend_rules/backend_rules.h"
#include "backend_rules/leagues/league_creation.h"
#include "backend_rules/leagues/league_standing.h"

#include <algorithm>

namespace Tarnwick::Pellaro::BackendLogic::League {

namespace {
constexpr char containers[] = "LeaguesContainers", leagues[] = "Leagues";
}  // namespace

BackendResponse<LeagueDataResource> SharedLeagues::ReadLeagueData(const std::string& instanceId) const
{
    auto document = rules_.leagueDocuments.Read(leagues, instanceId);
    if (document.IsError) return document;
    // A missing document comes as a success without data. For a league that is an error, whereas
    // ReadContainer treats it as an empty container.
    if (!document.Data) return BackendResponse<>::Fail("Failed to get league data", 1);
    return {BackendResponse<>::Ok(), Engine::FromJson<LeagueDataResource>(*document.Data)};
}

BackendResponse<> SharedLeagues::WriteLeagueData(const LeagueDataResource& league) const
{
    return rules_.leagueDocuments.Write(leagues, league.Id, Engine::ToJson(league));
}

BackendResponse<SharedLeagues::Container> SharedLeagues::ReadContainer(const std::string& leagueId) const
{
    auto document = rules_.leagueDocuments.Read(containers, leagueId);
    if (document.IsError) return document;
    return {BackendResponse<>::Ok(), document.Data ? Engine::FromJson<Container>(*document.Data) : Container{leagueId, {}}};
}

BackendResponse<LeagueData> SharedLeagues::DefineRealLeagueForUser(UserDataResource& userData) const
{
    auto container = ReadContainer(userData->LeagueUserData->CurrentLeagueId.value());
    if (container.IsError) return container;
    BackendResponse<LeagueDataResource> league;
    // `instance` points into the container, so the change that JoinLeague makes to it is saved
    // with the container below.
    if (auto* instance = TryGetLeagueInstance(*container.Data, userData)) league = JoinLeague(*instance, userData);
    else league.Data = CreateNewLeague(*container.Data, userData);
    if (league.IsError) return league;
    // The league goes first: if this write fails, the stored container does not list an instance
    // without a document. The player gets the new id only after both writes succeeded.
    if (auto written = WriteLeagueData(*league.Data); written.IsError) return written;
    if (auto written = rules_.leagueDocuments.Write(containers, container.Data->Id, Engine::ToJson(*container.Data)); written.IsError)
        return written;
    userData->LeagueUserData->CurrentLeagueInstanceId = league.Data->Id;
    return {BackendResponse<>::Ok(), std::move(league.Data->Data)};
}

SharedLeagues::Instance* SharedLeagues::TryGetLeagueInstance(Container& container, const UserDataResource& userData) const
{
    auto& balancing = GetLeagueBalancing(rules_.tables, container.Id);
    auto found = std::ranges::find_if(container.Instances, [&](const Instance& instance) {
        // A bot stands for a place that can be taken. With an open share of 0.5, a league of 24
        // hours accepts players until hour 12.
        return instance.HasBots && instance.Id != userData->LeagueUserData->CurrentLeagueInstanceId  // the one that they have just left
               && GetLeagueNormalizedProgress(balancing, instance.StartTimeStamp, rules_.Now()) <= balancing.OpenToJoinNormalizedDuration;
    });
    return found == container.Instances.end() ? nullptr : &*found;
}

BackendResponse<LeagueDataResource> SharedLeagues::JoinLeague(Instance& instance, const UserDataResource& userData) const
{
    auto league = ReadLeagueData(instance.Id);
    if (league.IsError) return league;
    auto& bots = league.Data->Data.BotsInLeague;
    // The newcomer replaces the last bot, which keeps the size of the league: 1 user and 29 bots
    // become 2 and 28.
    if (!bots.empty()) bots.pop_back();
    league.Data->Data.UsersInLeague.push_back(CreateParticipant(userData));
    // Once the last bot is gone, the instance is no longer offered to others.
    instance.HasBots = !bots.empty();
    return league;
}

LeagueDataResource SharedLeagues::CreateNewLeague(Container& container, const UserDataResource& userData) const
{
    LeagueDataResource league{"uID_" + Engine::Guid::New().ToText(), CreateLeague(rules_.tables, userData, rules_.Now())};
    // The start time is repeated in the container so that a search need not read every league
    // document.
    container.Instances.push_back({league.Id, true, league.Data.StartTimeStamp});
    return league;
}

}  // namespace Tarnwick::Pellaro::BackendLogic::League
