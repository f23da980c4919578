#pragma once
#include "engine/objects/component.h"
#include "engine/values/vector.h"

namespace Halvene::Effects {

// Lets several effects transform one object: their offsets are added to its rest position, their rotations and scales multiplied with those
// at rest. If other code moves the object, its new position becomes the rest position.
class TransformationsController final : public Engine::Component {
public:
    static TransformationsController& Of(Engine::Object& object);  // adds one if there is none

    int Register();  // the number of a new effector
    void UpdatePosition(int number, Engine::Vector3 distance);
    void UpdateRotation(int number, Engine::Rotation turn);
    void UpdateRelativeScale(int number, Engine::Vector3 scale);
    void SetAbsoluteScale(Engine::Vector3 scale);  // replaces the one at rest; the last call wins

    Engine::Vector3 RestPosition();  // relative to its parent

private:
    struct Share {
        Engine::Vector3 distance{0};
        Engine::Rotation turn = Engine::noRotation;
        Engine::Vector3 scale{1};
    };
    Engine::Vector3 LocalPosition() const;  // on a canvas relative to the anchors, so that the parent may be resized
    void NoticeMovement();
    void Scale();

    std::vector<Share> shares_;
    Engine::Vector3 restPosition_{0}, lastPosition_{0};
    Engine::Rotation restRotation_ = Engine::noRotation;
    Engine::Vector3 baseScale_{1};
};

}  // namespace Halvene::Effects
