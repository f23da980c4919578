#include "match/character/character_parts.h"

#include "match/character/ball_control/athlete_ball_control_system.h"
#include "match/character/ball_control/ball_control_boosts.h"
#include "match/character/ingame_character_facade.h"
#include "match/character/initial_pose_system.h"
#include "match/kicks/character/kick_systems.h"
#include "match/kicks/character/kick_to_character_service.h"
#include "match/kicks/character/kick_to_no_target_service.h"

namespace Tarnwick::Pellaro::Ingame {

namespace {
std::shared_ptr<void> MakeInput(Engine::Container& figure)
{
    auto& steps = figure.Resolve<MatchSteps>();
    return std::make_shared<InputController>([&steps] { return steps.Now(); });
}

void AddWhatAllHave(CharacterParts& parts)
{
    parts.Add<InputController>().From(&MakeInput);
    parts.Add<IngameCharacterModel>();
    parts.Add<IngameCharacterView>();
    parts.Add<IngameCharacterKickTarget>();
    parts.Add<ActorBallService>();
    parts.Add<IngameCharacterControlService>();
    parts.Add<ActorStatsService>();
    parts.Add<CharacterKicks>();
}
}  // namespace

// The rules of play rely on this order: who hears of an action first, and who has moved already when the next one looks.
void AddFieldPlayer(CharacterParts& parts, const CurrentMatch&)
{
    AddWhatAllHave(parts);

    // What it feels
    parts.Add<IngameCharacterShotBounceTriggerProxy>();
    parts.Add<IngameCharacterCatchBallTriggerProxy>();
    parts.Add<ActorMagnetCatchBallTriggerProxy>();
    parts.Add<IngameCharacterTackleTriggerProxy>();

    // Taking the ball
    parts.Add<AthletePassBallControlService>();
    parts.Add<AthleteShotBallBounceService>();
    parts.Add<AthleteBallControlSystem>();
    parts.Add<ActorPushOnBallControlSystem>();
    parts.Add<ActorSetMagnetTriggerSystem>();

    // The end of locks, stuns and speeds

    // Aiming, and the kinds of kicks
    parts.Add<IngameCharacterKickToNoTargetService, IIngameCharacterKickService>();
    parts.Add<IngameCharacterKickToCharacterService, IIngameCharacterKickService>();
    parts.Add<CharacterShots>();

    // Its place
    parts.Add<ActorSetupInitialPoseSystem>();

    // Sliding tackles

    // Pressing

    // Running

    // Kicking: one touch, choice of the target, input
    parts.Add<IngameCharacterRegisterKickTargetSystem>();
    parts.Add<IngameCharacterDefineKickTargetSystem>();
    parts.Add<IngameCharacterHandleKickInputSystem>();

    // Wall passes

    // Vigor and what else makes it slower or faster

    // Running on a path
}

void AddGoalkeeper(CharacterParts& parts, const CurrentMatch&)
{
    AddWhatAllHave(parts);
    parts.Add<ActorSetupInitialPoseSystem>();
}

}  // namespace Tarnwick::Pellaro::Ingame
