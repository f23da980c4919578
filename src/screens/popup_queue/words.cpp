/*
 * Adds the installers and windows of the popup queue to the engine's vocabulary of known types.
 * Nothing here runs by itself: AddScreensPopupQueueWords has to be called before these types can
 * be found there.
 */
#include "engine/templates/vocabulary.h"
#include "screens/popup_queue/feature_unlock_window.h"
#include "screens/popup_queue/level_up_window.h"
#include "screens/popup_queue/prompt_support_chest_window.h"
#include "screens/popup_queue/rate_us/rate_us_installer.h"
#include "screens/popup_queue/rate_us/rate_us_window.h"
#include "screens/popup_queue/task_scheduler_installer.h"

namespace Tarnwick::Pellaro {

void AddScreensPopupQueueWords()
{
    Engine::Vocabulary::Known()
        .Add<TaskScheduler::TaskSchedulerInstaller, UI::FeatureUnlockWindow, UI::LevelUpWindow, RateUs::RateUsInstaller, UI::RateUsWindow,
             UI::PromptSupportChestWindow>();
}

}  // namespace Tarnwick::Pellaro
