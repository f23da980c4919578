// Writes down which instrument plays what, and when. Time is counted in eighths, eight to a bar.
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
    const Samples* drum;  // null for a note, which the following describe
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
    // `swing` delays the second eighth of each beat by this share of the beat, which makes the music stroll instead of march.
    explicit Band(float beatsPerMinute, float swing = 0) : eighth_(30 / beatsPerMinute), swing_(swing) {}

    // "c5 - a4 . | …": "-" holds a note, "." is a rest, and "|" is ignored.
    void PlayMelody(std::string_view notes, int fromBar, Instrument instrument, Place place, int transpose = 0);
    // `rhythm` has a character for each eighth of a bar: "x..x..x.". All notes are within the octave above `lowest`.
    void PlayChords(const std::vector<Chord>& chords, int fromBar, std::string_view rhythm, Instrument instrument, Place place,
                    int lowest = 55);
    // Digits are steps of the chord: 1 its root, 5 its fifth, 8 the root above.
    void PlayBass(const std::vector<Chord>& chords, int fromBar, std::string_view rhythm, Place place);
    // Digits from 1 to 9 give the loudness. A rhythm of 16 characters has two for each eighth.
    void PlayDrum(int fromBar, int bars, std::string_view rhythm, Samples drum, Place place);

    std::vector<Stroke> Strokes() const;  // sorted by time; valid as long as the band exists

private:
    float At(int bar, float eighths) const;
    void Play(Instrument instrument, int note, int eighths, float at, Place place);
    void Play(Stroke stroke);  // as a hand does: never exactly the same twice

    float eighth_;  // seconds
    float swing_;
    std::vector<Stroke> strokes_;
    std::set<Samples> drums_;
    Random random_{1};
};

}  // namespace Engine::Synthesis
