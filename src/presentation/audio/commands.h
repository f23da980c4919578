// What buttons and other events in a scene's file can play.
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
