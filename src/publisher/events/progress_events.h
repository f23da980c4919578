/*
 * Declares the listener that reports progress in cups, quests, the season pass and the ads ladder.
 * Its handlers are private and are reached through the subscriptions that the constructor makes.
 * The cup, quests and ladder facades are needed only there; the reports, tournaments and season
 * are kept as references because handlers use them later, so those objects must outlive this one.
 */
#pragma once
#include "meta/ads_ladder/ads_ladder_facade.h"
#include "meta/season_pass/season_pass_facade.h"
#include "meta/tournament/ingame_tournament_facade.h"
#include "publisher/events/player_reports.h"

namespace Tarnwick::Pellaro::Analytics {

// Reports the cups that the player starts, and the quests and rewards that they reach and collect.
class ProgressEvents final : public Engine::TaskOwner {
public:
    ProgressEvents(PlayerReports& reports, const Tournament::TournamentFacade& tournaments, const Tournament::IngameTournamentFacade& cup,
                   const DailyQuests::DailyQuestsFacade& quests, const SeasonPass::SeasonPassFacade& season,
                   const AdsLadder::AdsLadderFacade& ladder);

private:
    using DailyQuest = DailyQuests::DailyQuest;
    void TellCup();
    void TellCompletedQuest(const DailyQuest& quest);
    // Unlike a completion, a collection is reported each time its event comes, without a look at
    // completedQuests_.
    void TellCollectedQuest(const DailyQuest& quest) { TellQuest("daily_quest_collected", *quest); }
    void TellQuest(const char* event, const DailyQuests::DailyQuestFacade& quest);
    void TellReachedReward(const int& index);
    void TellCollectedReward(const int& index);
    std::string SeasonName() const;
    void TellStepOfLadder(const int& index) { reports_.Tell("ads_ladder_claim", {{"step_index", index}}); }

    PlayerReports& reports_;
    const Tournament::TournamentFacade& tournaments_;
    const SeasonPass::SeasonPassFacade& season_;
    std::vector<DailyQuest> completedQuests_;  // these raise their event again after each match
};

}  // namespace Tarnwick::Pellaro::Analytics
