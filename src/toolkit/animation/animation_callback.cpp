/*
 * Checks a flag once a frame until AnimationCall sets it. Clearing it first makes earlier calls
 * not count.
 */
#include "toolkit/animation/animation_callback.h"

#include "engine/flows/waits.h"

namespace Tarnwick::inline Utilities {

Engine::Task<> AnimationCallback::WaitForCallback(Engine::CancellationToken token)
{
    isCalled_ = false;
    while (!isCalled_ && !token.IsCancelled()) co_await Engine::NextFrame{};
}

}  // namespace Tarnwick::inline Utilities
