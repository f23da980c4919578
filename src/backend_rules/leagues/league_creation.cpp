/*
 * Builds a league around one player by filling the other places with randomly drawn bots, and fits
 * stored league data to the current tables. Creation needs a league id that the tables know, which
 * is what the repair step provides, so repair has to run before a league is created from loaded
 * data.
 */
#include "backend_rules/leagues/league_creation.h"

#include "backend_rules/leagues/league_standing.h"
#include "data/records/general/random_helper.h"

#include <algorithm>

namespace Tarnwick::Pellaro::BackendLogic::League {

using BackendModel::League::LeagueInstanceBotData;
using BackendModel::League::LeagueInstanceUserData;
using BackendModel::RandomHelper::Range;
namespace Constants = BackendModel::League::LeagueConstants;

namespace {
int DrawBelow(std::size_t count) { return Range(0, static_cast<int>(count)); }

// A name that it uses is removed from `names`.
std::string CreateNick(std::vector<std::string>& names)
{
    auto suffix = DrawBelow(100) <= Constants::ChanceForSuffixInMockNickname ? std::to_string(Range(10, 100)) : "";
    // Throws if `names` is empty, so the table needs enough nicknames for the bots of one league.
    auto name = names.at(static_cast<std::size_t>(DrawBelow(names.size())));
    // A bot with the default nick leaves the drawn name in the list for a later bot.
    if (DrawBelow(100) <= Constants::ChanceForBotToBeNamedGuest) return BackendModel::Player::PlayerConstants::DefaultNick + suffix;
    names.erase(std::ranges::find(names, name));
    return name + suffix;
}

void FillLeagueWithBots(const RuleTables& tables, LeagueData& league, int count, int playerLevel)
{
    // A copy, because CreateNick erases from it and the table has to stay whole.
    auto names = tables.botNicknames.Value();
    for (int i = 0; i < count; ++i) {
        int botIndex = DrawBelow(tables.leaguesBots.Value().size());
        auto nick = CreateNick(names);
        int avatar = DrawBelow(Constants::AvailablePlayerIconIndexes);
        // Levels lie within one of the player's, but not below 0: level 5 gives 4 to 6, level 0
        // gives 0 or 1.
        league.BotsInLeague.emplace_back(botIndex, std::move(nick), avatar, Range(std::max(0, playerLevel - 1), playerLevel + 2));
    }
}
}  // namespace

LeagueInstanceUserData CreateParticipant(const UserDataResource& userData)
{
    auto& player = *userData->PlayerUserData;
    return {userData.Id, player.Nick, player.IconIndex, player.Level};
}

LeagueData CreateLeague(const RuleTables& tables, const UserDataResource& userData, Ticks now)
{
    LeagueData league{now, userData->LeagueUserData->CurrentLeagueId.value(), {CreateParticipant(userData)}, {}};
    // The player takes one of the MaxPlayers places.
    FillLeagueWithBots(tables, league, GetLeagueBalancing(tables, league.LeagueId).MaxPlayers - 1, userData->PlayerUserData->Level);
    return league;
}

std::string GetLeagueIdAt(const RuleTables& tables, int index)
{
    auto& leagues = tables.leagues.Value();
    // Needs at least one league in the table, as the clamp has no valid range otherwise.
    return leagues[static_cast<std::size_t>(std::clamp<std::ptrdiff_t>(index, 0, std::ssize(leagues) - 1))].Id;
}

void KeepToTables(const RuleTables& tables, BackendModel::League::LeagueUserData& player)
{
    auto isKnown = [&](const std::string& id) {
        return std::ranges::find(tables.leagues.Value(), id, &LeagueBalancingData::Id) != tables.leagues->end();
    };
    if (!isKnown(player.CurrentLeagueId.value_or(""))) player.CurrentLeagueId = GetLeagueIdAt(tables, player.CurrentLeagueIndex);
    auto& own = player.FakedLeagueData;
    if (own)
        for (auto& bot : own->BotsInLeague)
            if (bot.BotIndex < 0 || bot.BotIndex >= std::ssize(tables.leaguesBots.Value())) bot.BotIndex = 0;
    // An own league that is missing, has no user or has an unknown id cannot be continued.
    // Clearing the instance id makes the player count as having no league, so that a new one gets
    // created.
    bool isWhole = own && !own->UsersInLeague.empty() && isKnown(own->LeagueId);
    if (player.IsInFakedLeague && !isWhole) player.CurrentLeagueInstanceId.reset();
}

}  // namespace Tarnwick::Pellaro::BackendLogic::League
