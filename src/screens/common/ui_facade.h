// The door to the windows. All game code names them by their class:
//
//     ui_.ShowWindow<ShopWindow>();
//     ui_.ShowWindow<LeagueUnlockWindow>({.LeagueId = leagueId});
//     if (co_await ui_.ShowWindowAsync<ConfirmWindow>({.Title = "Are you sure?", .ConfirmText = "Quit", .RejectText = "Stay"})) GiveUp();
//
// A window that no scene contains is created from its template, assets/Windows/CLASS, when it is first needed. It finds the modules of the
// latest scene, and is destroyed with that scene.
#pragma once
#include "engine/actions/at_end.h"
#include "engine/container/kernel.h"
#include "engine/flows/waits.h"
#include "engine/time/clock.h"
#include "framework/log/log.h"
#include "presentation/ui/ui_service.h"
#include "screens/common/window_parameters.h"
#include "toolkit/input/input_screens.h"
#include "toolkit/screens/screens.h"

namespace Tarnwick::Pellaro::UI {

class UiFacade final : public Engine::Kernel, public IScreens, public IInputScreens {
    using Window = Halvene::UI::Window;
    using FocusableWindow = Halvene::UI::FocusableWindow;
    template <class T> using Event = Halvene::Event<T>;

public:
    explicit UiFacade(Engine::Container& module);

    template <class TWindow> TWindow* FindWindow() const;  // null if it does not exist yet
    template <class TWindow> bool HasWindow() const { return FindWindow<TWindow>() != nullptr; }
    template <class TWindow> bool IsWindowVisible() const;

    // Windows open and close one after the other, so it may take a moment until this one is visible. Without a template, these functions
    // log an error and return null. Modules must not call them before their scene is loaded, since that may contain the window.
    template <class TWindow> TWindow* GetWindow();
    template <class TWindow> TWindow* ShowWindow();
    template <class TWindow> TWindow* ShowWindow(const typename TWindow::Parameters& parameters);
    template <class TWindow> TWindow* ShowWindowWithoutTransition();
    template <class TWindow> void HideWindow();

    // Asks the player a question. Questions to the same window wait for each other. If the window closes without an answer, the wait is
    // cancelled; if the wait ends first, the window closes.
    template <class TWindow> auto ShowWindowAsync(typename TWindow::Parameters question)
    {
        return Ask(Engine::Handle<TWindow>(GetWindow<TWindow>()), std::move(question));
    }
    // Waits until the window is neither visible nor queued to show; also ends when the window is destroyed with its scene.
    template <class TWindow> Engine::Task<> WaitUntilClosed(Engine::CancellationToken cancellation = {});
    // Waits until the window exists, without creating it. Returns null after the timeout, in seconds of game time.
    template <class TWindow> Engine::Task<TWindow*> GetWindowAsync(float timeout, Engine::CancellationToken cancellation = {});

    Event<Window&>& WindowWillShow() const { return windows_.WindowWillShow; }
    Event<Window&>& WindowShown() const { return windows_.WindowShown; }
    Event<Window&>& WindowWillHide() const { return windows_.WindowWillHide; }
    Event<Window&>& WindowHidden() const { return windows_.WindowHidden; }
    Event<FocusableWindow&>& WindowFocused() const { return windows_.WindowFocused; }
    FocusableWindow* GetCurrentFocusedWindow() const { return windows_.CurrentFocusedWindow(); }
    void RemoveWindowFromHistory(const Halvene::UI::StandardWindow& window) { windows_.history.Remove(window); }

    void ShowTooltipText(const std::string& text) override;

    // Block all touches until every key has been unlocked as often as it was locked, either with a busy sign or silently. A window that
    // opens meanwhile can be touched. ScreenLock and SilentLock unlock automatically.
    void LockUi(const std::string& key) override;
    void UnlockUi(const std::string& key) override;
    void LockUiSilent(const std::string& key);
    void UnlockUiSilent(const std::string& key);
    const std::vector<std::string>& LockUiKeys() const { return lockUiKeys_; }
    const std::vector<std::string>& LockUiSilentKeys() const { return lockUiSilentKeys_; }

    bool IsPointerOverUIElement() const override;
    bool IsPointerInsideRect(const Engine::RectTransform& rect) const;
    Engine::Camera* Camera() const { return ui_.Camera(); }

