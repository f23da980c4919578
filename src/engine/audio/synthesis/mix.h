// Mixes sounds in a stereo room. A looping mix wraps around: what still rings at its end continues at its beginning.
#pragma once
#include "engine/audio/synthesis/room.h"

#include <cstdint>

namespace Engine::Synthesis {

struct Place {
    float volume = 1;
    float pan = 0;      // -1: left, 1: right
    float echo = 0.2f;  // share that the room echoes
};

class Mix {
public:
    Mix(float seconds, bool loops);

    void Add(const Samples& sound, float atSeconds, Place place = {});
    // Both channels, interleaved, with this perceived loudness (LUFS).
    std::vector<std::int16_t> Finish(float loudness, float roomSize);
    Sides Cut(std::size_t count);  // removes and returns its beginning; the rest moves up, which leaves silence at its end

private:
    Sides sides_;
    bool loops_;
};

float LoudnessOf(const Sides& sides, bool asAWhole);  // if false, that of its loudest 0.4 seconds
// Both channels, interleaved. Peaks are compressed, not clipped, which leaves headroom for other sounds.
std::vector<std::int16_t> ForDevice(const Sides& sides, float gain);

}  // namespace Engine::Synthesis
