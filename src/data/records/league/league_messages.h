// Backend functions of the leagues.
#pragma once
#include "data/records/general/request_parameters.h"
#include "data/records/rewards/all_rewards_data.h"
#include "engine/time/clock.h"

namespace Tarnwick::BackendModel::League {

namespace LeagueConstants {
// These strings are the names under which the functions are called, so a change here has to be
// matched by whatever answers to them.
inline constexpr char RefreshLeagueStatusMethodName[] = "LeaguesRefreshLeagueStatus";
inline constexpr char Debug_SetLeaguPointsMethodName[] = "Debug_SetLeaguePoints";
inline constexpr int ChanceForSuffixInMockNickname = 60;  // percent
inline constexpr int ChanceForBotToBeNamedGuest = 40;     // percent
inline constexpr int AvailablePlayerIconIndexes = 25;     // how many avatars there are for bots
}  // namespace LeagueConstants

struct LeagueEntryData {
    std::string Id;
    int Points = 0;
    std::string Nick;
    int AvatarIndex = 0;
    int Level = 0;
    FIELDS(LeagueEntryData, Id, Points, Nick, AvatarIndex, Level)
};

// CurrentPlace and the order of Entries use the same numbering: place 0 goes with the first entry,
// place 2 with the third. Add 1 before showing a place to the player.
struct LeagueStatusData {
    int CurrentPoints = 0;
    int CurrentPlace = 0;  // 0: first
    std::optional<std::string> CurrentLeaguId;
    // Test for -1 before using this as a duration, since that value marks an endless league and
    // not a time that has run out.
    Engine::Ticks TicksLeft = 0;           // -1: the league has no end
    std::vector<LeagueEntryData> Entries;  // first place first
    FIELDS(LeagueStatusData, CurrentPoints, CurrentPlace, CurrentLeaguId, TicksLeft, Entries)
};

struct LeagueResultData {  // of a league that has ended for the player
    std::optional<std::string> LeaguId;
    int Place = 0;
    int Points = 0;
    bool PromotionToNextLeague = false;
    bool IsFastPromotion = false;
    // Null until a bundle is assigned. Copying the result copies only the pointer, so both copies
    // then share one bundle.
    std::shared_ptr<Rewards::AllRewardsData> ResultAllRewards;
    FIELDS(LeagueResultData, LeaguId, Place, Points, PromotionToNextLeague, IsFastPromotion, ResultAllRewards)
};

struct RefreshLeagueStatusParameters : RequestParameters {
    FIELDS_OF(RequestParameters, RefreshLeagueStatusParameters)
};
struct RefreshLeagueStatusResponse {
    // std::in_place makes both parts present with default values from the start. A response
    // without a status or a result therefore has to reset that part explicitly; leaving it alone
    // sends a default record.
    std::optional<LeagueStatusData> StatusData{std::in_place};
    std::optional<LeagueResultData> ResultData{std::in_place};
    FIELDS(RefreshLeagueStatusResponse, StatusData, ResultData)
};

struct SetLeaguePointsParameters : RequestParameters {
    int Amount = 0;

    explicit SetLeaguePointsParameters(int amount = 0) : Amount(amount) {}
    FIELDS_OF(RequestParameters, SetLeaguePointsParameters, Amount)
};

}  // namespace Tarnwick::BackendModel::League
