/*
 * Connects two effects to their events: one for taking over the ball, the other for the charge
 * that a received pass adds to the super shot.
 */
#include "match/show/figures/effects/ball_effects.h"

namespace Tarnwick::Pellaro::Ingame {

void IngameCharacterBallControlPresenter::Begin()
{
    Character().HasBall().Subscribe({this, &IngameCharacterBallControlPresenter::HandleBall});
    Character().MoveLocks().SubscribeAdd({this, &IngameCharacterBallControlPresenter::HandleMoveLock});
}

void IngameCharacterSuperShotGainPresenter::Begin()
{
    if (!IsOurs()) return;
    auto& charge = superShots_->GetSuperShotFacadeForTeam(Character().TeamData().ID);
    charge.Progress().Subscribe({this, &IngameCharacterSuperShotGainPresenter::Show});
}

void IngameCharacterSuperShotGainPresenter::Show(const int& progress, const int& before)
{
    auto& passes = kicks_->SucceedPasses().List();
    // The charge belongs to the team, so the target of the last successful pass picks the figure
    // that shows it. A charge that falls or stays equal shows nothing.
    if (progress <= before || passes.empty() || passes.back()->TargetCharacter != Character().ActorId()) return;
    _text->text = fmt::format("+{0}", progress - before);
    _effect->ShowAsync().Forget();
}

}  // namespace Tarnwick::Pellaro::Ingame
