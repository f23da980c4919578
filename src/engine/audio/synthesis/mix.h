// Puts sounds together in a stereo room. A looping mix wraps around: what rings at its end goes on at its beginning.
#pragma once
#include "engine/audio/synthesis/room.h"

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
    Sides Cut(std::size_t count);  // from its beginning; what follows moves up, and there is room again at its end

private:
    Sides sides_;
    bool loops_;
};

float LoudnessOf(const Sides& sides, bool asAWhole);  // else that of its loudest 0.4 seconds
// Both channels by turns. Peaks are bent, not cut; above there is room for other sounds.
std::vector<std::int16_t> ForDevice(const Sides& sides, float gain);

}  // namespace Engine::Synthesis
