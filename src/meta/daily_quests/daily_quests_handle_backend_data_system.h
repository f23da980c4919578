#pragma once
#include "meta/daily_quests/daily_quests_facade.h"
#include "meta/game/backend_record.h"

namespace Tarnwick::Pellaro::DailyQuests {

// Keeps the player's quests and their progress in step with the player's state.
class DailyQuestsHandleBackendDataSystem : public BackendRecordSystem<&Backend::UserData::DailyQuestsUserData> {
public:
    DailyQuestsHandleBackendDataSystem(Backend::BackendFacade& backend, DailyQuestsModel& model, const DailyQuestsSettings& settings,
                                       const BalancingFacade& balancing, const TimeFacade& time)
        : BackendRecordSystem(backend),
          model_(model),
          settings_(settings),
          quests_(balancing.GetBalancing<DailyQuestsBalancingProvider>()),
          time_(time)
    {
    }

private:
    using Quest = BackendModel::DailyQuests::DailyQuestUserData;

    void Take(const Data& changed) override;
    void Take(const Quest& quest);
    std::shared_ptr<DailyQuestFacade> CreateNewQuest(int id) const;  // null if it is not in the tables

    DailyQuestsModel& model_;
    const DailyQuestsSettings& settings_;
    const DailyQuestsBalancingProvider quests_;
    const TimeFacade& time_;
};

}  // namespace Tarnwick::Pellaro::DailyQuests
