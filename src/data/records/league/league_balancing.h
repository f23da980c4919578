// The balancing tables of the leagues and their bots.
#pragma once
#include "data/records/general/balancing_data.h"
#include "data/records/rewards/reward_data.h"

namespace Tarnwick::BackendModel::League {

// One tier of the rewards in LeagueBalancingData::TimeFinishRewards.
struct LeagueTiersResultData {
    int PlayersRange = 0;
    std::vector<Rewards::RewardData> Rewards;
    FIELDS(LeagueTiersResultData, PlayersRange, Rewards)
};

struct LeagueBalancingData : BalancingData {
    std::string Id;
    std::string Name;
    int MaxPlayers = 0;
    int DurationHours = 0;
    // From 0 to 1: with 48 hours and 0.75, the share is 36 hours.
    float OpenToJoinNormalizedDuration = 0;  // share of the duration
    int PointsForPromotion = 0;
    // From 0 to 1 as well: 0.2 of 50 players are 10.
    float PromotedPlayersCountNormalized = 0;  // share of the players
    int BotsMaxPoints = 0;
    // One list without tiers, whereas the rewards below are split by LeagueTiersResultData.
    std::vector<Rewards::RewardData> FastPromotionRewards;
    std::vector<LeagueTiersResultData> TimeFinishRewards;
    FIELDS(LeagueBalancingData, Id, Name, MaxPlayers, DurationHours, OpenToJoinNormalizedDuration, PointsForPromotion,
           PromotedPlayersCountNormalized, BotsMaxPoints, FastPromotionRewards, TimeFinishRewards)
};

// A row has no id, so it can be told from others only by its position or content.
struct LeagueBotsBalancingData : BalancingData {
    // The length is not fixed, so code that reads it must go by the size and allow for an empty
    // list.
    std::vector<float> Progression;
    FIELDS(LeagueBotsBalancingData, Progression)
};

}  // namespace Tarnwick::BackendModel::League
