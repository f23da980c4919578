/*
 * Merges changes of the player's quest record into the shared model. Each changed quest either
 * updates the object already held under its id, or is built from its balancing row and appended.
 * Times arrive by the device's clock and are converted before they are stored. The change event
 * fires once, after the whole batch, so its listeners do not see a half-merged list.
 */
#include "meta/daily_quests/daily_quests_handle_backend_data_system.h"

#include "data/records/daily_quests/daily_quests_helper.h"
#include "data/records/general/game_constants.h"
#include "meta/game/catalogue.h"

namespace Tarnwick::Pellaro::DailyQuests {

void DailyQuestsHandleBackendDataSystem::Take(const Data& changed)
{
    // This marker means that the change says nothing about refills, so the held time stays.
    if (changed.LastUserRefillTicks != BackendModel::GameConstants::NotChangedTicks)
        model_.LastUserRefillTicks = time_.FromDeviceClock(changed.LastUserRefillTicks);
    for (auto& quest : changed.Quests) Engine::Guarded([&] { Take(quest); });
    model_.OnQuestsChanged.Fire();
}

void DailyQuestsHandleBackendDataSystem::Take(const Quest& quest)
{
    auto& held = model_.AllQuests;
    auto unlockTicks = time_.FromDeviceClock(quest.QuestUnlockTicks);
    auto known = std::ranges::find(held, quest.QuestId, &DailyQuestFacade::Id);
    if (known != held.end()) {
        (*known)->Update(quest.QuestProgress, unlockTicks);
        if ((*known)->IsCompleted()) model_.OnQuestCompleted.Fire(*known);
    } else if (auto created = CreateNewQuest(quest.QuestId)) {
        // A quest first met here fires no completed event, even if its progress is already full.
        created->Update(quest.QuestProgress, unlockTicks);
        held.push_back(std::move(created));
    }
}

std::shared_ptr<DailyQuestFacade> DailyQuestsHandleBackendDataSystem::CreateNewQuest(int id) const
{
    if (auto* row = BackendModel::DailyQuests::DailyQuestHelper::GetQuestBalancing(id, quests_.Data()))
        return std::make_shared<DailyQuestFacade>(*row,
                                                  EntryOf(settings_.QuestsCatalog, &DailyQuestData::QuestType, row->Type).DisplayName);
    Halvene::Log::ErrorFormat("There is no data for quest with id in balancing: {0}", id);
    return nullptr;
}

}  // namespace Tarnwick::Pellaro::DailyQuests
