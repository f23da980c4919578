// The parameters that a match sets in the state machines of its figures (assets/Figures/Machines).
#pragma once
#include "engine/animation/state_machine.h"

namespace Tarnwick::Pellaro::Ingame::IngameCharacterAnimator {

using Engine::ParameterId;

inline constexpr ParameterId Idle = "Idle";
inline constexpr ParameterId Velocity = "Velocity";              // 100 is 3 m/s
inline constexpr ParameterId FacingVelocity = "FacingVelocity";  // degrees from its facing to its movement
inline constexpr ParameterId Stun = "Stun";
inline constexpr ParameterId Frozen = "StunFreeze";
inline constexpr ParameterId RecoverySpeed = "RecoverySpeed";  // of getting up after a stun
inline constexpr ParameterId Fall = "Fall";
inline constexpr ParameterId Tackle = "Tackle";
inline constexpr ParameterId TackleStandupSpeed = "TackleStandupSpeed";
inline constexpr ParameterId PressingTackle = "PressingTackle";
inline constexpr ParameterId Pass = "Pass";
inline constexpr ParameterId Shoot = "Shoot";
inline constexpr ParameterId OneTouchShoot = "OneTouchShoot";
inline constexpr ParameterId Receive = "Receive";
inline constexpr ParameterId Pushed = "Pushed";
inline constexpr ParameterId Charge = "Charge";  // while a super shot is staged
inline constexpr ParameterId Victory = "Victory";
inline constexpr ParameterId Dance = "Dance";  // which victory dance: 0 to 3

// For goalkeepers
inline constexpr ParameterId IsWalkingLeft = "IsWalkingLeft";
inline constexpr ParameterId IsWalkingRight = "IsWalkingRight";
inline constexpr ParameterId SlideLeft = "SlideLeft";
inline constexpr ParameterId SlideRight = "SlideRight";
inline constexpr ParameterId Miss = "Miss";
inline constexpr ParameterId Catch = "Catch";
inline constexpr ParameterId Strike = "Strike";

}  // namespace Tarnwick::Pellaro::Ingame::IngameCharacterAnimator
