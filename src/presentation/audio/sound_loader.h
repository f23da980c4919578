#pragma once
#include "engine/audio/audio_clip.h"
#include "engine/flows/task.h"
#include "presentation/audio/audio_config.h"

namespace Halvene::Audio {

using SoundClip = std::shared_ptr<const Engine::AudioClip>;

// Finds the clip of a configured sound.
class SoundLoader : public Engine::TaskOwner {
public:
    // At once for the game's own sounds. None, and a warning in the log, when it is missing.
    Engine::Task<SoundClip> Load(const Configuration::SoundData& sound);
};

}  // namespace Halvene::Audio
