// Show or hide a window and let a routine wait until that is done: co_await WaitForWindowShow("shop"). If there is no such window, or it is
// removed meanwhile, the routine continues.
#pragma once
#include "engine/objects/handle.h"
#include "engine/routines/waits.h"
#include "framework/core/core.h"
#include "framework/neighbours/ui.h"

namespace Halvene {

inline UI::IUIElement* FindWindow(const std::string& key)
{
    auto* ui = Core::UI();
    return ui ? ui->GetWindow(key) : nullptr;
}

class WaitForWindowShow final : public Engine::IWaitable {
public:
    explicit WaitForWindowShow(const std::string& key) : WaitForWindowShow(FindWindow(key)) {}
    explicit WaitForWindowShow(UI::IUIElement* window) : window_(window)
    {
        if (window_) window_->Show().Forget();
    }
    bool IsWaiting() override { return window_ && !window_->IsVisible() && (window_->IsShowing() || window_->IsRegisteredInShowQueue()); }

private:
    Engine::Handle<UI::IUIElement> window_;
};

class WaitForWindowHide final : public Engine::IWaitable {
public:
    explicit WaitForWindowHide(const std::string& key) : WaitForWindowHide(FindWindow(key)) {}
    explicit WaitForWindowHide(UI::IUIElement* window) : window_(window)
    {
        if (window_) window_->Hide().Forget();
    }
    bool IsWaiting() override { return window_ && !window_->IsHidden() && (window_->IsHiding() || window_->IsRegisteredInHideQueue()); }

private:
    Engine::Handle<UI::IUIElement> window_;
};

}  // namespace Halvene
