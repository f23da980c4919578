// Several canvases, for windows that want one with other settings: of the visible windows, neighbours that ask for the same share one.
#pragma once
#include "presentation/ui/hierarchy/hierarchy.h"

#include <map>

namespace Halvene::UI {

class CanvasHierarchy final : public Hierarchy {
public:
    CanvasHierarchy(Engine::Object& root, Engine::Camera* camera, const UIConfigNode& config);

protected:
    void AssignWindow(Window& window) override;
    void SortWindow(Window&, int) override { Arrange(); }
    void ParkWindow(Window& window) override;

private:
    // All canvases of one name.
    struct Kind {
        CanvasConfiguration settings;
        std::vector<WindowCanvas> idle;
        WindowCanvas parking;  // for windows that are not visible
    };
    struct Sorted {
        Kind* kind;
        WindowCanvas canvas;
    };

    void Add(const CanvasConfiguration& settings);
    WindowCanvas Make(const Kind& kind);
    WindowCanvas Take(Kind& kind);
    Kind& KindOf(const Window& window);
    void Arrange();

    Engine::Object& root_;
    Engine::Camera* camera_;
    std::map<std::string, Kind> kinds_;
    std::vector<Sorted> canvases_;  // in the order of drawing
};

}  // namespace Halvene::UI
