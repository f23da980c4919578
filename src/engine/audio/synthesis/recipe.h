// How a sound of the game is made, and how loud it stands among the others.
#pragma once
#include "engine/audio/synthesis/mix.h"

#include <span>
#include <string_view>

namespace Engine::Synthesis {

struct Recipe {
    std::string_view path;
    float seconds;
    float loudness;  // LUFS
    float room;      // how long it rings, from 0 to below 1
    void (*play)(Mix&);
    bool loops = false;
};

class Band;

// Music is made while it is heard, so it cannot be measured first.
struct Piece {
    std::string_view path;
    int bars;
    float beatsPerMinute, swing;
    float volume;  // gives it the loudness that stands beside it
    float room;
    void (*write)(Band&);
    float Seconds() const { return static_cast<float>(bars) * 240 / beatsPerMinute; }
};

// What has a pitch is in F and avoids half steps, so that it sounds well over any music of the game.
std::span<const Recipe> MatchSounds();
std::span<const Recipe> MenuSounds();
std::span<const Piece> Music();

}  // namespace Engine::Synthesis
