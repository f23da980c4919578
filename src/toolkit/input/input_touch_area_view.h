#pragma once
#include "engine/canvas/rect_transform.h"

namespace Tarnwick {

// Marks the rectangle in which touches steer the player's character.
class InputTouchAreaView : public Engine::Component {
public:
    bool Contains(Engine::Vector2 screenPoint) const { return _sizeTransform && _sizeTransform->Contains(screenPoint); }

private:
    Engine::Handle<Engine::RectTransform> _sizeTransform;

public:
    FIELDS(InputTouchAreaView, _sizeTransform)
};

}  // namespace Tarnwick
