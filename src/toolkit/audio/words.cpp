/*
 * Registers the audio components and their installer. AudioAnimatorBehaviour belongs to an
 * animator state, so it is listed as a StateBehaviour. SoundOfObject is only a base and is left
 * out.
 */
#include "engine/description/classes.h"
#include "engine/templates/vocabulary.h"
#include "toolkit/audio/audio_components.h"
#include "toolkit/audio/audio_installer.h"

namespace Tarnwick {

void AddToolkitAudioWords()
{
    Engine::Vocabulary::Known()
        .Add<AudioInstaller, AudioButtonClick, AudioButtonControllerClick, AudioPlay, AudioPlayOnEnable, AudioPlayForLifeTime,
             AudioPlayFromEnableToDisable>();
    Engine::Classes::Known().Add<AudioAnimatorBehaviour>().As<Engine::StateBehaviour>();
}

}  // namespace Tarnwick
