/*
 * Starts sounds for scene events, by the key in the event's parameter or by the configured button
 * click, and does nothing if there is no audio service.
 */
#include "presentation/audio/commands.h"

#include "framework/core/core.h"
#include "framework/log/log.h"
#include "presentation/audio/audio_service.h"

namespace Halvene::Audio {

void AudioCommands::Play(const SoundParameter& parameter)
{
    if (auto* audio = Core::Audio()) audio->Play(parameter.soundKey);
}

void AudioCommands::PlayPredefinedButtonSound()
{
    auto* audio = Core::GetService<AudioService>();
    if (!audio) return;
    auto& key = audio->PredefinedSounds().buttonClick.key;
    // Caught here so that the log names the missing setting instead of an unknown key.
    if (key.empty()) Log::Error("PredefinedSound you're trying to play is undefined in the Audio Config Node.");
    else audio->Play(key);
}

}  // namespace Halvene::Audio
