/*
 * Makes both drawing components known to the vocabulary of the engine's templates, in a single
 * call.
 */
#include "debug/drawing/draw_athlete_forces_presenter.h"
#include "debug/drawing/draw_kick_aims.h"
#include "engine/templates/vocabulary.h"

namespace Tarnwick::Pellaro {

void AddDebugDrawingWords()
{
    using namespace DebugDrawing;
    Engine::Vocabulary::Known().Add<DrawAthleteForcesPresenter, DrawKickAims>();
}

}  // namespace Tarnwick::Pellaro
