/*
 * Spreads the show of a goal over time. PlayGoalEffects hands its parts to After, which starts
 * each one after its delay unless the token of playing_ is cancelled. Stop cancels that source and
 * puts a new one in its place, so one call drops whatever is still waiting.
 */
#include "match/show/goals/ingame_goal_effects_facade.h"

#include "match/character/ingame_character_facade.h"
#include "toolkit/audio/audio_facade.h"
#include "toolkit/waits/task_waits.h"

namespace Tarnwick::Pellaro::Ingame {

void IngameGoalEffectsFacade::Initialize()
{
    Kernel::Initialize();
    match_.OnEnterToIngame.Subscribe({this, &IngameGoalEffectsFacade::Stop});
}

void IngameGoalEffectsFacade::PlayGoalEffects(const GoalData& goal, bool showKoEffect)
{
    // This has to come before the first After, or it would cancel the parts that were just
    // scheduled.
    Stop();
    Engine::Handle<IngameBallFacade> ball = balls_.TryGetMainBall();
    auto& view = pitch_.GetGoalForTeam(goal.DamageTeam);

    // The callbacks run after this method has returned, so they hold their own copy of goal.
    After(settings_.AudioDelay, [=, this] { PlaySound(goal.ScoreTeam); });
    After(settings_.BallDestroyDelay, [=] {
        // The handle is tested when the delay is over, since the ball may have gone by then.
        if (ball) ball->DoGoalEffect(goal);
    });
    // Without damage the pitch shows nothing, but the frame of the goal still reacts.
    if (goal.Damage.DealtDamage > 0) After(settings_.ShowPitchDamageDelay, [=, this] { pitch_.ShowDamage(goal.DamageTeam); });
    After(settings_.ShockWaveDelay, [=, this] { pitch_.ShowShockWave(goal); });
    After(settings_.ShowGoalDamageDelay, [=, &view] { view.Damage().ShowDamage(goal); });
    After(settings_.CameraShakeDelay, [=, this] { camera_.DoShake(shots_.GetShotSettings(goal.ShotType).GoalCameraShake); });
    bool isOurSuperShot = goal.ShotType == ShotType::Super && teams_.Get(goal.ScoreTeam).data.IsPlayerTeam;
    if (isOurSuperShot) After(settings_.ShowGoalEffectDelay, [&view] { view.ShowGoalEffect(); });
    if (showKoEffect && goal.IsKo) After(settings_.CharactersFallDelay, [=, this] { LetFall(goal.DamageTeam); });
}

void IngameGoalEffectsFacade::After(float seconds, std::function<void()> show)
{
    CallAfterTime(*this, seconds, std::move(show), playing_.Token());
}

void IngameGoalEffectsFacade::PlaySound(TeamId scoreTeam)
{
    auto* audio = AudioFacade::Instance();
    if (audio) audio->Play(scoreTeam == TeamId::TeamA ? audio->Settings()._ourGoalAudio : audio->Settings()._oppGoalAudio);
}

void IngameGoalEffectsFacade::LetFall(TeamId team)
{
    for (auto* member : teams_.Get(team).members)
        if (member->Enabled()) member->DoFall();
}

}  // namespace Tarnwick::Pellaro::Ingame
