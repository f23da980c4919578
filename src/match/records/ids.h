// IDs of everything that takes part in a match. None is reused as long as the pitch exists; 0 means nobody.
#pragma once

namespace Tarnwick::Pellaro::Ingame {

using ActorId = int;  // of a figure; it gets a new one in each match
using BallId = int;
using GoalId = int;
using TargetId = int;  // of a point of a goal that can be aimed at

}  // namespace Tarnwick::Pellaro::Ingame
