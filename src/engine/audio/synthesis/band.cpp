/*
 * Turns short texts of notes, chords and rhythms into a list of timed strokes. The PlayMelody,
 * PlayChords, PlayBass and PlayDrum methods walk through their text in steps, let At turn bar and
 * step into seconds, and pass the result to Play, which varies it slightly and stores it. Bars
 * have eight eighths. Parts can be added in whatever order, because Strokes sorts them by time.
 */
#include "engine/audio/synthesis/band.h"

namespace Engine::Synthesis {

namespace {
// Bar lines count as spaces, so they only help the reader and aren't checked against the length of
// a bar.
std::vector<std::string_view> Words(std::string_view text)
{
    std::vector<std::string_view> words;
    while (true) {
        auto begin = text.find_first_not_of(" |");
        if (begin == text.npos) return words;
        auto end = std::min(text.find_first_of(" |", begin), text.size());
        words.push_back(text.substr(begin, end - begin));
        text.remove_prefix(end);
    }
}

// Removes "c", "f#" or "Bb" from the front and returns its semitone, 0 for C.
int TakePitch(std::string_view& word)
{
    constexpr int steps[] = {9, 11, 0, 2, 4, 5, 7};
    // Setting bit 32 makes the letter lowercase, and the table starts at A. "Bb" gives 11 - 1 =
    // 10. The word must start with a letter from A to G.
    int pitch = steps[(word[0] | 32) - 'a'];
    word.remove_prefix(1);
    if (word.starts_with('#')) ++pitch, word.remove_prefix(1);
    else if (word.starts_with('b')) --pitch, word.remove_prefix(1);
    return pitch;
}
}  // namespace

std::vector<Chord> ParseChords(std::string_view text)
{
    const std::pair<std::string_view, std::vector<int>> kinds[] = {
        {"6", {0, 4, 7, 9}}, {"7", {0, 4, 7, 10}}, {"m6", {0, 3, 7, 9}}, {"m7", {0, 3, 7, 10}}};
    std::vector<Chord> chords;
    for (auto word : Words(text)) {
        int root = TakePitch(word);
        // What is left after the root must be exactly one of the four kinds: "Bbm7" has root 10
        // and the steps 0, 3, 7 and 10.
        chords.push_back({root, std::ranges::find(kinds, word, &std::pair<std::string_view, std::vector<int>>::first)->second});
    }
    return chords;
}

float Band::At(int bar, float eighths) const
{
    float withinBeat = eighths / 2 - std::floor(eighths / 2);
    // Delays what lies between beats: nothing on the beat, the full swing_ * 2 of an eighth at its
    // middle, and half of that a sixteenth before or after.
    float late = swing_ * 2 * (1 - 2 * std::abs(withinBeat - 0.5f));
    return (static_cast<float>(bar * 8) + eighths + late) * eighth_;
}

void Band::Play(Instrument instrument, int note, int eighths, float at, Place place)
{
    // Slightly shorter than written, which leaves a small gap before the next note.
    Play({at, place, nullptr, instrument, note, static_cast<float>(eighths) * eighth_ * 0.95f});
}

void Band::Play(Stroke stroke)
{
    stroke.place.volume *= random_.Between(0.88f, 1.08f);
    stroke.at += random_.Between(0.0f, 0.008f);
    strokes_.push_back(std::move(stroke));
}

std::vector<Stroke> Band::Strokes() const
{
    auto strokes = strokes_;
    std::ranges::sort(strokes, {}, &Stroke::at);
    return strokes;
}

void Band::PlayMelody(std::string_view notes, int fromBar, Instrument instrument, Place place, int transpose)
{
    auto words = Words(notes);
    for (std::size_t i = 0; i < words.size(); ++i) {
        auto word = words[i];
        // A dash has already been counted in the length of the note before it, and a dot is a
        // rest. Both still take up an eighth.
        if (word == "-" || word == ".") continue;
        int pitch = TakePitch(word);
        // The octave digit is required. "a4" gives 9 + 5 * 12 = 69.
        int note = pitch + (word[0] - '0' + 1) * 12 + transpose;
        // Counts the dashes that follow: "c4 - - e4" holds the first note for 3 eighths.
        int eighths = 1;
        while (i + static_cast<std::size_t>(eighths) < words.size() && words[i + static_cast<std::size_t>(eighths)] == "-") ++eighths;
        auto accented = place;
        if (i % 2 == 1 && eighths == 1) accented.volume *= 0.85f;
        Play(instrument, note, eighths, At(fromBar, static_cast<float>(i)), accented);
    }
}

void Band::PlayChords(const std::vector<Chord>& chords, int fromBar, std::string_view rhythm, Instrument instrument, Place place,
                      int lowest)
{
    for (std::size_t bar = 0; bar < chords.size(); ++bar)
        for (std::size_t i = 0; i < 8; ++i) {
            auto mark = rhythm[(bar * 8 + i) % rhythm.size()];
            if (mark != 'x') continue;
            // Looks for the next stroke within this bar only. In "x..x..x." the chords last 3, 3
            // and 2 eighths.
            auto end = rhythm.substr((bar * 8) % rhythm.size(), 8).find('x', i + 1);
            int eighths = static_cast<int>((end == rhythm.npos ? 8 : end) - i);
            auto accented = place;
            // The first and fifth eighths are loudest, the other even steps a little softer and
            // the offbeats softest.
            if (i % 4 != 0) accented.volume *= i % 2 ? 0.75f : 0.9f;
            for (float late = 0; int voice : chords[bar].voices) {
                // Moves each voice by octaves into the twelve semitones from `lowest` up. With 55,
                // a C7 of 48, 52, 55 and 58 becomes 60, 64, 55 and 58.
                int note = 48 + chords[bar].root + voice;
                while (note < lowest) note += 12;
                while (note >= lowest + 12) note -= 12;
                Play(instrument, note, eighths, At(fromBar + static_cast<int>(bar), static_cast<float>(i)) + late, accented);
                // The voices follow each other by 8 milliseconds, like a strum.
                late += 0.008f;
            }
        }
}

void Band::PlayBass(const std::vector<Chord>& chords, int fromBar, std::string_view rhythm, Place place)
{
    for (std::size_t bar = 0; bar < chords.size(); ++bar)
        for (std::size_t i = 0; i < 8; ++i) {
            auto mark = rhythm[(bar * 8 + i) % rhythm.size()];
            if (mark == '.' || mark == '-') continue;
            // Roots above G go an octave lower to stay deep: G is 43, but A is 33. A '5' plays the
            // fifth and an '8' the octave.
            int note = chords[bar].root + (chords[bar].root > 7 ? 24 : 36) + (mark == '5' ? 7 : mark == '8' ? 12 : 0);
            int eighths = 1;
            while (i + static_cast<std::size_t>(eighths) < 8 &&
                   rhythm[(bar * 8 + i + static_cast<std::size_t>(eighths)) % rhythm.size()] == '-')
                ++eighths;
            Play(&Bass, note, eighths, At(fromBar + static_cast<int>(bar), static_cast<float>(i)), place);
        }
}

void Band::PlayDrum(int fromBar, int bars, std::string_view rhythm, Samples drum, Place place)
{
    // The strokes point to the stored drum, so it has to stay in drums_ for as long as they are
    // used.
    auto* sound = &*drums_.insert(std::move(drum)).first;
    // A rhythm whose length is a multiple of 16 is read as sixteenths, others as eighths. Mark 3
    // of sixteenths is thus at 1.5 eighths.
    int marksEachBar = rhythm.size() % 16 == 0 ? 16 : 8;
    for (int mark = 0; mark < bars * marksEachBar; ++mark) {
        char loudness = rhythm[static_cast<std::size_t>(mark) % rhythm.size()];
        if (loudness == '.') continue;
        auto hit = place;
        // Digits give the loudness: 9 is the full volume of the place, 3 a third of it.
        hit.volume *= static_cast<float>(loudness - '0') / 9;
        Play({At(fromBar, static_cast<float>(mark) * 8 / static_cast<float>(marksEachBar)), hit, sound});
    }
}

}  // namespace Engine::Synthesis
