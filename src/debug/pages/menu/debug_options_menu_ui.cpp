/*
 * Schedules two menu popups with made-up content, through the same task scheduler that holds the
 * other popups. Both methods first collect the facades and windows they need and do nothing if one
 * is missing.
 */
#include "debug/pages/menu/debug_options_menu_ui.h"

#include "screens/menu/main_menu_window.h"
#include "screens/menu/navigation_bar_window.h"
#include "screens/popup_queue/scheduled_tasks.h"
#include "screens/popup_queue/task_scheduler_facade.h"

namespace Tarnwick::Pellaro::DebugOptions {

using namespace TaskScheduler;

void DebugOptions_MenuUi::TestFlyingRewards()
{
    using BackendModel::Rewards::InventoryItemReward;
    auto* popups = Resolve<TaskSchedulerFacade>();
    auto* ui = Resolve<UI::UiFacade>();
    auto* flights = Resolve<UI::FlyingRewardsFacade>();
    auto* menu = ui ? ui->FindWindow<UI::MainMenuWindow>() : nullptr;
    // While such a task is still scheduled, flying_ must not be emptied and refilled, as that task
    // was given it.
    if (!popups || !flights || !menu || popups->IsScheduled<FlyingRewardsScheduledTask>()) return;
    flying_ = {};
    // The first entry names std::pair, which fixes the type for the braced ones after it. Each
    // reward gets its own unique lock.
    for (auto& [itemId, amount] : {std::pair("SoftCurrency", 100), {"HardCurrency", 20}, {"PlayerExp", 100}, {"TrainingBookDef", 5}})
        flying_.AddRewardsData({{std::make_shared<InventoryItemReward>(itemId, amount), Locks::GetUniqueLock("testFlyingRewards")}}, {});
    popups->ScheduleTask<FlyingRewardsScheduledTask>(*ui, *flights, flying_, menu->RewardsOrigin());
}

void DebugOptions_MenuUi::ShowTalentsUnlockWindow()
{
    auto* popups = Resolve<TaskSchedulerFacade>();
    auto* ui = Resolve<UI::UiFacade>();
    auto* tabs = ui ? ui->FindWindow<UI::NavigationBarWindow>() : nullptr;
    auto* tab = tabs ? tabs->GetNavigationButton(UI::MainScreenType::Talents) : nullptr;
    // A tab can only have been found through ui, so checking tab also covers the use of *ui.
    if (popups && tab)
        popups->ScheduleTask<FeatureUnlockScheduledTask>(*ui,
                                                         UI::FeatureUnlockWindowParameters{tab->Icon(), tab->Name(), tab->GetObject()});
}

}  // namespace Tarnwick::Pellaro::DebugOptions
