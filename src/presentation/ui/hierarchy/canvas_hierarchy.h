// Uses several canvases, for windows that need different settings. Visible windows that are neighbours in the drawing order share a canvas
// if they ask for the same one.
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
    std::vector<Sorted> canvases_;  // in drawing order
};

}  // namespace Halvene::UI
