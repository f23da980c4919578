#include "presentation/audio/sound_loader.h"

#include "framework/log/log.h"

namespace Halvene::Audio {

Engine::Task<SoundClip> SoundLoader::Load(const Configuration::SoundData& sound)
{
    SoundClip clip;
    if (sound.soundSource == "Resources") clip = Engine::AudioClip::Find(sound.pathToAudioFile);
    if (!clip)
        Log::WarningFormat("There is no sound with a key: '{0}' and a source: '{1}' at a path: '{2}'.", sound.key, sound.soundSource,
                           sound.pathToAudioFile);
    co_return clip;
}

}  // namespace Halvene::Audio
