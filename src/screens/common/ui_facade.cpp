/*
 * Creates windows that are not registered yet, and blocks the interface for as long as locks are
 * held. GetWindow falls back to MakeWindow when it finds no window of the class. Both kinds of
 * lock keep a list of keys, show their window on every lock and hide it only when the list is
 * empty.
 */
#include "screens/common/ui_facade.h"

#include "engine/canvas/canvases.h"
#include "engine/scenes/scenes.h"
#include "engine/templates/templates.h"
#include "engine/window/input.h"
#include "screens/common/popups/silent_lock_window.h"
#include "screens/common/popups/tooltips_window.h"

#include <algorithm>

namespace Tarnwick::Pellaro::UI {

using Halvene::Core;
using Halvene::UI::UIService;

namespace {
UIService& RunningService()
{
    // Throws because the facade holds references to the service, which therefore has to run before
    // the facade is constructed.
    if (auto* service = Core::GetService<UIService>()) return *service;
    throw std::runtime_error("the screens need the window system");
}

void GiveBack(std::vector<std::string>& keys, const std::string& key)
{
    // Erases a single entry, so a key that was locked twice is still held after one unlock. An
    // unknown key changes nothing.
    auto held = std::ranges::find(keys, key);
    if (held != keys.end()) keys.erase(held);
}
}  // namespace

// windows_ is taken from ui_, so ui_ must stay declared before it.
UiFacade::UiFacade(Engine::Container& module) : Kernel(module), ui_(RunningService()), windows_(ui_.Windows())
{
    windows_.WindowWillShow.Subscribe({this, &UiFacade::TellTouchInput});
}

UiFacade::Window* UiFacade::MakeWindow(const std::string& className)
{
    // Keeps what follows the last dot: "A.B.ShopWindow" becomes "ShopWindow". Without a dot, rfind
    // returns npos, adding 1 wraps to 0, and the whole name remains.
    auto name = className.substr(className.rfind('.') + 1);
    ui_.LookForNewWindows();  // its scene may just have been loaded
    if (auto* brought = windows_.GetWindow(name)) return brought;
    auto path = "Windows/" + name;
    if (!Engine::Templates::Current().Find(path)) {
        Halvene::Log::ErrorFormat("Couldn't find window in resources path: {0}", path);
        return nullptr;
    }
    auto scenes = Engine::Scenes::Current().Loaded();
    return ui_.LoadAndRegisterWindow(path, "", scenes.empty() ? nullptr : scenes.back());
}

// A hidden window that is queued to show counts as open; otherwise WaitUntilClosed could end
// before the window had even appeared. Null counts as closed.
bool UiFacade::IsOpen(const Window* window) { return window && (!window->IsHidden() || window->IsRegisteredInShowQueue()); }

void UiFacade::ShowTooltipText(const std::string& text) { ShowWindow<TooltipsWindow>({.InfoText = text}); }

void UiFacade::LockUi(const std::string& key)
{
    lockUiKeys_.push_back(key);
    if (auto* activity = ui_.GetActivityWindow()) activity->Show().Forget();
}

void UiFacade::UnlockUi(const std::string& key)
{
    GiveBack(lockUiKeys_, key);
    auto* activity = ui_.GetActivityWindow();
    // The busy sign stays while another key is held.
    if (activity && lockUiKeys_.empty()) activity->Hide().Forget();
}

void UiFacade::LockUiSilent(const std::string& key)
{
    lockUiSilentKeys_.push_back(key);
    ShowWindowWithoutTransition<SilentLockWindow>();
}

void UiFacade::UnlockUiSilent(const std::string& key)
{
    GiveBack(lockUiSilentKeys_, key);
    // Looks the window up without creating it, since unlocking needs none if it does not exist.
    auto* lock = FindWindow<SilentLockWindow>();
    if (lock && lockUiSilentKeys_.empty()) lock->HideWithoutTransition().Forget();
}

bool UiFacade::IsPointerOverUIElement() const
{
    return Engine::Canvases::Current().IsOver(Engine::Input::Current().Primary().position, ui_.Layer());
}

bool UiFacade::IsPointerInsideRect(const Engine::RectTransform& rect) const
{
    return rect.Contains(Engine::Input::Current().Primary().position);
}

}  // namespace Tarnwick::Pellaro::UI
