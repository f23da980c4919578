/*
 * Writes four pieces down as strings of notes, chords and rhythms, and has a Band play them. Each
 * piece parses its chords and then lays melodies, accompaniment and drums over the same numbered
 * bars. The calls name the bar at which they start, so it is these numbers that keep the layers
 * together. Menu and Match walk through sections of eight bars with a running bar count, while Win
 * and NotWon stretch one list of chords over the whole piece. Music() hands out the table that
 * connects the functions with their names and settings.
 */
#include "engine/audio/synthesis/band.h"
#include "engine/audio/synthesis/recipe.h"
#include "engine/audio/synthesis/voices.h"

namespace Engine::Synthesis {

namespace {

// The theme that all pieces share: the game's four notes climb step by step and fall back, first with a question, then with an answer.
constexpr std::string_view climb = "c5 . b4 c5 - f5 - d5 | - . c5 a4 - - . . | d5 . c#5 d5 - g5 - e5 | - . d5 bb4 - - . . |";
// Like the other phrases of the theme, four bars of eight entries, where rests and held notes
// count too. An entry too few or too many would shift all that follows it against the chords. It
// closes on c5 over C7, which leaves it open.
constexpr std::string_view question = "e5 . d#5 e5 - a5 - f5 | - . e5 c5 - - . . | d5 - bb4 - g4 - a4 bb4 | c5 - - - . . . . |";
// Closes on f4 over F6, the home chord, so it sounds finished where the question doesn't.
constexpr std::string_view answer = "a5 - g5 f5 - d5 - f5 | - - . db5 - bb4 - . | c5 - a4 c5 - bb4 - g4 | f4 - - - . . . . |";
// Eight chords for eight bars, one for each: four under the climb and four under the question or
// the answer that follows.
constexpr std::string_view questionChords = "F6 Dm7 Gm7 C7 Am7 Dm7 Gm7 C7";
constexpr std::string_view answerChords = "F6 Dm7 Gm7 C7 Bb6 Bbm6 C7 F6";
// What another instrument throws in while the theme pauses for breath.
constexpr std::string_view replies = ". . . . . . . . | . . . . . f5 a5 c6 | . . . . . . . . | . . . . . g5 bb5 c6 |";

// An easy stroll: somebody whistles, somebody else joins in, then the brass takes over, and in between there is time to breathe.
void Menu(Band& band)
{
    // Six sections of eight bars make the 48 of this piece: asks from bar 0, answers from 8,
    // bridge from 16, rest from 24, answers again from 32 and evening from 40. The melodies below
    // are placed by these numbers, the accompaniment by the loop at the end, so a section can't be
    // moved in one place alone.
    auto asks = ParseChords(questionChords), answers = ParseChords(answerChords);
    auto bridge = ParseChords("Bb6 C7 Am7 Dm7 Gm7 Bbm6 C7 C7"), rest = ParseChords("F6 F6 Bb6 Bb6 F6 Dm7 Gm7 C7");
    auto evening = ParseChords("Bb6 C7 Am7 Dm7 Gm7 C7 F6 C7");
    constexpr std::string_view middle = "d5 - c#5 - d5 - f5 - | e5 - - - c5 - - - | c5 - b4 - c5 - e5 - | d5 - - - a4 - - - |"
                                        "bb4 - a4 - bb4 - d5 - | db5 - - - bb4 - - - | c5 - - d5 - - e5 - | g5 - - - - - . .";
    constexpr std::string_view clockwork = "c5 . a4 . f4 . a4 . | c5 . a4 . . f4 g4 . | d5 . bb4 . f4 . bb4 . | d5 . bb4 . . f4 a4 . |"
                                           "c5 . a4 . f4 . a4 . | c5 . a4 . . d5 c5 . | bb4 . g4 . d4 . g4 . | . . . . g4 a4 bb4 b4";
    constexpr std::string_view stroll = ". . d5 - f5 - g5 - | e5 - - - . . . . | . . c5 - e5 - g5 - | f5 - - - . . . . |"
                                        ". . bb4 - d5 - f5 - | e5 - - d5 c5 - . . | a4 - c5 - f5 - - - | e5 - - - . . . .";
    constexpr std::string_view steps = ". . . . . . . . | . . . . c5 bb4 g4 . | . . . . . . . . | . . . . d5 c5 a4 . |"
                                       ". . . . . . . . | . . . . . . c5 . | . . . . . . . . | . . . . g4 a4 bb4 b4";
    // A second voice below the theme. Its first four bars have the same rhythm as the climb, note
    // for note, so the two whistle together.
    constexpr std::string_view friends = "a4 . g#4 a4 - d5 - a4 | - . a4 f4 - - . . | bb4 . a4 bb4 - d5 - c5 | - . bb4 g4 - - . . |"
                                         "f5 - e5 d5 - bb4 - - | db5 - . bb4 - g4 - . | g4 - f4 g4 - g4 - e4 | c4 - - - . . . .";
    for (auto [notes, bar] : {std::pair{climb, 0}, {question, 4}, {climb, 8}, {answer, 12}})
        band.PlayMelody(notes, bar, &Lips, {0.3f, -0.15f, 0.45f}, 12);
    band.PlayMelody(friends, 8, &Lips, {0.16f, 0.35f, 0.5f}, 12);  // somebody joins in
    // The replies stay silent in the first and third bar and come in late in the second and
    // fourth, when the climb has reached its last note.
    band.PlayMelody(replies, 8, &Marimba, {0.2f, 0.4f, 0.4f}, -12);
    band.PlayMelody(middle, 16, &ElectricPiano, {0.34f, 0.1f, 0.45f});
    band.PlayMelody(clockwork, 24, &Marimba, {0.4f, -0.2f, 0.4f});
    // The theme returns in full, with the brass in two octaves, the lower one a little softer, and
    // the whistling faintly above it.
    for (auto [notes, bar] : {std::pair{climb, 32}, {answer, 36}}) {
        for (int below : {0, 12}) band.PlayMelody(notes, bar, &Brass, {below ? 0.2f : 0.28f, 0.15f, 0.4f}, -below);
        band.PlayMelody(notes, bar, &Lips, {0.14f, -0.3f, 0.5f}, 12);
    }
    band.PlayMelody(stroll, 40, &Mute, {0.32f, 0.1f, 0.45f}, -12);
    band.PlayMelody(steps, 40, &Marimba, {0.35f, -0.3f, 0.4f});

    Random random(6);
    int bar = 0;
    // The order of this list is the form of the piece. Sections are told apart by address, so
    // `answers` can appear twice and be treated alike, and where its two turns differ, the bar
    // decides.
    for (auto* chords : {&asks, &answers, &bridge, &rest, &answers, &evening}) {
        // True from bar 16 to 31: sparser chords and bass, softer drums and no woodblock, so that
        // the middle can breathe.
        bool isCalm = chords == &bridge || chords == &rest;
        band.PlayChords(*chords, bar, isCalm ? "x...x.x." : "x..x..x..x..x...", &Pluck, {isCalm ? 0.1f : 0.13f, 0.3f, 0.3f});
        band.PlayChords(*chords, bar, "x.......", &Pad, {0.045f, -0.2f, 0.5f}, 51);
        band.PlayBass(*chords, bar, isCalm ? "1---5---" : "1--55--1", {isCalm ? 0.32f : 0.42f, 0, 0.03f});
        band.PlayDrum(bar, 8, "5232523252325233", Shaker(0.09f), {isCalm ? 0.5f : 0.75f, 0.4f, 0.15f});
        band.PlayDrum(bar, 8, "..3...6.", Surdo(41), {isCalm ? 0.28f : 0.42f, -0.1f, 0.1f});
        if (!isCalm) band.PlayDrum(bar, 8, "7..3..6...6..5..", Woodblock(74), {0.24f, -0.45f, 0.35f});
        // These are the two turns of `answers`. The second also gets a tamborim, which makes the
        // return of the theme the fullest part.
        if (bar == 8 || bar == 32) band.PlayDrum(bar, 8, "..6...7.", Clap(random), {0.6f, -0.3f, 0.4f});  // fingers snap
        if (bar == 32) band.PlayDrum(bar, 8, "..6...6.", Tamborim(), {0.3f, 0.2f, 0.3f});
        bar += 8;
    }
}

// A samba for ninety seconds of football: the theme in minor, the brass against the rest, and the theme in major.
void Match(Band& band)
{
    // Again six sections of eight bars: verse, quarrel, chorus, drums, then verse and chorus once
    // more from bars 32 and 40. The melodies are chosen inside the loop here, so they move along
    // if the order changes, unlike the tests on bar numbers.
    auto verse = ParseChords("Dm7 Bb6 C7 C7 F6 Dm7 Gm7 A7"), quarrel = ParseChords("Dm7 G7 Dm7 G7 Bb6 C7 Dm7 A7");
    auto chorus = ParseChords(answerChords), drums = ParseChords("Dm7 Dm7 G7 G7 Dm7 Dm7 Bb6 A7");
    constexpr std::string_view dark = "a4 . g#4 a4 - d5 - bb4 | - . a4 f4 - - . . | bb4 . a4 bb4 - e5 - c5 | - . bb4 g4 - - . . |"
                                      "c5 . b4 c5 - f5 - d5 | - . c5 a4 - - . . | bb4 - d5 - g5 - f5 d5 | e5 - c#5 - a4 - . .";
    constexpr std::string_view echoes = ". . . . . . . . | . . . . . d5 f5 a5 | . . . . . . . . | . . . . . e5 g5 bb5 |"
                                        ". . . . . . . . | . . . . . c5 f5 a5 | . . . . . . . . | . . . . . . c#5 e5";
    // The second and fourth bars are empty, and the retorts fill exactly these. From the fifth bar
    // on the calls go on without a gap, which is why the retorts are half as long.
    constexpr std::string_view calls = "d5 . c#5 d5 - a4 . . | . . . . . . . . | d5 . c#5 d5 - f5 . . | . . . . . . . . |"
                                       "f5 - d5 f5 - d5 bb4 - | g5 - e5 g5 - e5 c5 - | d5 . c#5 d5 - a5 - f5 | e5 - - c#5 - - a4 -";
    constexpr std::string_view retorts = ". . . . . . . . | g4 b4 d5 b4 . d5 g4 . | . . . . . . . . | g4 b4 d5 f5 . d5 b4 . |";
    constexpr std::string_view low = "d4 - - - - - - - | f4 - - - d4 - - - | e4 - - - - - - - | g4 - - - e4 - - - |"
                                     "f4 - - - - - - - | a4 - - - f4 - - - | g4 - - - bb4 - - - | a4 - - - c#4 - - -";
    // Made once and played in all the sections, instead of being synthesized again on each pass of
    // the loop.
    auto surdo = Surdo(38), bassDrum = BassDrum(), snare = Snare(), shaker = Shaker(0.06f), tamborim = Tamborim(),
         cymbal = Cymbal(1.8f, 0.002f);
    Random random(5);
    int bar = 0;
    for (auto* chords : {&verse, &quarrel, &chorus, &drums, &verse, &chorus}) {
        // The second verse and the second chorus. They repeat the notes of the first ones, so the
        // extra low voice, the louder high brass and the bells of the agogo are what raises them
        // above those.
        bool isLate = bar >= 32;
        if (chords == &verse) {
            band.PlayMelody(dark, bar, &Brass, {0.38f, 0.1f, 0.35f});
            if (isLate) band.PlayMelody(low, bar, &Brass, {0.24f, -0.3f, 0.35f}, -12);
            band.PlayMelody(echoes, bar, &Marimba, {0.3f, -0.35f, 0.4f}, -12);
        } else if (chords == &quarrel) {
            for (int below : {0, 12}) band.PlayMelody(calls, bar, &Brass, {0.3f, 0.15f, 0.35f}, -below);
            band.PlayMelody(retorts, bar, &Pluck, {0.5f, -0.35f, 0.35f});
            band.PlayMelody(retorts, bar, &Marimba, {0.25f, -0.35f, 0.35f}, 12);
        } else if (chords == &chorus) {
            // The tune lies in the lower octave. The brass at written pitch merely colors it the
            // first time, at 0.12, and doubles to 0.24 the second time.
            for (auto part : {std::pair{climb, 0}, {answer, 4}}) {
                band.PlayMelody(part.first, bar + part.second, &Brass, {0.4f, 0.1f, 0.4f}, -12);
                band.PlayMelody(part.first, bar + part.second, &Brass, {isLate ? 0.24f : 0.12f, -0.2f, 0.4f});
                band.PlayMelody(part.first, bar + part.second, &Marimba, {0.25f, -0.3f, 0.35f});
            }
        }
        // No melody belongs to this section, so none of the branches above applies to it. The
        // percussion comes forward instead, and the electric piano takes over the chords from the
        // plucked strings.
        bool isDrums = chords == &drums;
        band.PlayChords(*chords, bar, isDrums ? "x.....x." : "x..x..x.", isDrums ? &ElectricPiano : &Pluck,
                        {isDrums ? 0.17f : 0.11f, -0.35f, 0.25f});
        band.PlayChords(*chords, bar, "x.......", &Pad, {0.05f, 0.2f, 0.5f}, 51);
        band.PlayBass(*chords, bar, isDrums ? "1-...1-5" : "1-.81-51", {0.45f, 0, 0.02f});
        band.PlayDrum(bar, 8, "..2.9..3", surdo, {0.5f, -0.1f, 0.12f});
        band.PlayDrum(bar, 8, "9...6...", bassDrum, {0.65f, 0, 0.04f});
        band.PlayDrum(bar, 8, "4114411441144146", snare, {isDrums ? 0.4f : 0.3f, 0.1f, 0.2f});
        band.PlayDrum(bar, 8, "7343734373437346", shaker, {0.6f, 0.45f, 0.1f});
        // Left out of the first verse, so that something is still to come at bar 8.
        if (bar > 0) band.PlayDrum(bar, 8, "7.7.77.7.7.77.7.", tamborim, {isDrums ? 0.5f : 0.28f, 0.35f, 0.25f});
        if (isDrums || isLate) {
            // The two bells share one rhythm: the high one strikes at positions 0, 3 and 6 of the
            // pattern, the low one at 9, 11 and 14, so they don't meet.
            band.PlayDrum(bar, 8, "7..7..7.........", Agogo(81), {isDrums ? 0.26f : 0.1f, -0.5f, 0.3f});
            band.PlayDrum(bar, 8, ".........7.7..7.", Agogo(77), {isDrums ? 0.26f : 0.1f, -0.5f, 0.3f});
        }
        // Kept for the last chorus. Clap() is called once for each side with the same generator,
        // so that the two sides needn't be copies of each other.
        if (bar == 40)
            for (float side : {-0.6f, 0.5f}) band.PlayDrum(bar, 8, "..9...9.", Clap(random), {0.45f, side, 0.35f});
        // Falls on the eighth bar of the section and comes on top of the regular snare. Its digits
        // rise to 9, towards the cymbal that opens the next section.
        band.PlayDrum(bar + 7, 1, "........4.5.6789", snare, {0.4f, 0.1f, 0.2f});  // leads into the next part
        band.PlayDrum(bar, 1, "9.......", cymbal, {0.3f, 0.3f, 0.4f});
        bar += 8;
    }
}

// A fanfare that turns into a street party.
void Win(Band& band)
{
    // One chord for each of the 24 bars, grouped like the six phrases of four bars below. The
    // closing C7 pulls back to the F6 at the start, so the piece can be repeated.
    auto chords = ParseChords("F6 F6 Gm7 C7 F6 Dm7 Gm7 C7 Am7 Dm7 Gm7 C7 F6 Dm7 Gm7 C7 Bb6 Bbm6 C7 F6 Bb6 C7 F6 C7");
    constexpr std::string_view fanfare = "c5 . b4 c5 - f5 - - | - - . c5 f5 a5 - - | g5 - f5 d5 - bb4 - d5 | e5 - - g5 - - . . |";
    constexpr std::string_view onceMore = "f5 - d5 f5 - d5 - f5 | g5 - e5 g5 - e5 - g5 | a5 - - - f5 - - - | g5 - - - . . . .";
    // Each phrase is played three times over: by the brass an octave down as the main voice, by
    // the brass at written pitch and by a quiet bell. The higher brass steps back to 0.1 in bars 4
    // to 11, so that the later return of the theme has room to grow.
    for (auto [notes, bar] : {std::pair{fanfare, 0}, {climb, 4}, {question, 8}, {climb, 12}, {answer, 16}, {onceMore, 20}}) {
        band.PlayMelody(notes, bar, &Brass, {0.42f, 0.1f, 0.4f}, -12);
        band.PlayMelody(notes, bar, &Brass, {bar == 0 || bar >= 12 ? 0.22f : 0.1f, -0.2f, 0.4f});
        band.PlayMelody(notes, bar, &Bell, {0.1f, 0.35f, 0.5f});
    }
    // The two places where the climb is played, as the replies are made to fit its pauses.
    for (int bar : {4, 12}) band.PlayMelody(replies, bar, &Marimba, {0.3f, -0.4f, 0.4f}, -12);
    band.PlayChords(chords, 0, "x..x..x.", &Pluck, {0.13f, -0.3f, 0.3f});
    band.PlayChords(chords, 0, "x.......", &Pad, {0.06f, 0, 0.5f}, 51);
    band.PlayBass(chords, 0, "1-.15-.5", {0.45f, 0, 0.02f});
    band.PlayDrum(0, 24, "9...7...", BassDrum(), {0.65f, 0, 0.05f});
    band.PlayDrum(0, 24, "....9.......9..4", Snare(), {0.34f, 0, 0.3f});
    // The surdo and the claps wait for bar 4 and last 20 bars, up to the end: the fanfare comes
    // first, then the party.
    band.PlayDrum(4, 20, "..2.9..3", Surdo(41), {0.45f, -0.1f, 0.12f});
    band.PlayDrum(0, 24, "7353735373537356", Shaker(0.07f), {0.65f, 0.4f, 0.1f});
    for (int bar : {0, 4, 12, 20}) band.PlayDrum(bar, 1, "9.......", Cymbal(1.8f, 0.002f), {0.4f, -0.2f, 0.4f});
    // The bars just before the cymbals at 4, 12 and 20, and the very last one, which leads back to
    // the cymbal at bar 0 when the piece is repeated.
    for (int bar : {3, 11, 19, 23}) band.PlayDrum(bar, 1, "........4.5.6789", Snare(), {0.45f, 0, 0.3f});
    Random random(5);
    for (float side : {-0.6f, 0.1f, 0.6f}) band.PlayDrum(4, 20, "..9...9.", Clap(random), {0.5f, side, 0.35f});
}

// The same four notes, slower: better luck next time. It is also played after a draw, so it consoles more than it mourns.
void NotWon(Band& band)
{
    // Sixteen chords for sixteen bars: `first` covers the first eight and `second` the rest.
    auto chords = ParseChords("Dm7 Bb6 F6 C7 Bb6 C7 Gm7 C7 Am7 Dm7 Am7 Gm7 C7 F6 Bbm6 C7");
    // The climb at half speed: what took one bar there takes two here, so the d5 that ended its
    // first bar now comes in the middle of the second. The fourth and eighth bars are left empty.
    constexpr std::string_view first = "c5 - - b4 c5 - - - | f5 - - - d5 - - - | c5 - - - a4 - - - | . . . . . . . . |"
                                       "d5 - - c#5 d5 - - - | g5 - - - e5 - - - | d5 - - - bb4 - - - | . . . . . . . . |";
    constexpr std::string_view second = "e5 - - d#5 e5 - - - | a5 - - - f5 - - - | e5 - d5 - c5 - a4 - | bb4 - - - d5 - - - |"
                                        "c5 - g4 - bb4 - e4 - | f4 - - - - - . . | db5 - - - - - bb4 - | c5 - - - . . . .";
    // Speaks in just those two empty bars, with three rising notes that lead into the next phrase.
    constexpr std::string_view comfort = ". . . . . . . . | . . . . . . . . | . . . . . . . . | . . g4 . a4 . bb4 . |"
                                         ". . . . . . . . | . . . . . . . . | . . . . . . . . | . . bb4 . c5 . d5 .";
    band.PlayMelody(first, 0, &ElectricPiano, {0.5f, -0.1f, 0.5f});
    band.PlayMelody(comfort, 0, &Marimba, {0.3f, 0.3f, 0.45f});
    // The muted voice joins an octave below the piano, which goes on with the tune more softly
    // than before. The second half gets warmer this way without getting faster.
    band.PlayMelody(second, 8, &Mute, {0.36f, 0.15f, 0.5f}, -12);
    band.PlayMelody(second, 8, &ElectricPiano, {0.3f, -0.1f, 0.5f});
    band.PlayChords(chords, 0, "x..x.x..", &Pluck, {0.12f, -0.3f, 0.4f});
    band.PlayChords(chords, 0, "x.......", &Pad, {0.08f, 0.15f, 0.5f}, 51);
    band.PlayBass(chords, 0, "1----5--", {0.5f, 0, 0.05f});
    // A shaker and one soft surdo are all the percussion there is, which keeps the piece calm.
    band.PlayDrum(0, 16, "4.2.4.2.", Shaker(0.12f), {0.6f, 0.3f, 0.3f});
    band.PlayDrum(0, 16, "....5...", Surdo(41), {0.4f, 0, 0.15f});
}

// The first number is the length in bars and has to agree with what the function plays: 48 for the
// six sections of Menu and Match, 24 for the chords of Win, 16 for those of NotWon. Whoever adds a
// section changes it here too.
constexpr Piece pieces[] = {
    {"Music/Menu", 48, 100, 0.05f, 0.396f, 0.76f, Menu},  // -22 LUFS
    {"Music/Match", 48, 120, 0, 0.288f, 0.7f, Match},     // -23
    {"Music/Win", 24, 120, 0, 0.41f, 0.76f, Win},         // -19
    {"Music/NotWon", 16, 84, 0, 0.346f, 0.82f, NotWon},   // -21
};

}  // namespace

// Refers to the constant table without copying it, so the span stays valid for as long as the
// program runs.
std::span<const Piece> Music() { return pieces; }

}  // namespace Engine::Synthesis
