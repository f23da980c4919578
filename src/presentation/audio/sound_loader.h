#pragma once
#include "engine/audio/audio_clip.h"
#include "engine/flows/task.h"
#include "presentation/audio/audio_config.h"

#include <map>

namespace Halvene::Audio {

using SoundClip = std::shared_ptr<const Engine::AudioClip>;

// Files that belong together, such as those of a download.
struct ISoundBundle {
    virtual ~ISoundBundle() = default;
    virtual std::vector<std::string> AssetNames() const = 0;  // in lower case: "assets/voices/coach.ogg"
    virtual Engine::Task<std::optional<std::string>> Read(std::string path) = 0;
};

// Loads the clips of configured sounds. "Resources" are the sounds that the game generates itself, "StreamingAssets" are files shipped with
// it, and those of an "AssetBundle" must have been loaded before.
class SoundLoader : public Engine::TaskOwner {
public:
    // Completes at once, except for files. If the clip is missing, logs a warning and returns null.
    Engine::Task<SoundClip> Load(Configuration::SoundData sound);

    // Loads those of the sounds that the bundle contains and returns their keys. If one of them fails, none is loaded and no key returned.
    Engine::Task<std::vector<std::string>> LoadBundle(std::vector<Configuration::SoundData> sounds, std::shared_ptr<ISoundBundle> bundle);
    void Unload(const std::vector<std::string>& keys);

private:
    Engine::Task<SoundClip> Find(const Configuration::SoundData& sound);
    SoundClip FindInBundles(const Configuration::SoundData& sound) const;
    Engine::Task<std::map<std::string, SoundClip>> ReadBundle(std::vector<Configuration::SoundData> sounds,
                                                              std::shared_ptr<ISoundBundle> bundle);

    std::map<std::string, SoundClip> bundled_;  // by the keys of their sounds
    bool isLoading_ = false;                    // bundles are loaded one at a time
};

}  // namespace Halvene::Audio
