/*
 * Kicks the ball the way the figure faces, with its pass power scaled by a setting, and leaves
 * recording and moving it to KickFacade.
 */
#include "match/kicks/character/kick_to_no_target_service.h"

namespace Tarnwick::Pellaro::Ingame {

IngameCharacterKickToNoTargetService::IngameCharacterKickToNoTargetService(IngameCharacterModel& model, IngameCharacterView& view,
                                                                           ActorStatsService& stats, const AthleteSharedSettings& settings,
                                                                           KickFacade& kicks)
    : model_(model),
      view_(view),
      stats_(stats),
      settings_(settings.KickSettings),
      kicks_(kicks)
{
}

void IngameCharacterKickToNoTargetService::PerformKick()
{
    // With a pass power of 10 and a multiplier of 0.5 the power is 5, and the predicted distance
    // below is twice that, 10. There is no target to measure a distance to.
    float power = stats_.GetPassPower() * settings_.PassToNoTargetForceMultiplier;
    kicks_.Kick({{.KickCharacterId = model_.ActorId(),
                  .KickTeamId = model_.TeamData().ID,
                  .Ball = model_.BallData.BallFacade,
                  .KickForce = view_.FacingDirection() * power,
                  .PredictedDistance = 2 * power}});
}

}  // namespace Tarnwick::Pellaro::Ingame
