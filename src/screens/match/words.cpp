#include "engine/templates/vocabulary.h"
#include "screens/match/ingame_out_of_view_markers_window.h"
#include "screens/match/interstitials/avatars_shuffle_view.h"
#include "screens/match/interstitials/match_interstitials_window.h"
#include "screens/match/interstitials/match_start_sounds.h"
#include "screens/match/joystick_window.h"
#include "screens/match/match_hero_view.h"
#include "screens/match/match_screens.h"
#include "screens/match/super_shot_window.h"

namespace Tarnwick::Pellaro {

using namespace UI;

void AddScreensMatchWords()
{
    auto& words = Engine::Vocabulary::Known();
    words.Add<MatchScreensInstaller>();
    words.Add<MatchInterstitialsWindow, MatchGoalInterstitialView, MatchCountdownView, AvatarsShuffleView, MatchStartSounds,
              MatchHeroView>();
    words.Add<JoystickWindow, IngameOutOfViewMarkersWindow, SuperShotWindow>();
}

}  // namespace Tarnwick::Pellaro
