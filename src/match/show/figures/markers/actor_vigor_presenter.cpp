/*
 * Scales a bar to the share of vigor left and compares each value with the last one, kept in
 * fill_.
 */
#include "match/show/figures/markers/actor_vigor_presenter.h"

namespace Tarnwick::Pellaro::Ingame {

void ActorVigorPresenter::Begin() { Model().VigorData.VigorLeft.Subscribe({this, &ActorVigorPresenter::ShowLeft}, withCall); }

void ActorVigorPresenter::ShowLeft(const float& vigorLeft)
{
    float whole = Model().VigorData.MaxVigorDuration;
    // With 3 left of 12 this is 0.25; a maximum of 0 gives an empty bar instead of a division by
    // zero.
    float fill = whole > 0 ? std::clamp(vigorLeft / whole, 0.0f, 1.0f) : 0;
    float before = std::exchange(fill_, fill);
    _burn->SetActive(fill < before);
    _fill->GetTransform().SetLocalScale({fill, 1, 1});
    // The animation changes only when the bar runs empty or fills again, not on a step from 0.5 to
    // 0.4.
    if ((fill > 0) != (before > 0)) _bar->Restart(fill > 0 ? "Idle" : "Empty");
}

}  // namespace Tarnwick::Pellaro::Ingame
