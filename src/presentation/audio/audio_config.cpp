/*
 * Resolves a key to the sounds it stands for, a group taking precedence over single sounds with
 * the same key, and returns them as copies.
 */
#include "presentation/audio/audio_config.h"

#include "framework/log/log.h"

#include <algorithm>
#include <iterator>

namespace Halvene::Audio::Configuration {

std::vector<SoundData> AudioConfigNode::FindSounds(const std::string& key)
{
    std::vector<SoundData> found;
    auto group = std::ranges::find(soundGroupsData, key, &SoundGroupData::groupKey);
    if (group == soundGroupsData.end()) {
        std::ranges::copy_if(soundsData, std::back_inserter(found), [&](auto& sound) { return sound.key == key; });
        if (found.empty()) Log::ErrorFormat("There is no sound with a key: '{0}' in the Audio Config Node.", key);
        return found;
    }
    for (auto& member : group->soundsKeys.keys) {
        // This takes the first sound with the member's key, while a lookup without a group returns
        // all that share it.
        auto sound = std::ranges::find(soundsData, member, &SoundData::key);
        if (sound == soundsData.end()) {
            Log::ErrorFormat("The group '{0}' names a sound '{1}', which is not in the Audio Config Node.", key, member);
            continue;
        }
        if (group->overridePlaybackDataForSounds) sound->soundPlaybackData = group->soundPlaybackData;
        // Written to the node's entry before it is copied, so a sound in two groups has the order
        // of the group that was looked up last.
        sound->sequenceOfPlay = group->sequenceOfPlay;
        found.push_back(*sound);
    }
    return found;
}

}  // namespace Halvene::Audio::Configuration
