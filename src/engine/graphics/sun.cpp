/*
 * Derives the shadow map's projection from the position and rotation of the sun's object, ignoring
 * its scale.
 */
#include "engine/graphics/sun.h"

#include "engine/objects/object.h"

#include <glm/gtc/matrix_transform.hpp>

namespace Engine {

Matrix4 Sun::ToShadowMap() const
{
    auto& place = GetTransform();
    auto toView = glm::inverse(glm::translate(Matrix4(1), place.Position()) * glm::mat4_cast(place.WorldRotation()));
    float range = shadowRange;
    // Depth reaches as far behind the object as before it, 32 metres with a range of 16, so solids
    // behind it can cast shadows too.
    return glm::orthoLH_NO(-range, range, -range, range, -2 * range, 2 * range) * toView;
}

}  // namespace Engine
