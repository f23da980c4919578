#pragma once
#include "engine/audio/audio_clip.h"

#include <optional>

namespace Engine {

// The samples of a sound file: OGG, MP3, WAV or AIFF. Empty if it is damaged, longer than ten minutes or something else.
std::optional<AudioClip::Samples> DecodeSound(std::string_view bytes);

}  // namespace Engine
