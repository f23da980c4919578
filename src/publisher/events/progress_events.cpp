/*
 * Turns progress in tournaments, daily quests, the season pass and the ads ladder into analytics
 * reports. The constructor subscribes a handler to each source, and the handlers add the
 * parameters and pass them on to the shared PlayerReports. Only quest completions need state: a
 * list of the quests already known to be completed, filled at construction and extended by each
 * new completion, keeps a repeated event from being reported twice.
 */
#include "publisher/events/progress_events.h"

#include "data/records/inventory/inventory_user_data.h"

namespace Tarnwick::Pellaro::Analytics {

ProgressEvents::ProgressEvents(PlayerReports& reports, const Tournament::TournamentFacade& tournaments,
                               const Tournament::IngameTournamentFacade& cup, const DailyQuests::DailyQuestsFacade& quests,
                               const SeasonPass::SeasonPassFacade& season, const AdsLadder::AdsLadderFacade& ladder)
    : reports_(reports),
      tournaments_(tournaments),
      season_(season)
{
    // Quests completed before this object existed count as reported. Without this copy, the next
    // repeat of their event would be taken for a new completion.
    std::ranges::copy_if(quests.GetCurrentlyAvailableQuests(), std::back_inserter(completedQuests_),
                         [](auto& quest) { return quest->IsCompleted(); });
    cup.OnTournamentStarted().Subscribe({this, &ProgressEvents::TellCup});
    quests.OnQuestCompleted().Subscribe({this, &ProgressEvents::TellCompletedQuest});
    quests.OnQuestClaimed().Subscribe({this, &ProgressEvents::TellCollectedQuest});
    season.OnRewardReached().Subscribe({this, &ProgressEvents::TellReachedReward});
    season.OnRewardClaimed().Subscribe({this, &ProgressEvents::TellCollectedReward});
    ladder.OnRewardClaim().Subscribe({this, &ProgressEvents::TellStepOfLadder});
}

void ProgressEvents::TellCup()
{
    reports_.Tell("tournament_start", {{"tournament_index", tournaments_.GetCurrentTournamentIndex(false)},
                                       {"tournament_count", tournaments_.PlayedTournaments()}});
}

void ProgressEvents::TellCompletedQuest(const DailyQuest& quest)
{
    // The quest is remembered before it is reported, so a later event for the same one ends here.
    if (std::ranges::find(completedQuests_, quest) != completedQuests_.end()) return;
    completedQuests_.push_back(quest);
    TellQuest("daily_quest_complete", *quest);
}

void ProgressEvents::TellQuest(const char* event, const DailyQuests::DailyQuestFacade& quest)
{
    reports_.Tell(event, {{"quest_id", quest.Id()}, {"difficulty", Engine::TextOf(quest.Difficulty())}});
}

void ProgressEvents::TellReachedReward(const int& index)
{
    // The event brings only the index. The points and the season are read at the moment it
    // arrives.
    reports_.Tell("season_pass_step_complete", {{"season_pass_name", SeasonName()},
                                                {"season_pass_id", season_.CurrentSeasonId()},
                                                {"points", reports_.AmountOf(BackendModel::Inventory::InventoryConstants::SeasonPointsId)},
                                                {"step_count", index}});
}

void ProgressEvents::TellCollectedReward(const int& index)
{
    // The pass type tells whether the player is premium at the time of the claim. It does not say
    // which track the reward belongs to.
    reports_.Tell("season_pass_step_collected", {{"season_pass_name", SeasonName()},
                                                 {"season_pass_id", season_.CurrentSeasonId()},
                                                 {"step_count", index},
                                                 {"season_pass_type", std::string(season_.IsPremiumUser() ? "premium" : "free")}});
}

std::string ProgressEvents::SeasonName() const
{
    // Missing season data and an empty name both give "FTUE", so the reports never carry an empty
    // season name.
    auto* season = season_.GetCurrentSeasonData();
    return season && !season->SeasonName.empty() ? season->SeasonName : "FTUE";
}

}  // namespace Tarnwick::Pellaro::Analytics
