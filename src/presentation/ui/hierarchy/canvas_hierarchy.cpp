#include "presentation/ui/hierarchy/canvas_hierarchy.h"

#include "framework/log/log.h"

#include <algorithm>

namespace Halvene::UI {

namespace {
constexpr int idleOrder = -1;
}

CanvasHierarchy::CanvasHierarchy(Engine::Object& root, Engine::Camera* camera, const UIConfigNode& config)
    : Hierarchy(config),
      root_(root),
      camera_(camera)
{
    Add(config.mainCanvas);
    for (auto& canvas : config.alternativeCanvases) Add(canvas);
}

void CanvasHierarchy::Add(const CanvasConfiguration& settings)
{
    auto [place, isNew] = kinds_.try_emplace(settings.name, Kind{settings, {}, {}});
    if (!isNew) return Log::ErrorFormat("There is a duplicate Canvas under '{0}' name in the Config Node.", settings.name);
    auto& kind = place->second;
    for (int i = 0; i < 3; ++i) kind.idle.push_back(Make(kind));
    kind.parking = Take(kind);
    if (&settings == &config_.mainCanvas) isShrankToSafeArea_ = kind.parking.isShrank;
    auto& parking = kind.parking.canvas->GetObject();
    parking.SetName("Canvas - " + settings.name + "(inactive)");
    parking.SetActive(!config_.disableInactiveCanvas);
}

WindowCanvas CanvasHierarchy::Make(const Kind& kind)
{
    auto made = CreateCanvasFromConfig(root_, camera_, kind.settings, config_);
    made.canvas->SetSortingOrder(idleOrder);
    return made;
}

WindowCanvas CanvasHierarchy::Take(Kind& kind)
{
    if (kind.idle.empty()) return Make(kind);
    auto taken = kind.idle.back();
    kind.idle.pop_back();
    return taken;
}

CanvasHierarchy::Kind& CanvasHierarchy::KindOf(const Window& window)
{
    auto& name = window.AlternativeCanvas();
    auto found = kinds_.find(name.empty() ? "main" : name);
    if (found != kinds_.end()) return found->second;
    Log::WarningFormat("The canvas {0} can't be found. Make sure it is defined in config.", name);
    return kinds_.at("main");
}

void CanvasHierarchy::AssignWindow(Window& window) { Place(window, KindOf(window).parking); }

void CanvasHierarchy::ParkWindow(Window& window)
{
    AssignWindow(window);
    Arrange();
}

void CanvasHierarchy::Arrange()
{
    auto before = std::exchange(canvases_, {});
    for (auto* window : VisibleWindows()) {
        auto* kind = &KindOf(*window);
        if (canvases_.empty() || canvases_.back().kind != kind) {
            auto isItsOwn = [&](auto& sorted) { return sorted.kind == kind && sorted.canvas.canvas == window->Canvas(); };
            auto own = std::ranges::find_if(before, isItsOwn);
            canvases_.push_back(own == before.end() ? Sorted{kind, Take(*kind)} : *own);
            if (own != before.end()) before.erase(own);
        }
        Place(*window, canvases_.back().canvas);
    }
    for (auto& [kind, canvas] : before) {
        canvas.canvas->SetSortingOrder(idleOrder);
        kind->idle.push_back(canvas);
    }
    for (int i = 0; auto& sorted : canvases_) sorted.canvas.canvas->SetSortingOrder(i++ * config_.orderInLayerRelativeDistance);
}

}  // namespace Halvene::UI
