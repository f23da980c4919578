/*
 * Registers the collider, the proxy and the caller in the engine's known vocabulary with one call.
 */
#include "engine/templates/vocabulary.h"
#include "toolkit/collisions/collisions_2d.h"

namespace Tarnwick {

void AddToolkitCollisionsWords()
{
    Engine::Vocabulary::Known()
        .Add<Bantra::Gameplay::Collider2D, Bantra::Gameplay::Collision2DProxy, Bantra::Gameplay::Collision2DCaller>();
}

}  // namespace Tarnwick
