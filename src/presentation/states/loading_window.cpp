/*
 * Shows and hides the loading window of the UI service, which is looked up anew for each use.
 */
#include "presentation/states/loading_window.h"

#include "engine/flows/waits.h"
#include "engine/log/guard.h"
#include "framework/core/core.h"
#include "framework/neighbours/ui.h"

namespace Halvene::States {

namespace {
UI::IUIElement* LoadingWindow()
{
    auto* ui = Core::UI();
    return ui ? ui->GetLoadingWindow() : nullptr;
}
}  // namespace

Engine::Task<> ShowLoadingWindow(bool atOnce)
{
    auto* window = LoadingWindow();
    if (!window) co_return;
    // The loop only compares the old pointer with a fresh one, so it ends if the window is removed
    // or replaced.
    auto shown = atOnce ? window->ShowWithoutTransition() : window->Show();
    while (!shown.IsCompleted() && LoadingWindow() == window) co_await Engine::NextFrame{};  // it may be removed meanwhile
}

void HideLoadingWindow()
{
    // Starts the hiding without waiting for its end.
    if (auto* window = LoadingWindow()) Engine::Guarded([&] { window->Hide().Forget(); });
}

}  // namespace Halvene::States
