// Numbers and names that several features share. Those of the backend rules are in data/records/general/game_constants.h.
#pragma once
#include "meta/characters/team/positions.h"

namespace Tarnwick::Pellaro {

namespace GeneralConstants {
inline constexpr int CharacterStatMax = 99;
inline constexpr int CharacterStatLevelsCount = 100;
inline constexpr auto PlayerTeamId = TeamId::TeamA;
inline constexpr auto OpponentMatchTeamId = TeamId::TeamB;
inline constexpr float ChanceToFillWithGenericIcon = 0.33f;  // for a made-up opponent
inline constexpr char AdsFailureMessage[] = "Ads failure";
}  // namespace GeneralConstants

namespace IngameConstants {  // durations in seconds
inline constexpr char KickOutMoveLockName[] = "onPassReceiveKickOut";
inline constexpr float DefaultPressStunDuration = 1.35f;
inline constexpr float MinPressStunDuration = 1;
inline constexpr float DefaultSlidingTackleStunDuration = 2.4f;
inline constexpr float MinSlidingTackleStunDuration = 1.7f;
inline constexpr float StunEndAnimationSpeedDefault = 3;
inline constexpr float StunEndAnimationSpeedQuickRecovery = 6;
inline constexpr float MatchDuration = 90;
inline constexpr float ExtraTimeDuration = 30;
inline constexpr float ExtraChancePlayerFirstTournamentFirstMatch = 1;  // that the player's shots go in
inline constexpr float ExtraChancePlayerFirstTournament = 0.75f;
inline constexpr float ExtraChancePlayerDefault = 0;
}  // namespace IngameConstants

}  // namespace Tarnwick::Pellaro
