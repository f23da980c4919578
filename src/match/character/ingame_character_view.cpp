#include "match/character/ingame_character_view.h"

namespace Tarnwick::Pellaro::Ingame {

void IngameCharacterView::SetPose(const Pose& pose)
{
    body_.SetPosition(Physics::OnGround(pose.Position));
    SetFacingDirection(pose.FacingDirection);
}

float IngameCharacterView::Move(Engine::Vector3 displacement) { return glm::length(body_.Move(Physics::OnGround(displacement))); }

}  // namespace Tarnwick::Pellaro::Ingame
