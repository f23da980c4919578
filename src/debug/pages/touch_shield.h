#pragma once
#include "engine/canvas/graphics/image.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Keeps touches on the windows of Dear ImGui from the game below. It is on a canvas of its own, whose units are pixels.
class TouchShield : public Engine::Component {
public:
    void OnUpdate() override;

private:
    std::vector<Engine::Handle<Engine::Image>> plates_;  // one for each window
};

}  // namespace Tarnwick::Pellaro::DebugOptions
