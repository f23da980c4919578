// Writes down who plays what when. Time is counted in eighths, eight to a bar.
#pragma once
#include "engine/audio/synthesis/mix.h"
#include "engine/audio/synthesis/voices.h"

#include <set>
#include <string_view>

namespace Engine::Synthesis {

using Instrument = Samples (*)(int note, float seconds);

struct Stroke {
    float at;  // seconds
    Place place;
    const Samples* drum;  // or a note:
    Instrument instrument = nullptr;
    int note = 0;
    float seconds = 0;
};

struct Chord {
    int root = 0;             // 0: C
    std::vector<int> voices;  // semitones above the root
};
// "F6 Dm7 Gm7 C7 …", one for each bar.
std::vector<Chord> ParseChords(std::string_view text);

class Band {
public:
    // The second eighth of each beat comes late by the swing, which is a share of the beat: that makes people stroll, not march.
    explicit Band(float beatsPerMinute, float swing = 0) : eighth_(30 / beatsPerMinute), swing_(swing) {}

    // "c5 - a4 . | …": a note, held by "-"; "." is a rest, "|" only for the eye.
    void PlayMelody(std::string_view notes, int fromBar, Instrument instrument, Place place, int transpose = 0);
    // The rhythm has a mark for each eighth of a bar: "x..x..x.". All notes lie in the octave above the lowest.
    void PlayChords(const std::vector<Chord>& chords, int fromBar, std::string_view rhythm, Instrument instrument, Place place,
                    int lowest = 55);
    // Digits are steps of the chord: 1 its root, 5 its fifth, 8 the root above.
    void PlayBass(const std::vector<Chord>& chords, int fromBar, std::string_view rhythm, Place place);
    // Digits from 1 to 9 are loudness. A rhythm of 16 marks has two to an eighth.
    void PlayDrum(int fromBar, int bars, std::string_view rhythm, Samples drum, Place place);

    std::vector<Stroke> Strokes() const;  // in the order of their times; they last as long as the band

private:
    float At(int bar, float eighths) const;
    void Play(Instrument instrument, int note, int eighths, float at, Place place);
    void Play(Stroke stroke);  // as a hand does: never twice the same

    float eighth_;  // seconds
    float swing_;
    std::vector<Stroke> strokes_;
    std::set<Samples> drums_;
    Random random_{1};
};

}  // namespace Engine::Synthesis
