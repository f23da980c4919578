/*
 * Translates between world vectors and the ground coordinates in which the physics body moves, so
 * callers never deal with the plane themselves.
 */
#include "match/character/ingame_character_view.h"

namespace Tarnwick::Pellaro::Ingame {

// The radius is read through settings_, which must therefore stay declared before body_.
IngameCharacterView::IngameCharacterView(PitchFacade& pitch, const AthleteSharedSettings& settings, const IngameCharacterCreateData& data)
    : settings_(settings.BodySettings),
      body_(pitch.Ground(), settings_.Radius)
{
    using namespace Physics;
    if (data.IsGoalie()) body_.SetStoppedBy(Layer::Walls | Layer::Nets | Layer::Figures);  // a keeper may enter the safe zone
}

void IngameCharacterView::SetPose(const Pose& pose)
{
    body_.SetPosition(Physics::OnGround(pose.Position));
    SetFacingDirection(pose.FacingDirection);
}

float IngameCharacterView::Move(Engine::Vector3 displacement) { return glm::length(body_.Move(Physics::OnGround(displacement))); }

}  // namespace Tarnwick::Pellaro::Ingame
