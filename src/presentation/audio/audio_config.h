// The configuration node "audio": every sound that the game can play, with a key of its own or one that it shares with others.
#pragma once
#include "engine/audio/audio_source.h"
#include "framework/configuration/config_node.h"
#include "framework/neighbours/audio.h"

namespace Halvene::Audio::Configuration {

// Which of several sounds with the same key are played, and in which order.
enum class SequenceOfPlay : std::int32_t { PlayOneRandomSound, PlayAllSoundsRandomlyOneByOne, PlayOneSound, PlayAllSoundsOneByOne };
ENUMERATORS(SequenceOfPlay, PlayOneRandomSound, PlayAllSoundsRandomlyOneByOne, PlayOneSound, PlayAllSoundsOneByOne)

struct SoundPlaybackData {
    bool bypassEffects = false;
    bool bypassListenerEffects = false;
    bool bypassReverbZones = false;
    float defaultPitch = 1;
    float defaultVolume = 1;
    float dopplerLevel = 1;
    bool loop = false;
    std::int32_t maxDistance = 500;
    std::int32_t minDistance = 0;
    std::int32_t priority = 128;
    float reverbZoneMix = 1;
    Engine::RollOff roloffMode = Engine::RollOff::Logarithmic;
    float spatialBlend = 0;  // 0: the same everywhere, 1: from its position
    std::int32_t spread = 0;
    float stereoPan = 0;
    FIELDS(SoundPlaybackData, bypassEffects, bypassListenerEffects, bypassReverbZones, defaultPitch, defaultVolume, dopplerLevel, loop,
           maxDistance, minDistance, priority, reverbZoneMix, roloffMode, spatialBlend, spread, stereoPan)
};

struct SoundData {
    std::string key;
    std::string pathToAudioFile;                                   // within its source
    SequenceOfPlay sequenceOfPlay = SequenceOfPlay::PlayOneSound;  // of several sounds, the first one's applies
    SoundPlaybackData soundPlaybackData;
    std::string soundSource = "Resources";  // or "StreamingAssets" or "AssetBundle" (see sound_loader.h)
    std::string tag;                        // sounds with the same tag share a volume
    SoundType type = SoundType::Sfx;
    FIELDS(SoundData, key, pathToAudioFile, sequenceOfPlay, soundPlaybackData, soundSource, tag, type)
};

struct SoundGroupSoundsKeys {
    std::vector<std::string> keys;
    FIELDS(SoundGroupSoundsKeys, keys)
};

struct SoundGroupData {
    std::string groupKey;
    bool overridePlaybackDataForSounds = false;
    SequenceOfPlay sequenceOfPlay = SequenceOfPlay::PlayOneRandomSound;
    SoundPlaybackData soundPlaybackData;
    SoundGroupSoundsKeys soundsKeys;
    FIELDS(SoundGroupData, groupKey, overridePlaybackDataForSounds, sequenceOfPlay, soundPlaybackData, soundsKeys)
};

struct SoundTypeVolume {
    SoundType type = SoundType::Sfx;
    float volume = 1;
    FIELDS(SoundTypeVolume, type, volume)
};

struct PredefinedSound {
    std::string key;
    FIELDS(PredefinedSound, key)
};
struct PredefinedSounds {
    PredefinedSound buttonClick;
    FIELDS(PredefinedSounds, buttonClick)
};

struct AudioConfigNode final : Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "audio";
    std::string_view Key() const override { return ConfigKey; }
    bool SupportsCache() const override { return false; }

    std::int32_t audio3DPoolSize = 5;      // outputs to create in advance for sounds with a position
    std::int32_t audioSourcePoolSize = 5;  // and for all others
    float defaultMasterVolume = 1;
    std::vector<SoundTypeVolume> defaultSoundsTypesVolumes = {{SoundType::Sfx}, {SoundType::Music}, {SoundType::Voice}};
    std::int32_t maximumFadeStepInFrames = 3;  // so that a fade can be heard even if a frame takes long
    std::string masterVolumeConfigurationKey = "masterVolume";
    std::string musicVolumeConfigurationKey = "musicVolume";
    PredefinedSounds predefinedSounds;
    std::string sfxVolumeConfigurationKey = "sfxVolume";
    std::vector<SoundGroupData> soundGroupsData;
    std::vector<SoundData> soundsData;
    std::string voiceVolumeConfigurationKey = "voiceVolume";
    FIELDS(AudioConfigNode, audio3DPoolSize, audioSourcePoolSize, defaultMasterVolume, defaultSoundsTypesVolumes, maximumFadeStepInFrames,
           masterVolumeConfigurationKey, musicVolumeConfigurationKey, predefinedSounds, sfxVolumeConfigurationKey, soundGroupsData,
           soundsData, voiceVolumeConfigurationKey)

    // The sounds of the group with that key, or else all sounds with that key; logs an error if there is neither. From then on, a group's
    // settings also apply to its sounds when they are played alone.
    std::vector<SoundData> FindSounds(const std::string& key);
};

}  // namespace Halvene::Audio::Configuration
