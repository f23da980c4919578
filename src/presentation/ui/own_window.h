#pragma once
#include "framework/core/core.h"
#include "presentation/ui/ui_service.h"

namespace Halvene::UI {

// Returns a window that belongs to no scene of the game, created from its template on first use. Null without a window system.
template <class Window> Window* FindOwnWindow(const std::string& templatePath)
{
    auto* ui = Core::GetService<UIService>();
    if (!ui) return nullptr;
    if (auto* window = ui->Windows().GetWindow<Window>()) return window;
    return dynamic_cast<Window*>(ui->LoadAndRegisterWindow(templatePath));
}

}  // namespace Halvene::UI
