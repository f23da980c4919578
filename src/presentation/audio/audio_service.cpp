/*
 * Turns keys into playing sources and works out how loud each one is. Make finds the configured
 * sounds, chooses among them and builds a source, which joins the playing list once it starts. In
 * each late frame, Step first moves the fades of the volumes and then the sources, so that these
 * read the current values. Sources can only be made between initialization and deinitialization,
 * while the outputs exist.
 */
#include "presentation/audio/audio_service.h"

#include "engine/window/screen.h"
#include "framework/core/core.h"
#include "framework/log/log.h"
#include "framework/primitives/extension_methods.h"
#include "framework/update_host/update_host_service.h"

namespace Halvene::Audio {

using Configuration::SequenceOfPlay;
using Configuration::SoundData;

namespace {

constexpr float inaudible = 0.05f;  // the volume at which the fade-out of a type or a tag ends

// If there is no data service, or it yields no property, the result is a new one that holds the
// given value. What is set there lasts only as long as that object.
template <class T> std::shared_ptr<SmartProperty<T>> Stored(const std::string& key, T value)
{
    auto* data = Core::Data();
    auto property = data ? data->GetProperty<T>(key, value, data->DefaultLocalContainerKey()) : nullptr;
    return property ? property : std::make_shared<SmartProperty<T>>(value);
}

// The sounds to be played out of those with one key.
std::vector<SoundData> Choose(std::vector<SoundData> sounds, const std::string& key)
{
    // The list must not be empty, because front() is read below; Make returns before this if no
    // sound was found.
    auto count = static_cast<int>(sounds.size());
    switch (sounds.front().sequenceOfPlay) {
    case SequenceOfPlay::PlayOneRandomSound:
        return {PickRandom(sounds)};
    case SequenceOfPlay::PlayAllSoundsRandomlyOneByOne:
        Shuffle(sounds);
        return sounds;
    case SequenceOfPlay::PlayOneSound: {
        auto turn = Stored<std::int32_t>(key + "_PlayOneSound", 0);
        // The stored number is the next index. With three sounds it runs 0, 1, 2 and then 3, which
        // is out of range and so gives 0 again, as does a number left over from a longer list.
        int chosen = turn->Value() >= 0 && turn->Value() < count ? turn->Value() : 0;
        turn->SetValue(chosen + 1);
        return {sounds[static_cast<std::size_t>(chosen)]};
    }
    case SequenceOfPlay::PlayAllSoundsOneByOne:
        break;
    }
    return sounds;
}

}  // namespace

void AudioService::OnInitialize()
{
    node_ = Core::Config().GetDeserializedPropertyTree<Configuration::AudioConfigNode>(Configuration::AudioConfigNode::ConfigKey);
    auto volumeOfType = [&](SoundType type, const std::string& key) {
        auto volume = std::ranges::find(node_->defaultSoundsTypesVolumes, type, &Configuration::SoundTypeVolume::type);
        if (volume == node_->defaultSoundsTypesVolumes.end())
            throw std::invalid_argument("The Audio Config Node has no default volume for " + Engine::TextOf(type) + ".");
        return Volume(Stored(key, volume->volume), Stored("AudioCore" + Engine::TextOf(type) + "Mute", false), inaudible);
    };
    // The order must match the numeric values of SoundType, since VolumeOfType uses them as
    // indices.
    types_ = {volumeOfType(SoundType::Sfx, node_->sfxVolumeConfigurationKey),
              volumeOfType(SoundType::Music, node_->musicVolumeConfigurationKey),
              volumeOfType(SoundType::Voice, node_->voiceVolumeConfigurationKey)};
    all_ = Volume(Stored(node_->masterVolumeConfigurationKey, node_->defaultMasterVolume), Stored("AudioCoreMute", false));
    outputs_ = std::make_unique<SoundOutputs>(node_->audioSourcePoolSize, node_->audio3DPoolSize);
    Core::UpdateHost()->LateFrameUpdate().Join({this, &AudioService::Step});
    Log::Info("Core Audio service initialized.");
}

void AudioService::OnDeinitialize()
{
    if (auto* host = Core::UpdateHost()) host->LateFrameUpdate().Leave({this, &AudioService::Step});
    // A source gives its output back when it is destroyed, so the list is emptied while the
    // outputs still exist.
    playing_.clear();
    outputs_ = nullptr;
}

AudioService::Source AudioService::Make(const std::string& key, SoundOptions options, CoreAudioSource::Use use)
{
    // Checked first because the constructor of a source takes an output at once.
    if (!outputs_) return nullptr;
    auto sounds = node_->FindSounds(key);
    if (sounds.empty()) return nullptr;
    return std::make_shared<CoreAudioSource>(*this, Choose(std::move(sounds), key), std::move(options), use);
}

AudioService::Source AudioService::Play(const std::string& key, SoundOptions options)
{
    auto source = Make(key, std::move(options), CoreAudioSource::Use::Once);
    // From here the playing list shares ownership until the sound ends, so a caller may drop the
    // result.
    if (source) source->Play();
    return source;
}

AudioService::Source AudioService::FadeIn(const std::string& key, float seconds, SoundOptions options)
{
    auto source = Make(key, std::move(options), CoreAudioSource::Use::Once);
    if (source) source->FadeIn(seconds);
    return source;
}

AudioService::Source AudioService::GetAudioSource(const std::string& key, SoundOptions options)
{
    // The choice among the sounds is made once, here. Playing the source again repeats the same
    // sounds in the same order, even if they were picked at random.
    return Make(key, std::move(options), CoreAudioSource::Use::Often);
}

// Creates the volume when a tag is first used. The reference stays valid when more tags are added,
// since a map does not move its elements.
Volume& AudioService::VolumeOfTag(const std::string& tag)
{
    auto known = tags_.find(tag);
    if (known != tags_.end()) return known->second;
    auto key = "AudioTagProperty_" + tag;
    return tags_.emplace(tag, Volume(Stored(key + "_Volume", 1.0f), Stored(key + "_Mute", false), inaudible)).first->second;
}

void AudioService::SetMuteTemporary(bool isMuted, float fadeSeconds)
{
    bool wasMuted = temporaryMutes_.IsLocked();
    if (isMuted) temporaryMutes_.Raise();
    else temporaryMutes_.Release();
    // Only a call that changes whether the semaphore is locked starts a fade; others leave a
    // running fade alone.
    if (temporaryMutes_.IsLocked() != wasMuted) temporary_.SetMute(isMuted, fadeSeconds);
}

float AudioService::VolumeOf(const SoundData& sound)
{
    auto& type = VolumeOfType(sound.type);
    if (all_.IsMuted() || type.IsMuted() || temporary_.IsMuted()) return 0;
    // With no fades running, a master level of 0.5 and a type level of 0.8 give 0.4; a tag level
    // of 0.5 then makes it 0.2.
    float volume = all_.Level() * all_.FadeValue() * temporary_.FadeValue() * type.Level();
    if (sound.tag.empty()) return volume;  // only sounds with a tag follow the fade of their type
    auto& tag = VolumeOfTag(sound.tag);
    return tag.IsMuted() ? 0 : volume * tag.Level() * tag.FadeValue() * type.FadeValue();
}

void AudioService::Step()
{
    float seconds = Engine::Clock::Current().UnscaledDelta();
    int frameRate = Engine::Screen::Current().targetFrameRate;
    // A long frame must not skip a fade. With 3 frames at a target rate of 60 the limit is 0.05
    // seconds, so a frame of 0.2 seconds moves fades by 0.05 while the sources still get 0.2. A
    // rate below 1 counts as 60.
    float fadeStep =
        std::min(seconds, static_cast<float>(node_->maximumFadeStepInFrames) / static_cast<float>(frameRate < 1 ? 60 : frameRate));
    all_.Step(fadeStep);
    temporary_.Step(fadeStep);
    for (auto& type : types_) type.Step(fadeStep);
    for (auto& [name, tag] : tags_) tag.Step(fadeStep);

    auto playing = playing_;  // when a sound ends, a listener may play the next one or end the service
    // The copied list also keeps a source alive while it removes itself from playing_. The outputs
    // are checked for each source, as an earlier one may have ended the service.
    for (auto& source : playing)
        if (outputs_) source->Step(seconds);
}

}  // namespace Halvene::Audio
