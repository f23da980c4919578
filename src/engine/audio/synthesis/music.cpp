#include "engine/audio/synthesis/music.h"

#include "engine/audio/synthesis/band.h"

namespace Engine::Synthesis {

// An easy bossa in F for strings and marimba: twice the tune, a bridge, the tune again.
void MenuTheme(Mix& mix)
{
    Band band(mix, 96);
    auto tune = ParseChords("Fmaj7 Dm7 Gm7 C7 Am7 D7 Gm7 C7");
    auto end = ParseChords("Fmaj7 Dm7 Gm7 C7 Am7 Dm7 Gm7 Fmaj7");
    auto bridge = ParseChords("Bbmaj7 C7 Am7 Dm7 Gm7 C7 Cm7 F7");
    constexpr std::string_view opening = "c5 - a4 c5 - d5 c5 - | a4 - - f4 g4 a4 - . | bb4 - g4 bb4 - c5 bb4 - | g4 - - e4 f4 g4 - . |";
    constexpr std::string_view question = "c5 - a4 c5 - e5 d5 c5 | d5 - c5 a4 f#4 - a4 - | bb4 a4 g4 - d5 - c5 bb4 | g4 - a4 bb4 - g4 . .";
    constexpr std::string_view answer = "c5 - a4 c5 - e5 d5 c5 | a4 - - f4 a4 - c5 - | bb4 d5 c5 bb4 - a4 g4 - | f4 - - - - . c5 a4";
    constexpr std::string_view middle = "d5 - - f5 - e5 d5 - | c5 - - e5 - d5 c5 - | c5 - e5 - a4 - - . | f5 - e5 d5 - a4 - . |"
                                        "bb4 - c5 d5 - f5 - d5 | e5 - d5 c5 - bb4 - g4 | eb5 - - c5 - d5 eb5 - | f5 - eb5 c5 - a4 . .";
    int bar = 0;
    for (auto& [chords, second] : {std::pair{tune, question}, {end, answer}, {bridge, middle}, {end, answer}}) {
        bool isBridge = bar == 16;
        auto lead = isBridge ? &ElectricPiano : &Pluck;
        if (!isBridge) band.PlayMelody(opening, bar, lead, {0.6f, -0.15f, 0.35f});
        band.PlayMelody(second, isBridge ? bar : bar + 4, lead, {0.6f, -0.15f, 0.35f});
        if (bar >= 8 && !isBridge) {  // the marimba joins in above
            band.PlayMelody(opening, bar, &Marimba, {0.25f, 0.35f, 0.4f}, 12);
            band.PlayMelody(second, bar + 4, &Marimba, {0.25f, 0.35f, 0.4f}, 12);
        }
        band.PlayChords(chords, bar, isBridge ? "x...x..." : "x..x..x..x..x...", isBridge ? &Pluck : &ElectricPiano, {0.1f, 0.25f, 0.3f});
        band.PlayChords(chords, bar, "x.......", &Pad, {isBridge ? 0.07f : 0.045f, 0, 0.5f});
        band.PlayBass(chords, bar, "1--55--1", {0.5f, 0, 0.03f});
        band.PlayDrum(bar, 8, "5232523252325233", Shaker(0.09f), {0.6f, 0.4f, 0.15f});
        band.PlayDrum(bar, 8, "7..3..6...6..5..", Woodblock(79), {0.16f, -0.45f, 0.35f});
        band.PlayDrum(bar, 8, "7..46..4", BassDrum(), {0.38f, 0, 0.05f});
        bar += 8;
    }
}

// A fast samba in D minor: brass calls, strings answer.
void MatchTheme(Mix& mix)
{
    Band band(mix, 126);
    auto verse = ParseChords("Dm7 Dm7 G7 G7 Bbmaj7 C7 Dm7 A7");
    auto chorus = ParseChords("Fmaj7 C7 Gm7 Dm7 Bbmaj7 C7 Dm7 Dm7");
    constexpr std::string_view call = "d5 . d5 f5 - d5 . . | . . . . . . . . | d5 . d5 g5 - f5 d5 . | . . . . . . . . |"
                                      "d5 . f5 d5 - f5 - . | e5 . g5 e5 - c5 - . | d5 - - - f5 - a5 - | g5 - e5 - c#5 - . .";
    constexpr std::string_view reply = ". . . . . . . . | a4 c5 d5 c5 a4 g4 a4 - | . . . . . . . . | b4 d5 f5 d5 b4 a4 g4 - ";
    constexpr std::string_view anthem = "a5 - - g5 f5 - c5 - | g5 - - f5 e5 - c5 - | bb4 - d5 - f5 - g5 - | f5 - - - - . a4 c5 |"
                                        "d5 - - f5 - d5 - . | e5 - - g5 - e5 - . | f5 - e5 - d5 - a4 - | d5 - - - - . . .";
    for (int bar = 0; bar < 32; bar += 8) {
        bool isChorus = bar % 16 == 8;
        auto& chords = isChorus ? chorus : verse;
        if (isChorus) {
            band.PlayMelody(anthem, bar, &Brass, {0.5f, 0.1f, 0.35f}, -12);
            band.PlayMelody(anthem, bar, &Marimba, {0.3f, -0.3f, 0.35f});
        } else {
            band.PlayMelody(call, bar, &Brass, {0.55f, 0.15f, 0.35f}, -12);
            band.PlayMelody(reply, bar, &Pluck, {0.6f, -0.3f, 0.3f});
        }
        band.PlayChords(chords, bar, isChorus ? "x..x..x." : "x..x.x..", &Pluck, {0.12f, -0.35f, 0.2f});
        band.PlayChords(chords, bar, "x.......", &Pad, {0.05f, 0.2f, 0.5f});
        band.PlayBass(chords, bar, "1-.81-51", {0.52f, 0, 0.02f});
        band.PlayDrum(bar, 8, "9...6...", BassDrum(), {0.55f, 0, 0.04f});
        band.PlayDrum(bar, 8, "....9......38...", Snare(), {0.2f, 0.1f, 0.25f});
        band.PlayDrum(bar, 8, "7343734373437346", Shaker(0.06f), {0.7f, 0.45f, 0.1f});
        band.PlayDrum(bar, 8, "..2.9..3", Surdo(38), {0.34f, -0.1f, 0.15f});
        band.PlayDrum(bar, 8, "7.7..7.7.7..7.7.", Woodblock(isChorus ? 88 : 83), {0.11f, -0.5f, 0.3f});
    }
}

// A fanfare that goes on as a dance.
void Win(Mix& mix)
{
    Band band(mix, 120);
    auto chords = ParseChords("C F C G Am F G C");
    constexpr std::string_view fanfare = "g4 g4 c5 - e5 - g5 - | a5 - g5 f5 - a5 - . | g5 - e5 g5 - e5 c5 - | d5 - - - - . g4 g4 |"
                                         "c5 - e5 - a5 - - g5 | f5 - a5 - c6 - a5 - | g5 - f5 d5 - b4 d5 - | c5 - - - - - . .";
    band.PlayMelody(fanfare, 0, &Brass, {0.5f, 0, 0.45f}, -12);
    band.PlayMelody(fanfare, 0, &Bell, {0.16f, 0.3f, 0.5f});
    band.PlayChords(chords, 0, "x..x..x.", &Pluck, {0.13f, -0.3f, 0.3f});
    band.PlayChords(chords, 0, "x.......", &Pad, {0.06f, 0, 0.5f});
    band.PlayBass(chords, 0, "1-.15-.5", {0.5f, 0, 0.02f});
    band.PlayDrum(0, 8, "9...7...", BassDrum(), {0.5f, 0, 0.05f});
    band.PlayDrum(0, 8, "....9.......9..4", Snare(), {0.22f, 0, 0.3f});
    band.PlayDrum(0, 8, "7353735373537356", Shaker(0.07f), {0.65f, 0.4f, 0.1f});
}

// A slow tune that does not make it worse.
void Lose(Mix& mix)
{
    Band band(mix, 80);
    auto chords = ParseChords("Am7 Fmaj7 C G Am7 Fmaj7 Dm7 G7");
    band.PlayMelody("e5 - - d5 c5 - - - | a4 - - - . . c5 d5 | e5 - - g5 e5 - d5 - | d5 - - - - - . . |"
                    "e5 - - d5 c5 - - - | a4 - - - . c5 b4 a4 | f4 - a4 - d5 - c5 - | b4 - - - - - . .",
                    0, &ElectricPiano, {0.45f, 0, 0.5f});
    band.PlayChords(chords, 0, "x...x...", &Pluck, {0.12f, -0.25f, 0.4f});
    band.PlayChords(chords, 0, "x.......", &Pad, {0.08f, 0.15f, 0.5f});
    band.PlayBass(chords, 0, "1----5--", {0.4f, 0, 0.05f});
    band.PlayDrum(0, 8, "4.2.4.2.", Shaker(0.12f), {0.4f, 0.3f, 0.3f});
}

}  // namespace Engine::Synthesis
