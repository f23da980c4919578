/*
 * Starts a shake on the rig unless one of equal or higher priority is current, and clears both
 * when it ends or is cancelled.
 */
#include "match/show/camera/camera_shake_service.h"

#include "engine/flows/waits.h"

namespace Tarnwick::Pellaro::Ingame {

Engine::Task<> CameraShakeService::DoShakeAsync(CameraShakeData shake, Engine::CancellationToken token)
{
    if (token.IsCancelled() || (current_ && current_->Priority >= shake.Priority)) co_return;
    // This must precede the next two lines: the old shake's Cleanup would otherwise clear the new
    // one.
    std::exchange(shaking_, {token}).Cancel();
    current_ = shake;
    rig_.Shake(shake);
    auto cancelled = shaking_.Token().OnCancel([this] { Cleanup(); });
    if (co_await Engine::Delay(shake.Duration, shaking_.Token())) Cleanup();
}

void CameraShakeService::Cleanup()
{
    current_.reset();
    rig_.StopShake();
}

}  // namespace Tarnwick::Pellaro::Ingame
