/*
 * Switches the object of an open main screen off while a full-screen window covers it, and on
 * again once that window starts to hide.
 */
#include "screens/common/main_screen_window.h"

namespace Tarnwick::Pellaro::UI {

void MainScreenWindow::OnCreated()
{
    ui_->WindowShown().Subscribe({this, &MainScreenWindow::Rest});
    ui_->WindowWillHide().Subscribe({this, &MainScreenWindow::Resume});
}

void MainScreenWindow::Rest(Halvene::UI::Window& shown)
{
    if (IsVisible() && dynamic_cast<IFullscreenWindow*>(&shown)) GetObject().SetActive(false);
}

void MainScreenWindow::Resume(Halvene::UI::Window& hiding)
{
    // A screen whose object was not switched off is skipped, so OnResumed runs only after a real
    // reactivation.
    if (!IsVisible() || GetObject().IsActiveSelf() || !dynamic_cast<IFullscreenWindow*>(&hiding)) return;
    GetObject().SetActive(true);
    OnResumed();
}

}  // namespace Tarnwick::Pellaro::UI
