/*
 * Animates the gate in and out, and works out the way that runners take through it.
 */
#include "match/show/pitch/pitch_exit_presenter.h"

#include "match/show/show_once.h"

namespace Tarnwick::Pellaro::Ingame {

Engine::Task<> PitchExitPresenter::ShowAsync()
{
    // Not awaited, so the effect runs alongside the animation.
    _showEffect->ShowAsync().Forget();
    co_await Engine::PlayToEnd(_animation, "Show");
    _animation->Play("Idle");
}

void PitchExitPresenter::Hide()
{
    // Ended first, or a pending ShowAsync could still play Idle over the Hide animation.
    showing_.End();
    _showEffect->Stop();
    _animation->Play("Hide");
}

std::vector<Engine::Vector3> PitchExitPresenter::GetExitPath(float side) const
{
    std::vector<Engine::Vector3> path;
    // Shifted along the gate's own right, whatever way the point itself faces.
    for (auto& point : _exitPath) path.push_back(point->GetTransform().Position() + GetTransform().Right() * side);
    return path;
}

void PitchExitPresenter::ShowCharacterExit() { ShowOnce(*_characterExitEffect, GetObject(), GetTransform().Position()); }

}  // namespace Tarnwick::Pellaro::Ingame
