// The reverberation of a room, which continues from one stretch of a mix to the next.
#pragma once
#include "engine/audio/synthesis/materials.h"

#include <array>

namespace Engine::Synthesis {

struct Sides {
    Samples left, right;
    Samples room;  // what the room echoes
};

class Room {
public:
    explicit Room(float size);  // how long it rings, from 0 to below 1
    void Ring(Sides& sides);

private:
    // Repeats a sound, weaker and duller each time.
    struct Echo {
        Samples line;
        std::size_t place = 0;
        float dull = 0;
        float Next(float value, float feedback);
    };
    // Smears echoes without coloring them.
    struct Smear {
        Samples line;
        std::size_t place = 0;
        float Next(float value);
    };
    struct Wall {
        explicit Wall(int spread);
        float Next(float value, float size);
        std::vector<Echo> echoes;
        std::vector<Smear> smears;
        PassingFilter rumble{Keep::High, 28};
    };

    float size_;
    PassingFilter boom_{Keep::High, 200};  // deep tones would only boom
    std::array<Wall, 2> walls_{Wall(0), Wall(23)};
};

}  // namespace Engine::Synthesis
