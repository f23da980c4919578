/*
 * Passes the graphics component types to the vocabulary that Known() returns; a further type needs
 * its header included here and its name in the list of template arguments.
 */
#include "engine/graphics/words.h"

#include "engine/graphics/camera.h"
#include "engine/graphics/flat/lines.h"
#include "engine/graphics/flat/particles.h"
#include "engine/graphics/flat/sprites.h"
#include "engine/graphics/solids/paints.h"
#include "engine/graphics/solids/solid.h"
#include "engine/graphics/stage.h"
#include "engine/graphics/sun.h"
#include "engine/templates/vocabulary.h"

namespace Engine {

void AddGraphicsWords() { Vocabulary::Known().Add<Camera, Sun, Solid, Paints, SpriteRenderer, WorldText, Line, Trail, Particles, Stage>(); }

}  // namespace Engine
