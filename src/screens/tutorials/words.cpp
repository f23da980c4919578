#include "engine/templates/vocabulary.h"
#include "screens/tutorials/tutorial_installer.h"
#include "screens/tutorials/windows/tutorial_explanation_window.h"
#include "screens/tutorials/windows/tutorial_hud_window.h"
#include "screens/tutorials/windows/tutorial_info_window.h"
#include "screens/tutorials/windows/tutorial_window.h"

namespace Tarnwick::Pellaro {

void AddScreensTutorialsWords()
{
    auto& words = Engine::Vocabulary::Known();
    words.Add<Tutorial::TutorialInstaller>();
    words.Add<UI::TutorialWindow, UI::TutorialExplanationWindow, UI::TutorialInfoWindow>();
    words.Add<UI::TutorialHudWindow, UI::TutorialStepMarkerController>();
}

}  // namespace Tarnwick::Pellaro
