/*
 * Adds the daily quests installer to the engine's known vocabulary when it is called.
 */
#include "engine/templates/vocabulary.h"
#include "meta/daily_quests/daily_quests_installer.h"

namespace Tarnwick::Pellaro {

void AddMetaDailyQuestsWords() { Engine::Vocabulary::Known().Add<DailyQuests::DailyQuestsInstaller>(); }

}  // namespace Tarnwick::Pellaro
