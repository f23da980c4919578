#pragma once
#include "presentation/audio/audio_config.h"
#include "presentation/audio/fade.h"
#include "presentation/audio/sound_loader.h"
#include "presentation/audio/sound_outputs.h"

namespace Halvene::Audio {

class AudioService;

struct SoundOptions {
    Engine::Handle<Engine::Object> place;       // the sound comes from there and moves with it; null: it has no position
    std::shared_ptr<Engine::AudioGroup> group;  // null: the group of all sounds
    float startTime = 0;                        // seconds
    Engine::Action<void()> onEnded;             // not called for a sound effect that ends at once because it is muted
};

// A requested sound, or several that play one after the other.
class CoreAudioSource final : public ICoreAudioSource, public std::enable_shared_from_this<CoreAudioSource> {
public:
    enum class Use { Once, Often };  // Once: its output is released when it has ended
    CoreAudioSource(AudioService& service, std::vector<Configuration::SoundData> sounds, SoundOptions options, Use use);
    CoreAudioSource(const CoreAudioSource&) = delete;
    CoreAudioSource& operator=(const CoreAudioSource&) = delete;
    ~CoreAudioSource() override;

    void Play() override;
    void Pause() override;
    void Stop() override;  // if there are several sounds, the next one begins
    void FadeIn(float seconds) override;
    void FadeOut(float seconds) override;  // no other sound follows
    bool IsPlaying() const override { return output_ && output_->IsPlaying(); }
    Engine::AudioSource* Output() const override { return output_.Get(); }

    const std::string& Key() const { return sound_.key; }
    float Volume() const override { return volume_; }
    void SetVolume(float volume) override;

    void Step(float seconds);  // called in each frame from Play to the end

private:
    void TakeNextSound();
    void Apply(const Configuration::SoundPlaybackData& settings);
    void BeginSound();  // once its clip is loaded
    void StepFade(float seconds);
    void UpdateOutput();
    void EndPlay();

    AudioService& service_;  // valid as long as there is an output
    std::vector<Configuration::SoundData> sounds_;
    std::size_t next_ = 0;
    SoundOptions options_;
    Use use_;

    Configuration::SoundData sound_;  // the current one
    Engine::Task<SoundClip> clip_;
    SoundOutput output_;  // null once the sound is over, or its place or the service is gone
    float volume_ = 1;
    Fade fade_;
    bool isInPlay_ = false;  // from Play to the end
    bool hasBegun_ = false;  // the current sound had its clip and was started
};

}  // namespace Halvene::Audio
