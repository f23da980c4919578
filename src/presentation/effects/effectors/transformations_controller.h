#pragma once
#include "engine/objects/component.h"
#include "engine/values/vector.h"

namespace Halvene::Effects {

// Lets several effects move one object: their movements are added to its place at rest, their turns and scales multiplied with those at
// rest. Where something else puts the object, there it rests from then on.
class TransformationsController final : public Engine::Component {
public:
    static TransformationsController& Of(Engine::Object& object);  // adds one when it has none

    int Register();  // the number of a new effector
    void UpdatePosition(int number, Engine::Vector3 distance);
    void UpdateRotation(int number, Engine::Rotation turn);
    void UpdateRelativeScale(int number, Engine::Vector3 scale);
    void SetAbsoluteScale(Engine::Vector3 scale);  // instead of the one at rest; the last one counts

    Engine::Vector3 RestPosition();  // below its parent

private:
    struct Share {
        Engine::Vector3 distance{0};
        Engine::Rotation turn = Engine::noRotation;
        Engine::Vector3 scale{1};
    };
    Engine::Vector3 LocalPosition() const;  // on a canvas from its anchors, so that a parent may change its size
    void NoticeMovement();
    void Scale();

    std::vector<Share> shares_;
    Engine::Vector3 restPosition_{0}, lastPosition_{0};
    Engine::Rotation restRotation_ = Engine::noRotation;
    Engine::Vector3 baseScale_{1};
};

}  // namespace Halvene::Effects
