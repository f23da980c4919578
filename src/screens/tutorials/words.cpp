/*
 * Registers the tutorial classes in the engine's one shared vocabulary, so that scenes and
 * templates can name them. It creates none of them: the function only passes types, drawn from the
 * namespaces Tutorial, UI and Ingame. Its name matches the ScreensTutorials entry in
 * AddScreensWords, so a change to one needs the same change to the other.
 */
#include "engine/templates/vocabulary.h"
#include "screens/tutorials/drills/ingame_tutorial_facade.h"
#include "screens/tutorials/drills/ingame_tutorial_fade_window.h"
#include "screens/tutorials/drills/moving_dummy.h"
#include "screens/tutorials/drills/tutorial_pause_window.h"
#include "screens/tutorials/drills/tutorial_trigger.h"
#include "screens/tutorials/flows/ingame_ui_tutorial_installer.h"
#include "screens/tutorials/flows/menu_tutorials_installer.h"
#include "screens/tutorials/hints/play_match_tutorial_hint_behaviour.h"
#include "screens/tutorials/targets/found_targets.h"
#include "screens/tutorials/tutorial_installer.h"
#include "screens/tutorials/windows/goal_tutorial_window.h"
#include "screens/tutorials/windows/tutorial_explanation_window.h"
#include "screens/tutorials/windows/tutorial_hud_window.h"
#include "screens/tutorials/windows/tutorial_info_window.h"
#include "screens/tutorials/windows/tutorial_window.h"

namespace Tarnwick::Pellaro {

void AddScreensTutorialsWords()
{
    auto& words = Engine::Vocabulary::Known();
    words.Add<Tutorial::TutorialInstaller, Tutorial::MenuTutorialsInstaller, Tutorial::IngameUiTutorialInstaller>();
    // The general target is listed beside the special ones, because a type is registered by itself
    // and not through its relatives. A new kind of target needs its own entry here.
    words.Add<Tutorial::TutorialTarget, Tutorial::CharacterItemTutorialTarget, Tutorial::PerkTutorialTarget, Tutorial::SkillTutorialTarget,
              Tutorial::ShopChestTutorialTarget, Tutorial::QuestTutorialTarget>();
    words.Add<UI::TutorialWindow, UI::TutorialExplanationWindow, UI::TutorialInfoWindow, UI::GoalTutorialWindow>();
    words.Add<Tutorial::PlayMatchTutorialHintBehaviour>();
    // The marker controller has no include of its own name above: its declaration comes with one
    // of the other headers.
    words.Add<UI::TutorialHudWindow, UI::TutorialStepMarkerController>();
    words.Add<Ingame::IngameTutorialInstaller, Ingame::DrillPitch, Ingame::TutorialMovingDummyBehaviour, Ingame::TutorialTrigger>();
    words.Add<UI::IngameTutorialFadeWindow, UI::TutorialPauseWindow>();
}

}  // namespace Tarnwick::Pellaro
