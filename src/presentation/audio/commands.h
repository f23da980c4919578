// Sound commands for buttons and other events in scene files.
#pragma once
#include "framework/events/commands.h"

namespace Halvene::Audio {

struct SoundParameter final : Events::EventParameterComponent {
    std::string soundKey;
    FIELDS(SoundParameter, soundKey)
};

struct AudioCommands {
    static void Play(const SoundParameter& parameter);
    static void PlayPredefinedButtonSound();
};

}  // namespace Halvene::Audio
