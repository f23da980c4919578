#pragma once
#include "engine/animation/tween.h"
#include "engine/flows/cancellation.h"
#include "engine/flows/task.h"

namespace Tarnwick::inline Utilities {

// Ends when the tween is no longer active. A cancellation kills the tween where it is and ends the wait without an error.
Engine::Task<> GetTask(Engine::Tween tween, Engine::CancellationToken token);

}  // namespace Tarnwick::inline Utilities
