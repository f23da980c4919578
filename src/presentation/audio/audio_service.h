// Plays the game's sounds by their keys in the configuration (audio_config.h) and controls their volumes.
//
//     Core::Audio()->Play("goal_ours");
//     Core::Audio()->SetMute(true, SoundType::Music);
//
// A sound's own volume is multiplied by those of its type, of its tag and of all sounds; it is silent while one of these is muted. These
// settings are stored on the device. Features play their sounds through the game's AudioFacade.
#pragma once
#include "data/service/i_data_service.h"
#include "framework/primitives/semaphore.h"
#include "presentation/audio/core_audio_source.h"
#include "presentation/audio/volume.h"

#include <array>

namespace Halvene {
struct IUpdateHostService;
}

namespace Halvene::Audio {

class AudioService final : public CoreService, public IAudioService {
public:
    using RequiredServices = ServiceTypes<IUpdateHostService>;
    using InitializeAfterServices = ServiceTypes<Data::IDataService>;
    using Source = std::shared_ptr<CoreAudioSource>;

    // By the key of a sound or of a group. These return null for an empty group, and for an unknown key, which is logged as an error.
    std::shared_ptr<ICoreAudioSource> Play(const std::string& key) override { return Play(key, {}); }
    std::shared_ptr<ICoreAudioSource> GetAudioSource(const std::string& key) override { return GetAudioSource(key, {}); }
    Source Play(const std::string& key, SoundOptions options);
    Source FadeIn(const std::string& key, float seconds, SoundOptions options = {});
    Source GetAudioSource(const std::string& key, SoundOptions options);
    // Makes the bundle's configured sounds available and returns their keys.
    Engine::Task<std::vector<std::string>> LoadAssetBundleSounds(std::shared_ptr<ISoundBundle> bundle)
    {
        return loader_.LoadBundle(node_->soundsData, std::move(bundle));
    }
    void UnloadAssetBundleSounds(const std::vector<std::string>& keys) { loader_.Unload(keys); }
    const Configuration::PredefinedSounds& PredefinedSounds() const { return node_->predefinedSounds; }

    Volume& VolumeOfAll() { return all_; }
    Volume& VolumeOfType(SoundType type) { return types_.at(static_cast<std::size_t>(type)); }
    Volume& VolumeOfTag(const std::string& tag);
    void SetMute(bool isMuted, SoundType type, float fadeSeconds) override { VolumeOfType(type).SetMute(isMuted, fadeSeconds); }
    void SetMuteTemporary(bool isMuted, float fadeSeconds) override;
    const std::shared_ptr<Engine::AudioGroup>& GlobalAudioMixerGroup() const { return group_; }
    void SetGlobalAudioMixerGroup(std::shared_ptr<Engine::AudioGroup> group) { group_ = std::move(group); }

    // Used by its sources.
    void Follow(Source source) { playing_.push_back(std::move(source)); }
    void Leave(const CoreAudioSource& source)
    {
        std::erase_if(playing_, [&](auto& one) { return one.get() == &source; });
    }
    SoundOutputs& Outputs() { return *outputs_; }
    SoundLoader& Loader() { return loader_; }
    bool IsMuted(SoundType type) { return all_.IsMuted() || VolumeOfType(type).IsMuted(); }
    float VolumeOf(const Configuration::SoundData& sound);

protected:
    void OnInitialize() override;
    void OnDeinitialize() override;

private:
    Source Make(const std::string& key, SoundOptions options, CoreAudioSource::Use use);
    void Step();

    std::shared_ptr<Configuration::AudioConfigNode> node_ = std::make_shared<Configuration::AudioConfigNode>();
    SoundLoader loader_;
    std::unique_ptr<SoundOutputs> outputs_;  // null while the service is not running
    std::vector<Source> playing_;

    Volume all_;
    std::array<Volume, 3> types_;
    std::map<std::string, Volume> tags_;
    Volume temporary_;
    Semaphore temporaryMutes_;
    std::shared_ptr<Engine::AudioGroup> group_;
};

}  // namespace Halvene::Audio
