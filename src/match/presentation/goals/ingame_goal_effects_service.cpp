/*
 * Plays the show after a goal as a set of delayed calls, each with its own delay from the
 * settings. They all hold the token of playing_, so one cancellation stops whatever is still
 * waiting. Conditions on the goal are checked when it falls, but the state of the ball, the sound
 * and the figures when their part begins.
 */
#include "match/presentation/goals/ingame_goal_effects_service.h"

#include "match/character/ingame_character_facade.h"
#include "toolkit/audio/audio_facade.h"
#include "toolkit/waits/task_waits.h"

namespace Tarnwick::Pellaro::Ingame::Presentation {

void IngameGoalEffectsService::PlayGoalEffects(const GoalData& goal, bool showKoEffect)
{
    // The new source is in place before the old one is cancelled, so the parts below get a token
    // that is still valid.
    std::exchange(playing_, {}).Cancel();
    Engine::Handle<IngameBallFacade> ball = balls_.TryGetMainBall();
    auto& view = pitch_.GetGoalForTeam(goal.DamageTeam);

    After(settings_.AudioDelay, [=, this] { PlaySound(goal.ScoreTeam); });
    After(settings_.BallDestroyDelay, [=] {
        // The ball may be gone by the time the delay is over, hence a handle that is tested here.
        if (ball) ball->DoGoalEffect(goal);
    });
    if (goal.Damage.DealtDamage > 0) After(settings_.ShowPitchDamageDelay, [=, this] { pitch_.ShowDamage(goal.DamageTeam); });
    After(settings_.ShockWaveDelay, [=, this] { pitch_.ShowShockWave(goal); });
    // The goal's data is copied into the call, but the view is only referred to and must still
    // exist when the delay ends.
    After(settings_.ShowGoalDamageDelay, [=, &view] { view.Damage().ShowDamage(goal); });
    After(settings_.CameraShakeDelay, [=, this] { camera_.DoShake(shots_.GetShotSettings(goal.ShotType).GoalCameraShake); });
    bool isOurSuperShot = goal.ShotType == ShotType::Super && teams_.Get(goal.ScoreTeam).data.IsPlayerTeam;
    if (isOurSuperShot) After(settings_.ShowGoalEffectDelay, [&view] { view.ShowGoalEffect(); });
    if (showKoEffect && goal.IsKo) After(settings_.CharactersFallDelay, [=, this] { LetFall(goal.DamageTeam); });
}

void IngameGoalEffectsService::After(float seconds, std::function<void()> show)
{
    CallAfterTime(*this, seconds, std::move(show), playing_.Token());
}

void IngameGoalEffectsService::PlaySound(TeamId scoreTeam)
{
    auto* audio = AudioFacade::Instance();
    if (audio) audio->Play(scoreTeam == TeamId::TeamA ? audio->Settings()._ourGoalAudio : audio->Settings()._oppGoalAudio);
}

// Members that are switched off are left out.
void IngameGoalEffectsService::LetFall(TeamId team)
{
    for (auto* member : teams_.Get(team).members)
        if (member->Enabled()) member->DoFall();
}

}  // namespace Tarnwick::Pellaro::Ingame::Presentation
