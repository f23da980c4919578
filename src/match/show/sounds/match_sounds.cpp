/*
 * Turns events of the figures and kicks into sounds, and keeps one running sound for everybody.
 * OnCreated makes the subscriptions; the handlers then share wasShot_ and isCrowdUp_, which
 * HandleShot sets and the next touch interprets. OnUpdate starts and stops the running sound to
 * match the figures' movement.
 */
#include "match/show/sounds/match_sounds.h"

#include "engine/time/clock.h"
#include "meta/game/general_constants.h"

namespace Tarnwick::Pellaro::Ingame {

void MatchSounds::OnCreated()
{
    // Without an audio facade, run_ stays empty and OnUpdate does nothing; Play is silent as well.
    if (auto* audio = AudioFacade::Instance()) run_ = audio->GetSource(_figures->Run);
    characters_->ForEachCharacter({this, &MatchSounds::Follow});
    kicks_->OnKick().Subscribe({this, &MatchSounds::HandleKick});
    kicks_->OnPass().Subscribe({this, &MatchSounds::HandlePass});
    kicks_->OnShot().Subscribe({this, &MatchSounds::HandleShot});
}

void MatchSounds::OnDestroyed()
{
    if (run_) run_->Stop();
}

void MatchSounds::Play(const std::string& key) const
{
    if (auto* audio = AudioFacade::Instance()) audio->Play(key, &GetObject());
}

void MatchSounds::Follow(IngameCharacterFacade* const& character)
{
    auto& model = character->Model();
    model.BallData.HasBall.Subscribe({this, &MatchSounds::HandleBall});
    model.Tackle.IsTackling.Subscribe({this, &MatchSounds::HandleSlide});
    model.Stuns.CountObservable().Subscribe({this, &MatchSounds::HandleStuns});
    model.MoveLocks.SubscribeAdd({this, &MatchSounds::HandleMoveLock});
}

// Also when a figure comes out of the ice and still lies there.
void MatchSounds::HandleStuns(const int& stuns)
{
    if (stuns > 0) Play(_figures->BodyFall);
}

// The figure has spoilt a pass.
void MatchSounds::HandleMoveLock(const CharacterLockMoveData& lock)
{
    if (lock.Id == IngameConstants::KickOutMoveLockName) Play(_figures->BallControl);
}

void MatchSounds::HandleBall(const bool& hasBall)
{
    if (!hasBall) return;
    // Once somebody has the ball, the shot is over, and a later kick is no deflection.
    wasShot_ = false;
    Play(_figures->BallControl);
}

void MatchSounds::HandleSlide(const bool& isSliding)
{
    if (isSliding) Play(_figures->SlideTackle);
}

void MatchSounds::HandleShot(const ShotData& shot)
{
    wasShot_ = true;
    Play(_shots->GetShotSettings(shot.ShotType).KickSound);
    auto now = Engine::Clock::Current().Now();
    // With a breath of 10 seconds, a shot at 100 raises the crowd, one at 105 does not, and one at
    // 110 does again. The shot at 105 also clears the flag, so saving it brings no near-miss
    // sound.
    isCrowdUp_ = now >= nextRise_;
    if (!isCrowdUp_) return;
    nextRise_ = now + _crowdBreath;
    Play(_crowdRisesSound);
}

void MatchSounds::HandlePass(const PassData&)
{
    wasShot_ = false;
    Play(_figures->BallKick);
}

void MatchSounds::HandleKick(const KickData& kick)
{
    // Cleared at the first kick after the shot, so that a second touch sounds like an ordinary
    // kick.
    bool wasShot = std::exchange(wasShot_, false);
    auto* kicker = characters_->GetCharacterById(kick.KickCharacterId);
    // A kicker who cannot be found is treated as a field player.
    if (!kicker || !kicker->IsGoalie()) return Play(wasShot ? _deflectionSound : _figures->BallKick);
    Play(_figures->GoalieDefence);
    if (wasShot && isCrowdUp_) Play(_nearMissSound);
}

bool MatchSounds::IsAnybodyRunning() const
{
    // Figures may still count as moving while the clock stands still, so a pause has to silence
    // the run separately.
    bool isPaused = Engine::Clock::Current().Scale() == 0;
    return !isPaused && std::ranges::any_of(characters_->AllCharacters(), [](auto* character) { return character->IsMoving().Value(); });
}

void MatchSounds::OnUpdate()
{
    // Acts only when the source and the figures disagree. A source that has run out while somebody
    // still runs is therefore started again.
    if (!run_ || run_->IsPlaying() == IsAnybodyRunning()) return;
    if (run_->IsPlaying()) run_->Stop();
    else run_->Play();
}

}  // namespace Tarnwick::Pellaro::Ingame
