#pragma once
#include "engine/canvas/rect_transform.h"

namespace Tarnwick::Pellaro::UI {

// Puts an object from a pool into the middle of its parent, upright, whatever its last user did with it.
inline void PlaceInMiddle(Engine::Object& object, Engine::Vector2 scale = Engine::Vector2(1))
{
    auto& rect = *object.GetTransform().Rect();
    rect.SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
    rect.SetPivot({0.5f, 0.5f});
    rect.SetAnchoredPosition({0, 0});
    object.GetTransform().SetLocalRotation(Engine::Rotation(1, 0, 0, 0));
    object.GetTransform().SetLocalScale({scale, 1});
}

}  // namespace Tarnwick::Pellaro::UI
