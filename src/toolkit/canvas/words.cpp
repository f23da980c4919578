/*
 * Registers the button, fade, grid, drag and world button components of the canvas toolkit in the
 * engine's known vocabulary, with one call.
 */
#include "engine/templates/vocabulary.h"
#include "toolkit/canvas/button_controller.h"
#include "toolkit/canvas/canvas_group_fade_animation.h"
#include "toolkit/canvas/flexible_grid_layout_group.h"
#include "toolkit/canvas/pointer_events.h"

namespace Tarnwick {

void AddToolkitCanvasWords()
{
    Engine::Vocabulary::Known()
        .Add<ButtonController, CanvasGroupFadeAnimation, FlexibleGridLayoutGroup, UiDragEventsHandler, Physics2dButton>();
}

}  // namespace Tarnwick
