// Components that play a sound when something happens to their object. Without an audio module they are silent.
#pragma once
#include "engine/actions/signal.h"
#include "engine/animation/state_machine.h"
#include "engine/objects/object.h"
#include "toolkit/audio/audio_facade.h"

namespace Tarnwick {

// The game's own kind of button, which also reports clicks while it is not interactable.
struct IButtonController {
    virtual ~IButtonController() = default;
    virtual Engine::Signal<>& OnClicked() = 0;
    virtual Engine::Signal<>& OnNotInteractableClicked() = 0;
};

// Plays the usual click, or a sound of its own, for the plain button on the same object.
class AudioButtonClick : public Engine::Component {
public:
    void OnCreated() override;

private:
    void Play();

    bool _useOverride = false;
    std::string _overrideAudioKey;

public:
    FIELDS(AudioButtonClick, _useOverride, _overrideAudioKey)
};

class AudioButtonControllerClick : public Engine::Component {
public:
    void OnCreated() override;

private:
    void PlayInteractable();
    void PlayNotInteractable();

    std::string _interactableClickSound;
    std::string _notInteractableClickSound;

public:
    FIELDS(AudioButtonControllerClick, _interactableClickSound, _notInteractableClickSound)
};

// Plays sounds when a state of an animator begins and ends.
class AudioAnimatorBehaviour : public Engine::StateBehaviour {
public:
    std::shared_ptr<StateBehaviour> Copy() const override { return std::make_shared<AudioAnimatorBehaviour>(*this); }
    void OnStateEntered(Engine::Animator& animator) override;
    void OnStateExited(Engine::Animator& animator) override;

private:
    std::string _enterSoundName;
    std::string _exitSoundName;

public:
    FIELDS(AudioAnimatorBehaviour, _enterSoundName, _exitSoundName)
};

// Base class of the components below.
class SoundOfObject : public Engine::Component {
protected:
    void Play();
    void Stop();

private:
    std::string _soundName;
    AudioFacade::Source source_;

public:
    FIELDS(SoundOfObject, _soundName)
};

class AudioPlay : public SoundOfObject {  // plays when a template's event calls it
public:
    void PlayAudio() { Play(); }
    OPERATIONS(AudioPlay, PlayAudio)
    FIELDS_OF(SoundOfObject, AudioPlay)
};
class AudioPlayOnEnable : public SoundOfObject {
public:
    void OnEnabled() override { Play(); }
    FIELDS_OF(SoundOfObject, AudioPlayOnEnable)
};
class AudioPlayForLifeTime : public SoundOfObject {
public:
    void OnStarted() override { Play(); }
    void OnDestroyed() override { Stop(); }
    FIELDS_OF(SoundOfObject, AudioPlayForLifeTime)
};
class AudioPlayFromEnableToDisable : public SoundOfObject {
public:
    void OnEnabled() override { Play(); }
    void OnDisabled() override { Stop(); }
    FIELDS_OF(SoundOfObject, AudioPlayFromEnableToDisable)
};

}  // namespace Tarnwick
