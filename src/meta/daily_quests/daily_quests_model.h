#pragma once
#include "meta/daily_quests/daily_quest_facade.h"
#include "toolkit/observable/observable_event.h"

namespace Tarnwick::Pellaro::DailyQuests {

// What quests of a type ask of the player. "{0}" stands for the quest's parameter.
struct DailyQuestData {
    DailyQuestType QuestType{};
    std::string DisplayName;
    FIELDS(DailyQuestData, QuestType, DisplayName)
};

struct DailyQuestsSettings {
    std::vector<DailyQuestData> QuestsCatalog;
    FIELDS(DailyQuestsSettings, QuestsCatalog)
};

struct DailyQuestsModel {
    std::vector<std::shared_ptr<DailyQuestFacade>> AllQuests;  // oldest first
    Engine::Ticks LastUserRefillTicks = 0;

    ObservableEvent<DailyQuest> OnQuestClaimed;
    ObservableEvent<DailyQuest> OnQuestCompleted;
    ObservableEvent<> OnQuestsChanged;
};

}  // namespace Tarnwick::Pellaro::DailyQuests
