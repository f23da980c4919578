/*
 * Registers the window, quest rows and smaller views of the daily quests screen in the engine's
 * shared vocabulary.
 */
#include "engine/templates/vocabulary.h"
#include "screens/daily_quests/daily_quests_window.h"

namespace Tarnwick::Pellaro {

using namespace UI;

void AddScreensDailyQuestsWords()
{
    Engine::Vocabulary::Known().Add<DailyQuestsWindow, DailyQuestController, DailyQuestRewardView, EmptyQuestView>();
}

}  // namespace Tarnwick::Pellaro
