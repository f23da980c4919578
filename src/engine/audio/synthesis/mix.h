// Puts sounds together in a stereo room. A looping mix wraps around: what rings at its end goes on at its beginning.
#pragma once
#include "engine/audio/synthesis/materials.h"

#include <cstdint>

namespace Engine::Synthesis {

struct Place {
    float volume = 1;
    float pan = 0;      // -1: left, 1: right
    float echo = 0.2f;  // share that goes into the room
};

class Mix {
public:
    Mix(float seconds, bool loops);

    void Add(const Samples& sound, float atSeconds, Place place = {});
    // Both channels by turns, as loud as the ear is to find it (LUFS).
    std::vector<std::int16_t> Finish(float loudness, float roomSize);

private:
    float Loudness() const;

    Samples left_, right_, room_;
    bool loops_;
};

}  // namespace Engine::Synthesis
