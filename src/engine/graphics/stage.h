// A piece of the world that belongs to a window: its moving figures, and the camera whose picture a Portrait shows. Wherever its object is
// on the canvas, the stage keeps its real size, and neither the pitch's camera nor other stages see it.
//
//     - { object: World, rect: fill, Portrait: { camera: ../Stage/Camera } }
//     - { object: Stage, layer: 0, Stage: {}, children: [{ object: Camera, … }, { template: Figures/Figure }] }
#pragma once
#include "engine/graphics/listed.h"

namespace Engine {

class Stage final : public Listed<Stage> {
public:
    void OnEnabled() override;
    void OnLateUpdate() override { Stand(); }  // the canvas may have been scaled, or its parent moved
    FIELDS(Stage)

private:
    void Stand();

    int number_ = 0;  // of its place, starting at 1
};

}  // namespace Engine
