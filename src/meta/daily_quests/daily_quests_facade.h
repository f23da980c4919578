#pragma once
#include "meta/daily_quests/daily_quests_model.h"
#include "meta/economy/rewards/rewards_facade.h"
#include "meta/game/rewarded_videos.h"
#include "meta/game/time/time_facade.h"
#include "meta/game/tutorials.h"
#include "meta/tournament/tournament_facade.h"

namespace Tarnwick::Pellaro::DailyQuests {

struct DailyQuestsBalancingProvider : BalancingProviderBase<DailyQuestBalancingData> {
    static constexpr std::string_view Key = "DailyQuestsBalancing";
    void Check(TableCheck& check) const;
};
struct DailyQuestsSettingsProvider : SettingsProviderBase<BackendModel::DailyQuests::DailyQuestsSettingsData> {
    static constexpr std::string_view Key = "DailyQuestsSettigns";
};

// The player's quests. A few new ones come at fixed hours of the day, or at once if the player refills them.
class DailyQuestsFacade : public Engine::Kernel {
public:
    DailyQuestsFacade(Engine::Container& module, DailyQuestsModel& model, Backend::BackendFacade& backend, const TimeFacade& time,
                      const BalancingFacade& balancing, const Inventory::InventoryFacade& inventory, Rewards::RewardsFacade& rewards,
                      const Tournament::TournamentFacade& tournaments, Tutorial::ITutorials& tutorials, Ads::IRewardedVideos& videos);
    ~DailyQuestsFacade() override { EndTasks(); }

    bool AreQuestsUnlocked() const;
    int MaxQuestsAmount() const { return settings_->QuestsMaxAmount; }
    std::vector<DailyQuest> GetCurrentlyAvailableQuests() const;  // completed ones last
    bool HasQuestToClaim() const;
    // Returns the quest's rewards, whose amounts are held back until they are shown. Empty if it failed.
    Engine::Task<std::optional<std::vector<Rewards::RewardResult>>> ClaimQuestAsync(DailyQuest quest);

    int NewQuestsAmount() const { return settings_->NewQuestsAmount; }  // per refill
    Engine::Ticks GetLeftTicksToNextRefill() const;                     // until the automatic one
    Inventory::Price GetRefillPrice() const;                            // lower for the first refill of a day
    bool IsHcRefillAvailable() const;                                   // there is room for more, and the player can pay
    bool IsAdRefillAvailable() const;                                   // if there was no refill today
    bool IsAdRefillInteractable() const { return HasRoom() && IsAdRefillAvailable(); }
    Engine::Task<bool> TryRefillQuestsAsync(bool forVideo);  // otherwise for the price

    IReadOnlyObservableEvent<DailyQuest>& OnQuestClaimed() const { return model_.OnQuestClaimed; }
    IReadOnlyObservableEvent<DailyQuest>& OnQuestCompleted() const { return model_.OnQuestCompleted; }  // fired again on any later progress
    IReadOnlyObservableEvent<>& OnQuestChanged() const { return model_.OnQuestsChanged; }

private:
    bool HasRoom() const;

    DailyQuestsModel& model_;
    Backend::BackendFacade& backend_;
    const TimeFacade& time_;
    const DailyQuestsSettingsProvider settings_;
    const Inventory::InventoryFacade& inventory_;
    Rewards::RewardsFacade& rewards_;
    const Tournament::TournamentFacade& tournaments_;
    Tutorial::ITutorials& tutorials_;
    Ads::IRewardedVideos& videos_;
    bool isCalling_ = false;  // one claim or refill at a time
};

}  // namespace Tarnwick::Pellaro::DailyQuests