    // The key of each shown window that counts as a screen view.
    IReadOnlyObservableEvent<std::string>& WindowAnalyticShown() const { return windowAnalyticShown_; }
    void FireWindowAnalyticShown(const std::string& windowKey) { windowAnalyticShown_.Fire(windowKey); }

private:
    IReadOnlyObservableEvent<>& OnWindowWillShow() const override { return windowWillShow_; }
    void TellTouchInput(Window&) { windowWillShow_.Fire(); }

    template <class Parameters> static void Tell(IWindowWithParameters<Parameters>& window, const Parameters& parameters)
    {
        window.SetParameters(parameters);
    }
    Window* MakeWindow(const std::string& className);
    static bool IsOpen(const Window* window);
    template <class TWindow, class Question>
    static Engine::Task<typename Question::Result> Ask(Engine::Handle<TWindow> window, Question question);

    Halvene::UI::UIService& ui_;
    Halvene::UI::Hierarchy& windows_;
    std::vector<std::string> lockUiKeys_, lockUiSilentKeys_;
    ObservableEvent<> windowWillShow_;
    ObservableEvent<std::string> windowAnalyticShown_;
};

// Prefers a window of exactly this class to derived ones, of which it returns the first that was registered.
template <class TWindow> TWindow* UiFacade::FindWindow() const
{
    TWindow* first = nullptr;
    for (auto* window : windows_.GetWindows()) {
        auto* found = dynamic_cast<TWindow*>(window);
        if (found && typeid(*window) == typeid(TWindow)) return found;
        if (!first) first = found;
    }
    return first;
}

template <class TWindow> bool UiFacade::IsWindowVisible() const
{
    auto* window = FindWindow<TWindow>();
    return window && window->IsVisible();
}

template <class TWindow> TWindow* UiFacade::GetWindow()
{
    auto* known = FindWindow<TWindow>();
    return known ? known : dynamic_cast<TWindow*>(MakeWindow(Engine::FullName<TWindow>()));
}

template <class TWindow> TWindow* UiFacade::ShowWindow()
{
    auto* window = GetWindow<TWindow>();
    if (window) window->Show().Forget();
    return window;
}

template <class TWindow> TWindow* UiFacade::ShowWindow(const typename TWindow::Parameters& parameters)
{
    auto* window = GetWindow<TWindow>();
    if (!window) return nullptr;
    Tell(*window, parameters);
    window->Show().Forget();
    return window;
}

template <class TWindow> TWindow* UiFacade::ShowWindowWithoutTransition()
{
    auto* window = GetWindow<TWindow>();
    if (window) window->ShowWithoutTransition().Forget();
    return window;
}

template <class TWindow> void UiFacade::HideWindow()
{
    if (auto* window = FindWindow<TWindow>()) window->Hide().Forget();
}

template <class TWindow> Engine::Task<> UiFacade::WaitUntilClosed(Engine::CancellationToken cancellation)
{
    while (IsOpen(FindWindow<TWindow>()) && !cancellation.IsCancelled()) co_await Engine::NextFrame{};
}

template <class TWindow> Engine::Task<TWindow*> UiFacade::GetWindowAsync(float timeout, Engine::CancellationToken cancellation)
{
    while (!HasWindow<TWindow>() && timeout >= 0 && !cancellation.IsCancelled()) {
        co_await Engine::NextFrame{};
        timeout -= Engine::Clock::Current().Delta();
    }
    auto* window = FindWindow<TWindow>();
    if (!window && timeout < 0)
        Halvene::Log::ErrorFormat("Trying to get window async, but had timeout. TWindow: {0}", Engine::FullName<TWindow>());
    co_return window;
}

// The caller owns this task: when it stops waiting, the task ends.
template <class TWindow, class Question>
Engine::Task<typename Question::Result> UiFacade::Ask(Engine::Handle<TWindow> window, Question question)
{
    while (IsOpen(window.Get())) co_await Engine::NextFrame{};
    Engine::AtEnd leave([&] {
        if (window && !question.Tcs.IsCompleted()) window->Hide().Forget();
    });
    if (window) {
        Tell(*window, question);
        window->Show().Forget();
    }
    while (IsOpen(window.Get()) && !question.Tcs.IsCompleted()) co_await Engine::NextFrame{};
    question.Tcs.Cancel();
    co_return co_await question.Tcs.Task();
}

}  // namespace Tarnwick::Pellaro::UI
