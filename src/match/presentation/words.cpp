/*
 * Adds the components that show a match to the shared vocabulary, so that scenes and templates can
 * use them. The flow and the camera bring lists of their own; the rest are named here, grouped
 * roughly by what they belong to. The types are template arguments, so each must be declared by
 * one of the headers above, directly or through another header, as with PitchView.
 */
#include "match/presentation/words.h"

#include "engine/templates/vocabulary.h"
#include "match/presentation/ball/ball_views.h"
#include "match/presentation/figures/character_bodies.h"
#include "match/presentation/figures/effects/ball_effects.h"
#include "match/presentation/figures/effects/boost_effects.h"
#include "match/presentation/figures/effects/shot_effects.h"
#include "match/presentation/figures/effects/tackle_effects.h"
#include "match/presentation/figures/kick_gestures.h"
#include "match/presentation/figures/markers/actor_rarity_presenter.h"
#include "match/presentation/figures/markers/actor_vigor_presenter.h"
#include "match/presentation/figures/markers/athlete_pressing_marker_view.h"
#include "match/presentation/figures/markers/selection_markers.h"
#include "match/presentation/figures/markers/transform_bumping_tween.h"
#include "match/presentation/figures/markers/wall_pass_target_view.h"
#include "match/presentation/goals/goal_lost_bless_text_view.h"
#include "match/presentation/goals/ingame_goal_effects_installer.h"
#include "match/presentation/goals/ingame_goal_net_view.h"
#include "match/presentation/goals/ingame_goal_targeting_mark_view.h"
#include "match/presentation/goals/match_goals_view.h"
#include "match/presentation/health/heal_effects.h"
#include "match/presentation/pitch/arena_view.h"
#include "match/presentation/pitch/crowd.h"
#include "match/presentation/sounds/match_sounds.h"
#include "match/presentation/sounds/music.h"

namespace Tarnwick::Pellaro {

void AddMatchShowWords()
{
    // a line for each folder with components
    WORDS_OF(MatchFlow);
    // These two lists come before the using directive, which serves only the names below it.
    WORDS_OF(MatchCamera);
    using namespace Ingame::Presentation;
    // A reference, so that the calls below add to the one vocabulary that the rest of the program
    // uses and not to a copy.
    auto& known = Engine::Vocabulary::Known();
    // Add takes several types at once; the split into calls is only for reading, and a new
    // component can join the line that suits it.
    known.Add<ArenaView, Crowd, PitchView, PitchShockWaveView, PitchExitPresenter>();
    known.Add<PitchDamageEffectsPresenter, TeamDamageEffectsPresenter, TeamDamageElementPresenter>();
    known.Add<BallViews, IngameBallView, IngameBallEffectsView, IngameGoalExplodeEffectView>();
    // The effects of a goal are listed by their installer. The service behind them gets everything
    // through its constructor and has no fields that a template could fill in.
    known.Add<GoalLostBlessTextView, IngameGoalEffectsInstaller, MatchGoalsView>();
    known.Add<IngameGoalView, IngameGoalNetView, IngameGoalDamagePresenter>();
    known.Add<IngameGoalTargetingMarkView, IngameGoalTargetingMarkDotView>();
    known.Add<HealEffects, MatchHealEffectView>();
    known.Add<ActorRarityPresenter, CharacterBodies, CharacterBody, TransformBumpingTween>();
    // The marker for pressing keeps its cone and colours in fields, while its settings are
    // injected from the characters.
    known.Add<PlayMarksView, AthletePressingMarkerView, WallPassTargetView, ActorVigorPresenter>();
    known.Add<IngameCharacterIdleMarkerPresenter, IngameCharacterTargetMarkerPresenter, IngameCharacterSelectedMarkerPresenter>();
    known.Add<KickGestures, GoalieBounceEffectsPresenter, IngameCharacterShotEffectsPresenter, SuperShotChargeView>();
    known.Add<IngameCharacterMoveEffectsPresenter, IngameCharacterBallControlPresenter, IngameCharacterPassEffectsPresenter>();
    known.Add<IngameCharacterSuperShotGainPresenter, AthleteSuperShotPresenter>();
    known.Add<IngameCharacterTackleEffectPresenter, IngameCharacterPressingEffectPresenter, FrozenCharacterPresenter,
              ActorShotBouncePresenter>();
    known.Add<ActorInvincibilityPresenter, ActorMagnetBoostPresenter, ActorPushBackBoostPresenter, ActorSpeedBoostsPresenter>();
    known.Add<IngameGoalieCharacterBoostPresenter>();
    // MatchSounds is listed because it is a component itself; the source it plays for running
    // comes from AudioFacade.
    known.Add<MatchSounds, MenuMusicEndInstaller, SceneMusic>();
}

}  // namespace Tarnwick::Pellaro
