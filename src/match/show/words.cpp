/*
 * Enters the components that show a match into the engine's vocabulary. It is one flat run of Add
 * calls, with the types as template arguments, grouped roughly by what they show: the pitch,
 * balls, goals, healing, figures with their marks and effects, and finally sounds, camera and
 * exit. Nothing is kept here; all of it goes into the vocabulary that Known returns.
 */
#include "match/show/words.h"

#include "engine/templates/vocabulary.h"
#include "match/show/ball/ball_views.h"
#include "match/show/camera/camera_installer.h"
#include "match/show/exit/match_exit_installer.h"
#include "match/show/figures/character_bodies.h"
#include "match/show/figures/effects/ball_effects.h"
#include "match/show/figures/effects/boost_effects.h"
#include "match/show/figures/effects/shot_effects.h"
#include "match/show/figures/effects/tackle_effects.h"
#include "match/show/figures/kick_gestures.h"
#include "match/show/figures/markers/actor_rarity_presenter.h"
#include "match/show/figures/markers/actor_vigor_presenter.h"
#include "match/show/figures/markers/athlete_pressing_marker_view.h"
#include "match/show/figures/markers/selection_markers.h"
#include "match/show/figures/markers/transform_bumping_tween.h"
#include "match/show/figures/markers/wall_pass_target_view.h"
#include "match/show/goals/goal_lost_bless_text_view.h"
#include "match/show/goals/ingame_goal_effects_installer.h"
#include "match/show/goals/ingame_goal_net_view.h"
#include "match/show/goals/ingame_goal_targeting_mark_view.h"
#include "match/show/goals/match_goals_view.h"
#include "match/show/health/heal_effects.h"
#include "match/show/pitch/arena_view.h"
#include "match/show/pitch/crowd.h"
#include "match/show/sounds/match_sounds.h"
#include "match/show/sounds/music.h"

namespace Tarnwick::Pellaro {

// The types live in Ingame but this function does not, hence the using directive, which is kept
// inside the body. Each type named below has to be declared by a header above, directly or through
// another one, as PitchView is.
void AddMatchShowWords()
{
    using namespace Ingame;
    // Must stay a reference: words added to a copy would be lost when the function returns.
    auto& known = Engine::Vocabulary::Known();
    known.Add<ArenaView, Crowd, PitchView, PitchShockWaveView, PitchExitPresenter>();
    // From the whole to the part: the pitch's debris, that of one half, and a single piece.
    known.Add<PitchDamageEffectsPresenter, TeamDamageEffectsPresenter, TeamDamageElementPresenter>();
    known.Add<BallViews, IngameBallView, IngameBallEffectsView, IngameGoalExplodeEffectView>();
    known.Add<GoalLostBlessTextView, IngameGoalEffectsInstaller, MatchGoalsView>();
    known.Add<IngameGoalView, IngameGoalNetView, IngameGoalDamagePresenter>();
    known.Add<IngameGoalTargetingMarkView, IngameGoalTargetingMarkDotView>();
    known.Add<HealEffects, MatchHealEffectView>();
    known.Add<ActorRarityPresenter, CharacterBodies, CharacterBody, TransformBumpingTween>();
    known.Add<PlayMarksView, AthletePressingMarkerView, WallPassTargetView, ActorVigorPresenter>();
    known.Add<IngameCharacterIdleMarkerPresenter, IngameCharacterTargetMarkerPresenter, IngameCharacterSelectedMarkerPresenter>();
    known.Add<KickGestures, GoalieBounceEffectsPresenter, IngameCharacterShotEffectsPresenter, SuperShotChargeView>();
    known.Add<IngameCharacterMoveEffectsPresenter, IngameCharacterBallControlPresenter, IngameCharacterPassEffectsPresenter>();
    known.Add<IngameCharacterSuperShotGainPresenter, AthleteSuperShotPresenter>();
    known.Add<IngameCharacterTackleEffectPresenter, IngameCharacterPressingEffectPresenter, FrozenCharacterPresenter,
              ActorShotBouncePresenter>();
    known.Add<ActorInvincibilityPresenter, ActorMagnetBoostPresenter, ActorPushBackBoostPresenter, ActorSpeedBoostsPresenter>();
    known.Add<IngameGoalieCharacterBoostPresenter>();
    // MenuMusicEnd itself is not listed, because it is no component: its installer binds it in the
    // container. SceneMusic needs no installer, as it is a component that starts its music by
    // itself.
    known.Add<MatchSounds, MenuMusicEndInstaller, SceneMusic>();
    known.Add<CameraInstaller, CameraRig, MatchExitInstaller>();
}

}  // namespace Tarnwick::Pellaro
