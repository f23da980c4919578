#pragma once
#include "engine/audio/audio_clip.h"
#include "engine/flows/task.h"
#include "presentation/audio/audio_config.h"

#include <map>

namespace Halvene::Audio {

using SoundClip = std::shared_ptr<const Engine::AudioClip>;

// Files that came together, as a download does.
struct ISoundBundle {
    virtual ~ISoundBundle() = default;
    virtual std::vector<std::string> AssetNames() const = 0;  // in small letters: "assets/voices/coach.ogg"
    virtual Engine::Task<std::optional<std::string>> Read(std::string path) = 0;
};

// Finds the clips of configured sounds. "Resources" are the sounds that the game makes itself, "StreamingAssets" are files that it brings
// along, and those of an "AssetBundle" must have been loaded before.
class SoundLoader : public Engine::TaskOwner {
public:
    // Over at once, except for files. None, and a warning in the log, when it is missing.
    Engine::Task<SoundClip> Load(Configuration::SoundData sound);

    // Those of the sounds that the bundle has. Answers their keys; none when one of them cannot be loaded, and then nothing is.
    Engine::Task<std::vector<std::string>> LoadBundle(std::vector<Configuration::SoundData> sounds, std::shared_ptr<ISoundBundle> bundle);
    void Unload(const std::vector<std::string>& keys);

private:
    Engine::Task<SoundClip> Find(const Configuration::SoundData& sound);
    SoundClip FindInBundles(const Configuration::SoundData& sound) const;
    Engine::Task<std::map<std::string, SoundClip>> ReadBundle(std::vector<Configuration::SoundData> sounds,
                                                              std::shared_ptr<ISoundBundle> bundle);

    std::map<std::string, SoundClip> bundled_;  // by the keys of their sounds
    bool isLoading_ = false;                    // one bundle after the other
};

}  // namespace Halvene::Audio
