/*
 * Turns requests of the backend and events of the save system into windows and tooltips, and tells
 * the game when a loading window has been shown. The requests that need a window from the start
 * scene first wait for it to exist.
 */
#include "screens/common/start/system_screens.h"

#include "data/service/i_data_service.h"
#include "framework/core/core.h"
#include "screens/common/popups/backend_error_window.h"
#include "screens/common/popups/backend_ui_lock_window.h"
#include "screens/common/popups/force_update_window.h"

namespace Tarnwick::Pellaro::UI {

namespace {
constexpr float seconds = 5;  // timeout for the start scene to bring its windows
}

void SystemScreens::Initialize()
{
    ui_.WindowShown().Subscribe({this, &SystemScreens::TellOfLoading});
    auto& saves = Halvene::Core::Data()->Events();
    for (auto* saved : {&saves.SavingContainerSucceeded, &saves.SavingPropertySucceeded}) saved->Subscribe({this, &SystemScreens::OnSaved});
    for (auto* failed : {&saves.SavingContainerFailed, &saves.SavingPropertyFailed})
        failed->Subscribe({this, &SystemScreens::OnSaveFailed});
}

void SystemScreens::ShowUiLockWindow() { ui_.ShowWindowWithoutTransition<BackendUiLockWindow>(); }

void SystemScreens::HideUiLockWindow()
{
    // FindWindow, unlike GetWindow, does not create the window just to hide it.
    auto* lock = ui_.FindWindow<BackendUiLockWindow>();
    if (lock && !lock->IsHidden()) lock->HideWithoutTransition().Forget();
}

Engine::Task<> SystemScreens::AskToTryAgain()
{
    // This wait creates nothing and its result is not needed: ShowWindowAsync looks the window up
    // again and, if it is still missing after the timeout, tries its template.
    co_await ui_.GetWindowAsync<BackendErrorWindow>(seconds);
    try {
        // The default parameters leave the alternative button off, so the answer need not be read.
        // A cancelled question also ends this task normally.
        co_await ui_.ShowWindowAsync<BackendErrorWindow>({});
    } catch (const Engine::CancelledError&) {  // something else has closed it
    }
}

Engine::Task<> SystemScreens::DemandUpdate()
{
    co_await ui_.GetWindowAsync<ForceUpdateWindow>(seconds);
    ui_.ShowWindow<ForceUpdateWindow>();
}

void SystemScreens::OnSaveFailed(const std::string&)
{
    // Tells the player once per run of failures: three in a row give one tooltip, and after a
    // successful save the next failure gives another.
    if (!std::exchange(hasSavingFailed_, true)) ui_.ShowTooltipText("Your progress cannot be saved! Is the disk full?");
}

void SystemScreens::TellOfLoading(Halvene::UI::Window& window)
{
    if (dynamic_cast<Halvene::UI::ILoadingWindow*>(&window)) game_->CallLoadingShown();
}

}  // namespace Tarnwick::Pellaro::UI
