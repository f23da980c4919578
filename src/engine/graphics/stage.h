// A piece of the world that belongs to a window: figures that act, and the camera whose Portrait shows them. Wherever its object hangs on
// the canvas, it stands in its real size, out of sight of the pitch and of other stages.
//
//     - { object: World, rect: fill, Portrait: { camera: ../Stage/Camera } }
//     - { object: Stage, layer: 0, Stage: {}, children: [{ object: Camera, … }, { template: Figures/Figure }] }
#pragma once
#include "engine/graphics/listed.h"

namespace Engine {

class Stage final : public Listed<Stage> {
public:
    void OnEnabled() override;
    void OnLateUpdate() override { Stand(); }  // the canvas may have another scale, or its parent have moved
    FIELDS(Stage)

private:
    void Stand();

    int number_ = 0;  // of its place, from 1
};

}  // namespace Engine
