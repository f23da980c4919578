/*
 * Keeps each stage at a place of its own far below the world's origin, and puts it back there at
 * every late update.
 */
#include "engine/graphics/stage.h"

#include "engine/objects/object.h"

#include <algorithm>

namespace Engine {

void Stage::OnEnabled()
{
    // Takes the lowest number that no active stage has: with 1 and 3 in use, it is 2, which stands
    // at y = -600.
    number_ = 1;
    while (std::ranges::find(Active(), number_, &Stage::number_) != Active().end()) ++number_;
    Listed::OnEnabled();
    Stand();
}

void Stage::Stand()
{
    constexpr float distance = 300;  // farther than cameras see
    auto& place = GetTransform();
    place.SetWorldScale(Vector3(1));
    place.SetRotation(noRotation);
    place.SetPosition({0, -distance * static_cast<float>(number_), 0});
}

}  // namespace Engine
