/*
 * Lays an invisible image over each visible top-level window of Dear ImGui, once per update.
 * Images are added as more windows appear and switched off, not removed, when there are fewer.
 */
#include "debug/pages/touch_shield.h"

#include "engine/window/screen.h"
#include "framework/core/core.h"
#include "presentation/ui/ui_service.h"

#include <imgui.h>
#include <imgui_internal.h>

namespace Tarnwick::Pellaro::DebugOptions {

namespace {
std::vector<Engine::Rect> FindWindows()
{
    std::vector<Engine::Rect> windows;
    if (auto* gui = ImGui::GetCurrentContext())
        for (auto* window : gui->Windows)
            if (window->WasActive && !window->Hidden && !(window->Flags & ImGuiWindowFlags_ChildWindow)) {
                auto place = window->Rect();
                float height = Engine::Screen::Current().Size().y;
                // ImGui counts y downwards from the top, the canvas upwards from the bottom. On a
                // screen 1000 high, a window from y 100 to 300 starts at 700 and is 200 high.
                windows.push_back({place.Min.x, height - place.Max.y, place.GetWidth(), place.GetHeight()});
            }
    return windows;
}
}  // namespace

void TouchShield::OnUpdate()
{
    auto windows = FindWindows();
    while (plates_.size() < windows.size()) {
        auto& plate = GetObject().AddChild("Plate");
        if (auto* ui = Halvene::Core::GetService<Halvene::UI::UIService>()) plate.SetLayer(ui->Layer());
        // With both anchors in the lower left corner, the offsets below are plain pixels from
        // there.
        Engine::RectTransform::Of(plate).SetAnchors({0, 0}, {0, 0});
        plates_.emplace_back(plate.Add<Engine::Image>()).Get()->SetAlpha(0);
    }
    for (std::size_t i = 0; i < plates_.size(); ++i) {
        bool isNeeded = i < windows.size();
        plates_[i]->GetObject().SetActive(isNeeded);
        if (isNeeded) plates_[i]->GetRect().SetOffsets(windows[i].Min(), windows[i].Min() + windows[i].Size());
    }
}

}  // namespace Tarnwick::Pellaro::DebugOptions
