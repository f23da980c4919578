/*
 * Decides which parts a field player and a goalkeeper consist of. Both lists begin with
 * AddWhatAllHave and then add their own parts, each bound in the figure's container. The parts
 * that are systems act in the order of these lines, so moving a line can change the course of a
 * match. Sliding tackles and wall passes are there only if the match has the skill for them.
 */
#include "match/character/character_parts.h"

#include "match/character/ball_control/athlete_ball_control_system.h"
#include "match/character/ball_control/ball_control_boosts.h"
#include "match/character/collisions_layer_system.h"
#include "match/character/goalkeeper/ingame_goalie_character_facade.h"
#include "match/character/ingame_character_facade.h"
#include "match/character/initial_pose_system.h"
#include "match/character/running/actor_move_system.h"
#include "match/character/running/actor_path_run_system.h"
#include "match/character/running/actor_push_system.h"
#include "match/character/running/actor_update_move_diversity_system.h"
#include "match/character/running/actor_vigor_system.h"
#include "match/character/running/velocity_boosts_system.h"
#include "match/character/running/without_ball_multiplier_system.h"
#include "match/character/tackles/athlete_pressing_system.h"
#include "match/character/tackles/slide_tackle_system.h"
#include "match/character/timed_entries_system.h"
#include "match/character/triggers.h"
#include "match/kicks/character/character_kicks.h"
#include "match/kicks/character/kick_systems.h"
#include "match/kicks/character/kick_to_character_service.h"
#include "match/kicks/character/kick_to_goal_service.h"
#include "match/kicks/character/kick_to_no_target_service.h"
#include "match/kicks/character/one_touch_kicks.h"
#include "match/kicks/wall_pass/wall_pass.h"

namespace Tarnwick::Pellaro::Ingame {

namespace {
// The input controller gets a function instead of a time, so each call reads the current time of
// the match's steps. The function holds a reference to MatchSteps, which therefore must outlive
// the controller.
std::shared_ptr<void> MakeInput(Engine::Container& figure)
{
    auto& steps = figure.Resolve<MatchSteps>();
    return std::make_shared<InputController>([&steps] { return steps.Now(); });
}

// Both kinds of figures call this before they add anything else, so whichever of these parts is a
// system acts ahead of the rest.
void AddWhatAllHave(CharacterParts& parts)
{
    // This part is made by a function because it needs a clock to call, while the others are
    // simply built from what their constructors ask for.
    parts.Add<InputController>().From(&MakeInput);
    parts.Add<IngameCharacterModel>();
    parts.Add<IngameCharacterView>();
    parts.Add<IngameCharacterKickTarget>();
    parts.Add<ActorBallService>();
    parts.Add<IngameCharacterControlService>();
    parts.Add<ActorStatsService>();
    parts.Add<ActorMoveService>();
    parts.Add<ActorControlCollisionsLayerSystem>();
    // Goalkeepers need this as well: IngameGoalieCharacterFacade deflects balls through it, and
    // disabling a figure of either kind resets its kick target through it.
    parts.Add<CharacterKicks>();
}
}  // namespace

// The rules of play rely on this order: which part handles an action first, and what has already moved when the next one looks.
void AddFieldPlayer(CharacterParts& parts, const CurrentMatch& match)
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
    parts.Add<ActorTimedEntriesSystem>();

    // Aiming, and the kinds of kicks
    parts.Add<IngameCharacterKickToNoTargetService, IIngameCharacterKickService>();
    // Bound under the interface too, so All<IIngameCharacterKickService> yields every kind of kick
    // without naming the classes. A new kind has to be added with the interface as well, or it is
    // found only by its class.
    parts.Add<IngameCharacterKickToCharacterService, IIngameCharacterKickService>();
    parts.Add<IngameCharacterKickToGoalService, IIngameCharacterKickService>();
    parts.Add<AthleteOneTouchKickService>();

    // Its place
    parts.Add<ActorSetupInitialPoseSystem>();

    // Sliding tackles
    parts.Add<ActorTackleService>();
    // Without the skill nothing is bound here, so no other part may demand this system in its
    // constructor. ActorTackleService above is there in either case.
    if (match.HasSkill("sliding_tackle")) parts.Add<IngameCharacterSlideTackleSystem>();

    // Pressing
    parts.Add<AthletePressingSystem>();

    // Running
    parts.Add<AthleteMoveWithoutBallMultiplierSystem>();
    parts.Add<ActorMoveSystem>();
    parts.Add<ActorPushSystem>();
    parts.Add<ActorUpdateMoveDiversitySystem>();

    // Kicking: choice of the target, one touch, input
    parts.Add<IngameCharacterRegisterKickTargetSystem>();
    parts.Add<IngameCharacterDefineKickTargetSystem>();
    parts.Add<ActorFireActionForPendingOneTimeKickSystem>();
    parts.Add<IngameCharacterHandleKickInputSystem>();

    // Wall passes
    if (match.HasSkill("wall_pass")) {
        // All three belong together and depend on the same skill. With it, the figure has four
        // kick services under the common interface; without it, three.
        parts.Add<WallPassTarget>();
        parts.Add<AthleteWallPassService, IIngameCharacterKickService>();
        parts.Add<AthleteWallPassPlaceTargetSystem>();
    }

    // Vigor, and whatever else makes it slower or faster
    parts.Add<ActorVigorSystem>();
    parts.Add<ActorVelocityBoostsSystem>();

    // Running on a path
    parts.Add<ActorPathRunSystem>();
}

// The match is not consulted, so goalkeepers have the same parts whatever its skills are. They get
// none of the kick services, tackles, pushes or vigor of field players. Here the initial pose
// comes after the move system, while for field players it comes before.
void AddGoalkeeper(CharacterParts& parts, const CurrentMatch&)
{
    AddWhatAllHave(parts);
    parts.Add<ActorTimedEntriesSystem>();
    parts.Add<ActorMoveSystem>();
    parts.Add<ActorSetupInitialPoseSystem>();
    // Needed by goalkeepers too, since the facade stops the path run whenever it brings a figure
    // to rest.
    parts.Add<ActorPathRunSystem>();
    // Bound for goalkeepers only, which is why IngameCharacterFacade::Goalie() must not be called
    // on a field player.
    parts.Add<IngameGoalieCharacterFacade>();
}

}  // namespace Tarnwick::Pellaro::Ingame
