/*
 * Sets up the debris at the start, and clears the traces of the last match whenever the game
 * enters a new one.
 */
#include "match/show/pitch/pitch_view.h"

namespace Tarnwick::Pellaro::Ingame {

void PitchView::OnStarted()
{
    _damage->Setup(match_->pitchDamageEffects);
    match_->OnEnterToIngame.Subscribe({this, &PitchView::Reset});
}

void PitchView::ShowShockWave(const GoalData& goal)
{
    // DamageTeam is the side whose goal was hit. TeamA's goal gives a Bottom wave, which faces +z,
    // away from that goal.
    auto circle = goal.DamageTeam == TeamId::TeamA ? ShockWaveCircleType::Bottom : ShockWaveCircleType::Top;
    _shockWave->ShowShockWave(goal.IsKo ? *_knockOutWave : *_goalWave, circle, GetGoalForTeam(goal.DamageTeam).GetTransform().Position());
}

void PitchView::ResetGoals()
{
    for (auto& goal : {_ourGoal, _theirGoal}) goal->Damage().Reset();
}

void PitchView::Reset()
{
    ResetGoals();
    _damage->Setup(match_->pitchDamageEffects);
    _shockWave->HideShockWave();
    _exit->Hide();
}

}  // namespace Tarnwick::Pellaro::Ingame
