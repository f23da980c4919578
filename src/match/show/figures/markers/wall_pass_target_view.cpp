/*
 * Stands a marker and two arrows at the wall. Each frame OnLateUpdate asks FindTarget, which gives
 * null unless one of our figures has an active, targeted wall pass; the marker is then hidden and
 * nothing is placed.
 */
#include "match/show/figures/markers/wall_pass_target_view.h"

#include "match/show/figures/character_body.h"
#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

using Engine::Vector3;

void WallPassTargetView::OnLateUpdate()
{
    auto* target = FindTarget();
    _marker->SetActive(target);
    if (!target) return;
    auto middle = target->Position() + target->Direction() * _offsetFromWall + Vector3(0, 0.1f, 0);
    // Taking the other figure's position at the height of the marker keeps the outgoing arrow
    // level.
    auto out = DirectionTo(middle, SetY(target->TargetCharacter()->Position(), middle.y));
    auto place = [](Engine::Object& part, Vector3 position, Vector3 forward) {
        part.GetTransform().SetPosition(position);
        part.GetTransform().SetForward(forward);
    };
    place(*_marker, middle, target->Direction());
    // This arrow stands back along the kick and points at the middle, while the outgoing one
    // stands beyond it and points away.
    place(*_inArrow, middle - target->KickDirection() * _arrowsDistanceFromCenter, target->KickDirection());
    place(*_outArrow, middle + out * _arrowsDistanceFromCenter, out);
}

const WallPassTarget* WallPassTargetView::FindTarget() const
{
    auto* target = IsOurs() ? dynamic_cast<const WallPassTarget*>(Character().CurrentKickTarget()) : nullptr;
    return target && target->IsActive() && target->IsTargeted() ? target : nullptr;
}

}  // namespace Tarnwick::Pellaro::Ingame
