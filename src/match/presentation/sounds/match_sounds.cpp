/*
 * Turns what happens in the match into sounds. OnCreated subscribes to the kicks and to the state
 * of each figure, including those that join later. Running is different: one shared source sounds
 * as long as anybody moves, and OnUpdate compares the two in each frame.
 */
#include "match/presentation/sounds/match_sounds.h"

#include "engine/time/clock.h"

namespace Tarnwick::Pellaro::Ingame::Presentation {

void MatchSounds::OnCreated()
{
    // Without audio run_ stays empty, and OnUpdate and OnDestroyed then leave it alone.
    if (auto* audio = AudioFacade::Instance()) run_ = audio->GetSource(_figures->Run);
    for (auto* character : characters_->AllCharacters()) Follow(character);
    characters_->AllCharacters().SubscribeAdd({this, &MatchSounds::Follow});
    kicks_->OnKick().Subscribe({this, &MatchSounds::HandleKick});
    kicks_->OnPass().Subscribe({this, &MatchSounds::HandlePass});
    kicks_->OnShot().Subscribe({this, &MatchSounds::HandleShot});
}

void MatchSounds::OnDestroyed()
{
    // OnUpdate no longer runs after this, so nothing else here would end the sound.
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
    model.Stuns.SubscribeAdd({this, &MatchSounds::HandleStun});
}

void MatchSounds::HandleKick(const KickData& kick)
{
    auto* kicker = characters_->GetCharacterById(kick.KickCharacterId);
    // A kick by somebody unknown sounds like an ordinary one; a goalie's counts as a save and also
    // gets _nearMiss.
    if (!kicker || !kicker->IsGoalie()) return Play(_figures->BallKick);
    Play(_figures->GoalieDefence);
    Play(_nearMiss);
}

void MatchSounds::HandleShot(const ShotData& shot)
{
    Play(_shots->GetShotSettings(shot.ShotType).KickSound);
    Play(_crowdRises);
}

bool MatchSounds::IsAnybodyRunning() const
{
    // Figures may still count as moving while the clock stands still, so a pause has to silence
    // them separately.
    bool isPaused = Engine::Clock::Current().Scale() == 0;
    return !isPaused && std::ranges::any_of(characters_->AllCharacters(), [](auto* character) { return character->IsMoving().Value(); });
}

void MatchSounds::OnUpdate()
{
    // Acts only when the source and the figures disagree, so a sound that is already playing is
    // not started again in each frame.
    if (!run_ || run_->IsPlaying() == IsAnybodyRunning()) return;
    if (run_->IsPlaying()) run_->Stop();
    else run_->Play();
}

}  // namespace Tarnwick::Pellaro::Ingame::Presentation
