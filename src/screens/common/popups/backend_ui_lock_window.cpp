/*
 * Decides when the overlay of the lock can be seen: at once if the parameters ask for it,
 * otherwise by a fade that starts after five seconds.
 */
#include "screens/common/popups/backend_ui_lock_window.h"

namespace Tarnwick::Pellaro::UI {

void BackendUiLockWindow::SetParameters(const BackendUiLockWindowParameters& parameters)
{
    parameters_ = parameters;
    // Covers a lock that is already open: it fades in from its current alpha without the rest of
    // the wait.
    if (!IsHidden() && parameters_.ShowVisible) FadeIn(0);
}

void BackendUiLockWindow::OnWillShow()
{
    _overlay->SetAlpha(parameters_.ShowVisible ? 1 : 0);
    if (!parameters_.ShowVisible) FadeIn(maxInvisibleWaitDuration);
}

void BackendUiLockWindow::OnWillHide()
{
    fade_.Kill();
    // Otherwise a later opening without parameters would inherit ShowVisible.
    parameters_ = {};
}

void BackendUiLockWindow::FadeIn(float delay)
{
    fade_.Kill();
    auto step = [this](float alpha) { _overlay->SetAlpha(alpha); };
    fade_ = Engine::TweenValue(*this, _overlay->Alpha(), 1, 1, step).After(delay).Unscaled();
}

}  // namespace Tarnwick::Pellaro::UI
