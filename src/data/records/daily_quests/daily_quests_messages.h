// Backend functions of the daily quests.
#pragma once
#include "data/records/general/request_parameters.h"
#include "data/records/rewards/all_rewards_data.h"

namespace Tarnwick::BackendModel::DailyQuests {

namespace DailyQuestsConstants {
// Identifies the function in a call, so the caller and the backend must use the same text.
inline constexpr char DailyQuestClaimMethodName[] = "DailyQuestClaim";
inline constexpr char DailyQuestRefillMethodName[] = "DailyQuestRefill";
}  // namespace DailyQuestsConstants

struct DailyQuestClaimParameters : RequestParameters {
    int QuestId = 0;

    // The default argument also makes this the default constructor, so an object can be created
    // first and its fields filled later.
    explicit DailyQuestClaimParameters(int questId = 0) : QuestId(questId) {}
    FIELDS_OF(RequestParameters, DailyQuestClaimParameters, QuestId)
};
struct DailyQuestClaimResponse {
    // Null until a result is set.
    std::shared_ptr<Rewards::AllRewardsData> RewardsData;
    FIELDS(DailyQuestClaimResponse, RewardsData)
};

struct DailyQuestRefillParameters : RequestParameters {
    bool AdWatched = false;

    explicit DailyQuestRefillParameters(bool adWatched = false) : AdWatched(adWatched) {}
    FIELDS_OF(RequestParameters, DailyQuestRefillParameters, AdWatched)
};
struct DailyQuestRefillResponse {
    // There is no data to return, but the empty list still gives the type a description.
    FIELDS(DailyQuestRefillResponse)
};

}  // namespace Tarnwick::BackendModel::DailyQuests
