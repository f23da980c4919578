// Windows that show and hide at once, unless they are stuck.
#pragma once
#include "engine/flows/completion.h"
#include "framework/neighbours/ui.h"

#include <utility>

namespace Halvene {

struct FakeWindow : UI::IUIElement {
    // The result tells whether anything changed: exchange hands back the old value, so showing a
    // hidden window gives true and showing it again gives false. A stuck window keeps its
    // visibility and returns the task of a completion that nobody completes, so whoever awaits it
    // goes on waiting.
    Engine::Task<bool> Set(bool now)
    {
        if (isStuck) return Engine::Completion<bool>().Task();
        return Engine::CompletedTask(std::exchange(isVisible, now) != now);
    }
    Engine::Task<bool> Show() override { return Set(true); }
    Engine::Task<bool> Hide() override { return Set(false); }
    Engine::Task<bool> ShowWithoutTransition() override { return Set(true); }
    Engine::Task<bool> HideWithoutTransition() override { return Set(false); }
    bool IsVisible() const override { return isVisible; }
    bool IsHidden() const override { return !isVisible; }
    // A change is over within the call, so there is no moment in between to report, not even for a
    // stuck window.
    bool IsShowing() const override { return false; }
    bool IsHiding() const override { return false; }
    bool IsRegisteredInShowQueue() const override { return false; }
    bool IsRegisteredInHideQueue() const override { return false; }
    bool isVisible = false;
    bool isStuck = false;  // its transitions never end
};
struct FakeUI : CoreService, UI::IUIService {
    using RequiredServices = ServiceTypes<>;
    void OnInitialize() override {}
    UI::IUIElement* GetWindow(const std::string&) override { return nullptr; }
    UI::IUIElement* GetActivityWindow() override { return &activityWindow; }
    // Clearing the flag lets a test play a game without a loading window; callers then get null.
    UI::IUIElement* GetLoadingWindow() override { return hasLoadingWindow ? &loadingWindow : nullptr; }
    UI::IUIElement* GetCurrentFocusedWindow() override { return nullptr; }
    // Counts the calls and hides nothing, so a test can check how often it was asked.
    void HideCurrentFocusedWindow() override { ++focusedWindowsHidden; }
    void CleanUpCanvases() override {}
    FakeWindow activityWindow, loadingWindow;
    bool hasLoadingWindow = true;
    int focusedWindowsHidden = 0;
};

}  // namespace Halvene
