#pragma once
#include "framework/core/core.h"
#include "presentation/ui/ui_service.h"

namespace Halvene::UI {

// A window that belongs to no scene of the game, made from its template when it is first needed. None where nothing is shown.
template <class Window> Window* FindOwnWindow(const std::string& templatePath)
{
    auto* ui = Core::GetService<UIService>();
    if (!ui) return nullptr;
    if (auto* window = ui->Windows().GetWindow<Window>()) return window;
    return dynamic_cast<Window*>(ui->LoadAndRegisterWindow(templatePath));
}

}  // namespace Halvene::UI
