#include "presentation/ui/commands.h"

#include "framework/core/core.h"
#include "framework/neighbours/ui.h"

namespace Halvene::UI {

namespace {
IUIElement* Find(const std::string& key)
{
    auto* ui = Core::UI();
    return ui ? ui->GetWindow(key) : nullptr;
}
}  // namespace

void UICommands::ShowWindow(const std::string& key)
{
    if (auto* window = Find(key)) window->Show().Forget();
}

void UICommands::HideWindow(const std::string& key)
{
    if (auto* window = Find(key)) window->Hide().Forget();
}

}  // namespace Halvene::UI
