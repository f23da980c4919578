/*
 * Waits for a tween by checking it once a frame, so the end is noticed on a later frame.
 */
#include "toolkit/animation/tween_task.h"

#include "engine/flows/waits.h"

namespace Tarnwick::inline Utilities {

Engine::Task<> GetTask(Engine::Tween tween, Engine::CancellationToken token)
{
    while (tween.IsActive() && !token.IsCancelled()) co_await Engine::NextFrame{};
    if (token.IsCancelled()) tween.Kill();
}

}  // namespace Tarnwick::inline Utilities
