// Keeps all windows on one canvas, in drawing order.
#pragma once
#include "presentation/ui/hierarchy/hierarchy.h"

namespace Halvene::UI {

class TransformHierarchy final : public Hierarchy {
public:
    TransformHierarchy(Engine::Object& root, Engine::Camera* camera, const UIConfigNode& config);

protected:
    void AssignWindow(Window& window) override { Place(window, canvas_); }
    void SortWindow(Window& window, int index) override;
    void ParkWindow(Window& window) override;

private:
    WindowCanvas canvas_;
};

}  // namespace Halvene::UI
