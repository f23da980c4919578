/*
 * Turns requests of drills into windows and returns tasks that end when the window has done its
 * part. Fades end with their animation, explanations and messages when their window has closed.
 * The service keeps no state of its own about what is open.
 */
#include "screens/tutorials/drills/ingame_tutorial_service.h"

#include "screens/tutorials/drills/ingame_tutorial_fade_window.h"
#include "screens/tutorials/windows/tutorial_explanation_window.h"
#include "screens/tutorials/windows/tutorial_info_window.h"

namespace Tarnwick::Pellaro::Ingame {

using Engine::Task;
using namespace UI;

// Ends at once if the pitch is already covered, so a drill that follows another does not fade in a
// second time.
Task<> IngameTutorialService::WindowFadeInAsync() { return ui_.ShowWindow<IngameTutorialFadeWindow>()->FadeIn(); }

Task<> IngameTutorialService::WindowFadeOutAsync() { return ui_.ShowWindow<IngameTutorialFadeWindow>()->FadeOut(); }

Task<> IngameTutorialService::ShowAnimationInfoWindowAsync(const DrillSettings& drill)
{
    // Confirming has no action of its own, because the caller learns of the closing through the
    // returned task.
    ui_.ShowWindow<TutorialExplanationWindow>({.TitleText = drill.GoalDescriptionTitleText,
                                               .DescriptionText = drill.GoalDescriptionText,
                                               .ConfirmButtonText = "Ok",
                                               .Play = drill.VideoClip,
                                               .ConfirmButtonAction = [] {}});
    return ui_.WaitUntilClosed<TutorialExplanationWindow>();
}

Task<> IngameTutorialService::ShowInfoWindowAsync(std::string title, std::string description)
{
    ui_.ShowWindow<TutorialInfoWindow>({title, description});
    return ui_.WaitUntilClosed<TutorialInfoWindow>();
}

Task<> IngameTutorialService::HideInfoWindowAsync()
{
    // Hides the explanation, not the TutorialInfoWindow. Hide is only started here; the wait below
    // covers its end.
    if (auto* window = ui_.FindWindow<TutorialExplanationWindow>()) window->Hide().Forget();
    return ui_.WaitUntilClosed<TutorialExplanationWindow>();
}

}  // namespace Tarnwick::Pellaro::Ingame
