#include "match/character/character_parts.h"

#include "match/character/ingame_character_facade.h"
#include "match/character/initial_pose_system.h"
#include "match/character/triggers.h"
#include "match/kicks/character/character_kicks.h"
#include "match/kicks/character/character_shots.h"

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

    // The end of locks, stuns and speeds

    // Aiming, and the kinds of kicks
    parts.Add<CharacterShots>();

    // Its place
    parts.Add<ActorSetupInitialPoseSystem>();

    // Sliding tackles

    // Pressing

    // Running

    // Kicking: one touch, choice of the target, input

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
