/*
 * Adds the installers, buttons, views and windows of the common screens to the engine's known
 * vocabulary. Types are passed as template arguments, so registering one takes its name in a call
 * below and a header above that declares it. IndicatorController is abstract and not among them.
 */
#include "engine/templates/vocabulary.h"
#include "screens/common/buttons/observable_toggle_button.h"
#include "screens/common/buttons/price_button_controller.h"
#include "screens/common/popups/backend_error_window.h"
#include "screens/common/popups/backend_ui_lock_window.h"
#include "screens/common/popups/confirm_window.h"
#include "screens/common/popups/force_update_window.h"
#include "screens/common/popups/silent_lock_window.h"
#include "screens/common/popups/tooltip_simple_behaviour_controller.h"
#include "screens/common/popups/tooltips_window.h"
#include "screens/common/popups/wait_for_connection_window.h"
#include "screens/common/start/splash_screen_window.h"
#include "screens/common/start/system_screens.h"
#include "screens/common/ui_installer.h"
#include "screens/common/ui_window_analytics.h"
#include "screens/common/views/counting_number.h"
#include "screens/common/views/hint_view.h"
#include "screens/common/views/indicator_view.h"
#include "screens/common/views/play_view.h"
#include "screens/common/views/tabs.h"
#include "screens/common/views/timer_view.h"
#include "screens/common/views/ui_objects_to_disable_on_enable.h"

namespace Tarnwick::Pellaro {

using namespace UI;

// Has to run before anything relies on the vocabulary to know these types. It creates none of the
// components itself.
void AddScreensCommonWords()
{
    // Held by reference, so the additions reach the shared vocabulary and not a copy.
    auto& words = Engine::Vocabulary::Known();
    words.Add<UiInstaller, SystemScreensInstaller, UiWindowAnalytics>();
    words.Add<PriceButtonController, ObservableToggleButtonController>();
    words.Add<TimerView, CountingNumber, PlayView, IndicatorView, TabLayoutPresenter, TabButtonPresenter, UiObjectsToDisableOnEnable>();
    words.Add<ConfirmWindow, TooltipsWindow, SilentLockWindow, TooltipSimpleBehaviourController, HintView>();
    words.Add<BackendUiLockWindow, BackendErrorWindow, WaitForConnectionWindow, SplashScreenWindow, ForceUpdateWindow>();
}

}  // namespace Tarnwick::Pellaro
