// All windows stand on one canvas, in the order in which they are drawn.
#pragma once
#include "presentation/ui/hierarchy/hierarchy.h"

namespace Halvene::UI {

class TransformHierarchy final : public Hierarchy {
public:
    TransformHierarchy(Engine::Canvas& canvas, Engine::Object& root) : canvas_(canvas), root_(root) {}

protected:
    void AssignWindow(Window& window) override;
    void SortWindow(Window& window, int index) override;
    void ParkWindow(Window& window) override;

private:
    Engine::Canvas& canvas_;
    Engine::Object& root_;
};

}  // namespace Halvene::UI
