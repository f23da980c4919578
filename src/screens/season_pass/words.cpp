/*
 * Makes the season pass windows and controllers known to the engine's shared vocabulary, in one
 * function that has to run before anything looks them up there.
 */
#include "engine/templates/vocabulary.h"
#include "screens/season_pass/season_pass_new_season_window.h"
#include "screens/season_pass/season_pass_progress_bar_controller.h"
#include "screens/season_pass/season_pass_window.h"

namespace Tarnwick::Pellaro {

using namespace UI;

void AddScreensSeasonPassWords()
{
    auto& words = Engine::Vocabulary::Known();
    words.Add<SeasonPassWindow, SeasonPassRewardController, SeasonPassMainRewardController>();
    words.Add<SeasonPassProgressBarController, SeasonPassNewSeasonWindow>();
}

}  // namespace Tarnwick::Pellaro
