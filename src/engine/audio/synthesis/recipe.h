// How a sound of the game is made, and how loud it is compared to the others.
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

// Music is synthesized while it plays, so its loudness can't be measured first.
struct Piece {
    std::string_view path;
    int bars;
    float beatsPerMinute, swing;
    float volume;  // results in the loudness noted in music.cpp
    float room;
    void (*write)(Band&);
    float Seconds() const { return static_cast<float>(bars) * 240 / beatsPerMinute; }
};

// Pitched sounds are in F and avoid semitones, so that they sound good with all of the game's music.
std::span<const Recipe> MatchSounds();
std::span<const Recipe> MenuSounds();
std::span<const Piece> Music();

}  // namespace Engine::Synthesis
