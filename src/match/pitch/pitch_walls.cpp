#include "match/pitch/pitch_walls.h"

namespace Tarnwick::Pellaro::Ingame {

using Engine::Vector2;
using Physics::Layer::Nets, Physics::Layer::SafeZones, Physics::Layer::Walls;

namespace {
constexpr float thickness = 1;
}

PitchWalls::PitchWalls(Physics::Ground& ground, const PitchSettings& settings)
    : left_(ground, Walls, {thickness, settings.Size.y + 2 * thickness}, {{-(settings.Size.x + thickness) / 2, 0}}),
      right_(ground, Walls, {thickness, settings.Size.y + 2 * thickness}, {{(settings.Size.x + thickness) / 2, 0}}),
      ours_(ground, settings, -1),
      theirs_(ground, settings, 1)
{
}

PitchWalls::End::End(Physics::Ground& ground, const PitchSettings& pitch, float sideOfPitch)
    : settings(pitch),
      side(sideOfPitch),
      left(ground, Walls, {}, {}),
      right(ground, Walls, {}, {}),
      net(ground, Nets, {}, {}, pitch.NetBounciness),
      safeZone(ground, SafeZones, {}, {})
{
    float behind = pitch.NetDepth + thickness;  // behind the line: a figure put into the zone gets out to the pitch, and not into the net
    float cornerRadius = pitch.SafeZone.y;      // figures that run along the line slide round it
    safeZone.Resize({pitch.SafeZone.x, pitch.SafeZone.y + behind}, {{0, side * (pitch.Size.y - pitch.SafeZone.y + behind) / 2}},
                    cornerRadius);
    SetGoalWidth(pitch.GoalWidth);
}

void PitchWalls::End::SetGoalWidth(float width)
{
    float line = settings.Size.y / 2, depth = settings.NetDepth + thickness;  // so that the walls close the goal at its sides
    Vector2 size{settings.Size.x / 2 + thickness - width / 2, depth};
    Vector2 middle{(size.x + width) / 2, side * (line + depth / 2)};
    left.Resize(size, {{-middle.x, middle.y}});
    right.Resize(size, {middle});
    net.Resize({width, thickness}, {{0, side * (line + settings.NetDepth + thickness / 2)}});
}

void PitchWalls::SetActive(bool isActive)
{
    for (auto* wall : {&left_, &right_, &ours_.left, &ours_.right, &ours_.net, &theirs_.left, &theirs_.right, &theirs_.net})
        wall->SetActive(isActive);
}

void PitchWalls::SetGoalWidth(TeamId team, float width) { (team == TeamId::TeamA ? ours_ : theirs_).SetGoalWidth(width); }

}  // namespace Tarnwick::Pellaro::Ingame
