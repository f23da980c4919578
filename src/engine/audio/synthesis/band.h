// Plays written music into a mix. Time is counted in eighths, eight to a bar.
#pragma once
#include "engine/audio/synthesis/mix.h"
#include "engine/audio/synthesis/voices.h"

#include <map>
#include <string_view>

namespace Engine::Synthesis {

using Instrument = Samples (*)(int note, float seconds);

struct Chord {
    int root = 0;             // 0: C
    std::vector<int> voices;  // semitones above the root
};
// "F6 Dm7 Gm7 C7 …", one for each bar.
std::vector<Chord> ParseChords(std::string_view text);

class Band {
public:
    // The second eighth of each beat comes late by the swing, which is a share of the beat: that makes people stroll, not march.
    Band(Mix& mix, float beatsPerMinute, float swing = 0) : mix_(mix), eighth_(30 / beatsPerMinute), swing_(swing) {}

    // "c5 - a4 . | …": a note, held by "-"; "." is a rest, "|" only for the eye.
    void PlayMelody(std::string_view notes, int fromBar, Instrument instrument, Place place, int transpose = 0);
    // The rhythm has a mark for each eighth of a bar: "x..x..x.". All notes lie in the octave above the lowest.
    void PlayChords(const std::vector<Chord>& chords, int fromBar, std::string_view rhythm, Instrument instrument, Place place,
                    int lowest = 55);
    // Digits are steps of the chord: 1 its root, 5 its fifth, 8 the root above.
    void PlayBass(const std::vector<Chord>& chords, int fromBar, std::string_view rhythm, Place place);
    // Digits from 1 to 9 are loudness. A rhythm of 16 marks has two to an eighth.
    void PlayDrum(int fromBar, int bars, std::string_view rhythm, const Samples& drum, Place place);

private:
    const Samples& Note(Instrument instrument, int note, int eighths);
    float At(int bar, float eighths) const;
    void Play(const Samples& sound, float at, Place place);  // as a hand does: never twice the same

    Mix& mix_;
    float eighth_;  // seconds
    float swing_;
    std::map<std::tuple<Instrument, int, int>, Samples> notes_;  // played before
    Random random_{1};
};

}  // namespace Engine::Synthesis
