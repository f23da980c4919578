/*
 * Connects events of buttons, animator states and objects to the audio facade. The handlers end in
 * PlayFor, which passes the object along for the log, and only SoundOfObject keeps the source it
 * gets, since it may have to stop it.
 */
#include "toolkit/audio/audio_components.h"

#include "engine/animation/animator.h"
#include "engine/canvas/controls/button.h"

namespace Tarnwick {

namespace {
AudioFacade::Source PlayFor(const Engine::Component& component, const std::string& key)
{
    // Looked up for each sound and not kept, so a component can be created before the audio module
    // or outlive it.
    auto* audio = AudioFacade::Instance();
    return audio ? audio->Play(key, &component.GetObject()) : nullptr;
}
}  // namespace

void AudioButtonClick::OnCreated()
{
    if (auto* button = GetObject().Find<Engine::Button>()) button->clicked.Join({this, &AudioButtonClick::Play});
}

void AudioButtonClick::Play() { PlayFor(*this, _useOverride ? _overrideAudioKey : AudioConstants::ButtonClick); }

void AudioButtonControllerClick::OnCreated()
{
    auto* button = GetObject().Find<IButtonController>();
    // An object without such a button is left unconnected, and the component stays silent.
    if (!button) return;
    button->OnClicked().Join({this, &AudioButtonControllerClick::PlayInteractable});
    button->OnNotInteractableClicked().Join({this, &AudioButtonControllerClick::PlayNotInteractable});
}

void AudioButtonControllerClick::PlayInteractable() { PlayFor(*this, _interactableClickSound); }

void AudioButtonControllerClick::PlayNotInteractable() { PlayFor(*this, _notInteractableClickSound); }

void AudioAnimatorBehaviour::OnStateEntered(Engine::Animator& animator)
{
    // An empty name means that this side of the state has no sound.
    if (!_enterSoundName.empty()) PlayFor(animator, _enterSoundName);
}

void AudioAnimatorBehaviour::OnStateExited(Engine::Animator& animator)
{
    if (!_exitSoundName.empty()) PlayFor(animator, _exitSoundName);
}

void SoundOfObject::Play() { source_ = PlayFor(*this, _soundName); }

void SoundOfObject::Stop()
{
    constexpr float fadeDuration = 0.2f;  // so that the sound does not stop abruptly
    // The exchange empties source_ before the fade, so a second Stop does nothing.
    if (source_) std::exchange(source_, nullptr)->FadeOut(fadeDuration);
}

}  // namespace Tarnwick
