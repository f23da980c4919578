/*
 * Starts a separate task for each part of the menu that is still to be announced. The task waits
 * for the tab to be unlocked, queues a popup and marks the lesson completed when the popup is
 * gone. Menu lessons wait for that mark before they begin.
 */
#include "screens/tutorials/flows/feature_unlock_tutorials.h"

#include "screens/menu/navigation_bar_window.h"
#include "screens/popup_queue/scheduled_tasks.h"
#include "toolkit/waits/task_waits.h"

namespace Tarnwick::Pellaro::Tutorial {

using UI::MainScreenType;
using UI::NavigationBarWindow;

void FeatureUnlockTutorials::Initialize()
{
    if (tutorials_.IsTutorialDisabled()) return;
    constexpr Feature features[] = {{TutorialId::TeamUnlock, MainScreenType::Team, 11},
                                    {TutorialId::TalentsUnlock, MainScreenType::Talents, 19},
                                    {TutorialId::ShopUnlock, MainScreenType::Shop, 25},
                                    {TutorialId::QuestsUnlock, MainScreenType::Quests, 30}};
    for (auto& feature : features)
        if (!tutorials_.IsTutorialCompleted(feature.lesson)) Announce(feature).Forget();
}

// Takes the feature by value, since the task goes on after the table in Initialize() is gone.
Engine::Task<> FeatureUnlockTutorials::Announce(Feature feature)
{
    co_await WaitUntil([this, feature] { return IsOpen(feature.screen); }, {});
    if (tutorials_.IsTutorialCompleted(feature.lesson)) co_return;  // lessons have been switched off, which unlocks everything
    auto& tab = *ui_.FindWindow<NavigationBarWindow>()->GetNavigationButton(feature.screen);
    auto popup = std::make_shared<TaskScheduler::FeatureUnlockScheduledTask>(
        ui_, UI::FeatureUnlockWindowParameters{tab.Icon(), tab.Name(), tab.GetObject()});
    popups_.ScheduleTask(popup);
    tutorials_.FireTutorialStepCompleted({feature.step});
    auto isShown = [this, &popup] { return popups_.CurrentTask().Value() == popup.get(); };
    // The popup may have to queue behind others. Without this first wait, the second would end at
    // once and the lesson would count as completed before the popup was seen.
    co_await WaitUntil(isShown, {});
    co_await WaitWhile(isShown, {});
    // Comes last, so that an announcement cut short is made again next time.
    tutorials_.MarkTutorialCompleted(feature.lesson);
}

bool FeatureUnlockTutorials::IsOpen(MainScreenType screen) const
{
    auto* tabs = ui_.FindWindow<NavigationBarWindow>();
    return tabs && tabs->IsEnabled() && !tabs->IsLocked(screen);
}

}  // namespace Tarnwick::Pellaro::Tutorial
