/*
 * Adds the spline component and the Bezier drawer to the known vocabulary.
 */
#include "engine/templates/vocabulary.h"
#include "toolkit/math/bezier_drawer.h"
#include "toolkit/math/spline_2d_component.h"

namespace Tarnwick {

void AddToolkitMathWords() { Engine::Vocabulary::Known().Add<Spline2DComponent, Math::BezierDrawer>(); }

}  // namespace Tarnwick
