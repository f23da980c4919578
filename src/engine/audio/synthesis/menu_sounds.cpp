/*
 * Builds the interface sounds by layering short synthesized voices in a Mix, with a start time in
 * seconds and a volume, pan and echo share for the layers. The helpers stack up: a coin is part of
 * a knock, knocks and coins lead up to a burst, and a burst ends the card, chest and merge sounds.
 * The table near the end pairs names and settings with the functions that fill a Mix, and
 * MenuSounds() hands it out as a span. Layers are summed, so it is their start times that shape a
 * sound, not the order in which they are added.
 */
#include "engine/audio/synthesis/gestures.h"
#include "engine/audio/synthesis/recipe.h"

namespace Engine::Synthesis {

namespace {
// Notes are picked by index, so the callers' arithmetic has to stay within 0 to 12. The highest
// fixed index in use is 10, for the ninth bell of a grade 6 burst.
constexpr int scale[] = {65, 67, 69, 72, 74, 77, 79, 81, 84, 86, 89, 91, 93};  // pentatonic, so any run through it sounds right

// Three sine waves at 1, 1.51 and 2.74 times the note's frequency. The ratios are not whole
// numbers, which makes it ring like metal instead of a string, and the higher a partial is, the
// sooner it dies: their half-lives are 50, 30 and 12 ms.
void AddCoin(Mix& mix, float at, int note, float volume, float pan)
{
    float hertz = Frequency(note);
    auto coin = Make(0.3f, [hertz](float t) {
        return std::sin(turn * hertz * t) * Half(t, 0.05f) + std::sin(turn * hertz * 1.51f * t) * 0.5f * Half(t, 0.03f) +
               std::sin(turn * hertz * 2.74f * t) * 0.12f * Half(t, 0.012f);
    });
    // After 0.3 seconds the lowest partial has halved six times and is still at 1/64 of its
    // strength; the release takes that remainder away before the samples end.
    Fade(coin, 0.001f, 0.1f);
    mix.Add(coin, at, {volume, pan, 0.2f});
}

// Spreads `count` coins over `seconds`, climbing or falling through the scale. A count of zero
// adds nothing, and the divisions by `count` are not reached.
void AddCoins(Mix& mix, float from, int count, float seconds, bool isRising)
{
    Random random(61);
    for (int i = 0; i < count; ++i) {
        // Multiplying before the integer division spreads the coins over steps 0 to 4: of nine
        // rising coins, the first two get 0 and the last gets 8 * 5 / 9 = 4. Falling coins count
        // down from the other end. The random part makes the run less regular, and the 3 added
        // below starts it at note 72.
        int step = (isRising ? i : count - 1 - i) * 5 / count + random.Below(0, 2);
        // A coin may be late by 0.4 of its slot at most, as long as Value() stays within 0 to 1,
        // so the coins keep their order. Nine coins in 0.55 seconds have slots of about 61 ms.
        AddCoin(mix, from + (static_cast<float>(i) + random.Value() * 0.4f) * seconds / static_cast<float>(count), scale[step + 3],
                random.Between(0.5f, 0.9f), random.Between(-0.5f, 0.5f));
    }
}

// The skin gives the thump and the woodblock the wood. The faint coin follows 12 ms later, so that
// the iron seems to rattle in answer to the blow.
void AddKnock(Mix& mix, float at, float volume, float pan)  // on a wooden chest with iron fittings
{
    mix.Add(Skin(155, 0.025f, 0.5f), at, {volume * 0.8f, pan, 0.15f});
    mix.Add(Woodblock(69), at, {volume * 0.9f, pan, 0.2f});
    AddCoin(mix, at + 0.012f, 79, volume * 0.13f, pan);
}

// Scatters bells evenly in time but at random in pitch, loudness and direction. They thin out
// towards the end: the last factor falls from 1 to nearly 0.4, for instance to 0.47 for the last
// of nine.
void AddSparkle(Mix& mix, float from, float seconds, int count, float volume)
{
    Random random(67);
    for (int i = 0; i < count; ++i)
        mix.Add(Bell(scale[random.Below(5, 12)], 0.4f), from + seconds * static_cast<float>(i) / static_cast<float>(count),
                {volume * random.Between(0.3f, 1.0f) * (1 - 0.6f * static_cast<float>(i) / static_cast<float>(count)),
                 random.Between(-0.9f, 0.9f), 0.6f});
}

// `grade` is a rarity, from common (0) to ultra (6). Each adds something to the one before.
void AddBurst(Mix& mix, float at, int grade)
{
    // Both grow with the grade: the chords last 0.3 seconds for grade 0 and 1.38 for grade 6, and
    // the drum and the rush get louder as well.
    float height = static_cast<float>(grade), length = 0.3f + 0.18f * height;
    mix.Add(BassDrum(), at, {0.6f + 0.07f * height, 0, 0.2f});
    AddRush(mix, at, 0.3f + 0.05f * height, 1500 + 80 * height, 500, 0.7f, -0.3f, 0.3f);
    for (int note : {65, 69, 72}) mix.Add(Pluck(note, length), at, {0.35f, 0, 0.4f});
    // A run of 3 + grade bells up the scale, 60 ms apart, that cycles through left, middle and
    // right. Grade 6 plays nine, up to scale[10]; a higher grade than that would soon leave the
    // scale.
    for (int i = 0; i < 3 + grade; ++i)
        mix.Add(Bell(scale[i + 2], 0.6f), at + 0.06f * static_cast<float>(i), {0.32f, static_cast<float>(i % 3) * 0.4f - 0.4f, 0.45f});
    if (grade >= 2)
        for (int note : {53, 60, 65, 69}) mix.Add(Brass(note, length), at, {0.22f, 0.2f, 0.45f});
    if (grade >= 3) {
        // The sparkle starts once the first blow has passed and outlasts the chords: for grade 3
        // they take 0.84 seconds, while its 10 bells are spread over 1.18.
        AddSparkle(mix, at + 0.3f, length * 1.4f, 4 + grade * 2, 0.22f);
        for (int note : {65, 69, 72}) mix.Add(Choir(note, length), at, {0.16f, -0.2f, 0.6f});
    }
    if (grade >= 4) mix.Add(Cymbal(1.4f, 0.002f), at, {0.4f, 0, 0.4f});
    if (grade >= 5) mix.Add(Skin(44, 0.2f, 1), at, {0.8f, 0, 0.3f});
    // An exact match, unlike the steps above: grade 6 has the fanfare and the crowd in place of
    // this second brass chord.
    if (grade == 5)
        for (int note : {65, 69}) mix.Add(Brass(note, 0.7f), at + 0.36f, {0.3f, -0.2f, 0.5f});
    if (grade == 6) {
        AddFanfare(mix, at + 0.3f, 0.11f, 0.4f);
        AddCrowd(mix, {.seconds = 2.2f, .people = 12, .fromVowel = 0.8f, .toVowel = 1, .fromPitch = 1.5f, .toPitch = 1.8f}, at + 0.6f, 0.3f,
                 1.5f, 0.5f, 131);
    }
}

// The following sounds are timed to match their animations: whatever lands, turns or bursts is heard at that moment.

// Arrives with its back to the player, climbs through the colors, waits in the dark before the last one, and turns round.
template <int grade> void Card(Mix& mix)
{
    // Grades 3 to 6 share one animation timing and differ in their burst. Card<5> uses the three
    // colors and the turn at 1.74 seconds of index 3, but still passes 5 to AddBurst.
    constexpr int show = std::min(grade, 3);
    constexpr float turns[] = {0.25f, 0.57f, 1.36f, 1.74f};
    static const std::vector<float> colours[] = {{}, {0.27f}, {0.27f, 0.84f}, {0.27f, 0.46f, 1.16f}};
    AddRush(mix, 0, 0.22f, 600, 1600, 0.6f, -0.5f, 0.2f);
    // Two scale steps up per color, so three colors sound as 65, 69 and 74, each doubled an octave
    // lower on the other side. Grade 0 has an empty list and goes straight to its turn.
    for (int step = 0; float at : colours[show]) {
        for (int below : {0, 12}) mix.Add(Marimba(scale[step] - below, 0.2f), at, {0.5f, below ? 0.2f : -0.2f, 0.3f});
        mix.Add(Skin(130, 0.03f, 0.8f), at, {0.5f, 0, 0.2f});
        step += 2;
    }
    if (grade >= 2) {
        // Grades from 2 up have at least two colors, so back() has something to return. The dark
        // begins 0.45 seconds before the last one, at 0.39 for grade 2 and at 0.71 above it. The
        // cymbal is given the same 0.45, so the two numbers belong together.
        float last = colours[show].back(), dark = last - 0.45f;
        AddRush(mix, dark, 0.5f, 250, 1300, 0.7f);
        mix.Add(Cymbal(0.7f, 0.45f), dark, {0.25f, 0, 0.3f});
        for (int note : {48, 60}) mix.Add(Brass(note, 0.3f), last, {0.25f, 0, 0.4f});
    }
    AddBurst(mix, turns[show], grade);
}

template <int grade> void ChestOpens(Mix& mix)  // shakes, holds its breath, and bursts
{
    for (int i = 0; i < 9; ++i) AddKnock(mix, 0.045f * static_cast<float>(i), 0.3f + 0.07f * static_cast<float>(i), i % 2 ? 0.4f : -0.4f);
    AddRush(mix, 0.3f, 0.2f, 300, 900, 0.5f);
    AddKnock(mix, 0.5f, 1, 0);
    AddCoins(mix, 0.56f, 6 + grade * 3, 0.5f, true);
    AddBurst(mix, 0.5f, grade);
}

void ChestWaits(Mix& mix)  // breathes in, and something wants to get out
{
    AddRush(mix, 0, 0.62f, 260, 560, 0.35f);
    // Five knocks on alternating sides that lose strength, from 0.7 down to 0.3. The last waits a
    // little longer than the others, 0.1 seconds instead of 0.08.
    for (int i = 0; float at : {0.66f, 0.74f, 0.82f, 0.9f, 1.0f}) {
        AddKnock(mix, at, 0.7f - 0.1f * static_cast<float>(i), i % 2 ? 0.3f : -0.3f);
        ++i;
    }
    AddRush(mix, 1, 0.48f, 420, 220, 0.25f);
    for (int note : {60, 67}) mix.Add(Choir(note, 0.5f), 0.3f, {0.06f, 0, 0.6f});
}

void Merge(Mix& mix)  // cards run into each other, fight it out in a cloud of dust, and a better one steps out
{
    // Mirror images that start 10 ms apart but end together: 0.2 + 0.24 and 0.21 + 0.23 both give
    // 0.44, right after the thud at 0.42.
    AddRush(mix, 0.2f, 0.24f, 500, 1500, 0.9f, -1, 0);
    AddRush(mix, 0.21f, 0.23f, 550, 1550, 0.9f, 1, 0);
    AddThud(mix, 0.42f, 1);
    Random random(73);
    // Fifteen blows, 95 ms apart with up to 40 ms of delay, so they stay in order and the last
    // falls before 1.9 seconds, ahead of the burst at 2.02. Every third one is a slide instead of
    // a thump. One generator serves them all, so an extra draw changes the blows after it.
    for (int i = 0; i < 15; ++i) {
        float at = 0.52f + 0.095f * static_cast<float>(i) + random.Between(0.0f, 0.04f), side = random.Between(-0.7f, 0.7f);
        if (i % 3 == 2) mix.Add(Slide(random.Between(64.0f, 70.0f), random.Between(71.0f, 78.0f), 0.09f), at, {0.3f, side, 0.2f});
        else mix.Add(Skin(random.Between(150.0f, 420.0f), 0.02f, 0.9f), at, {0.8f, side, 0.2f});
        mix.Add(Clap(random), at, {0.5f, -side, 0.2f});
    }
    AddRush(mix, 1.5f, 0.52f, 300, 1700, 0.8f);
    mix.Add(Slide(53, 72, 0.5f), 1.52f, {0.25f, 0, 0.3f});
    AddBurst(mix, 2.02f, 4);
}

void Growing(Mix& mix)  // a bar that fills: climbs for as long as that may take
{
    for (int i = 0; i < 60; ++i) {
        // Five notes per step, and from the 46th on, at 3.15 seconds, the pitch stays at scale[9].
        // Without the limit the climb would go on to scale[11]. Odd notes are an octave lower,
        // softer and on the other side, which gives the climb its ticking.
        int step = std::min(i / 5, 9);
        mix.Add(Marimba(scale[step] - (i % 2 ? 12 : 0), 0.06f), static_cast<float>(i) * 0.07f,
                {i % 2 ? 0.4f : 0.6f, i % 2 ? 0.2f : -0.2f, 0.2f});
    }
}

// Nothing is synthesized here: an entry holds settings and a function, and the sound comes into
// being when that function is called with a Mix. Longer sounds have a named function, the short
// ones a lambda in place.
constexpr Recipe menuSounds[] = {
    {"Sounds/Click", 0.2f, -31, 0.3f,
     [](Mix& mix) {
         mix.Add(Skin(440, 0.011f, 0.9f), 0, {1, 0, 0.05f});
         mix.Add(Woodblock(77), 0.004f, {0.35f, 0, 0.1f});
     }},
    {"Sounds/Refused", 0.45f, -27, 0.35f,  // "uh-uh"
     [](Mix& mix) {
         for (float at : {0.0f, 0.13f}) {
             // The second tone is three semitones lower than the first, which makes it sound like
             // a no.
             mix.Add(Mute(at > 0 ? 69 : 72, 0.09f), at, {0.6f, 0, 0.1f});
             mix.Add(Skin(280, 0.012f), at, {0.4f, 0, 0.1f});
         }
     }},
    {"Sounds/Tab", 0.7f, -28, 0.4f,
     [](Mix& mix) {
         AddRush(mix, 0, 0.13f, 700, 1700, 0.6f, -0.4f, 0.4f);
         mix.Add(Marimba(65, 0.1f), 0.01f, {0.6f, -0.2f, 0.2f});
         mix.Add(Marimba(72, 0.15f), 0.07f, {0.6f, 0.2f, 0.2f});
     }},
    {"Sounds/Count", 0.12f, -36, 0.2f, [](Mix& mix) { mix.Add(Woodblock(81), 0, {1, 0, 0.05f}); }},
    // Quiet, as is TokenLands: ten of them may be heard at once.
    {"Sounds/CoinsIn", 1, -28, 0.5f, [](Mix& mix) { AddCoins(mix, 0, 9, 0.55f, true); }},
    {"Sounds/CoinsOut", 0.7f, -26, 0.45f, [](Mix& mix) { AddCoins(mix, 0, 5, 0.25f, false); }},
    {"Sounds/TokensFly", 0.9f, -25, 0.5f,
     [](Mix& mix) {
         for (int i = 0; i < 6; ++i)
             mix.Add(Skin(300 + 45 * static_cast<float>(i), 0.013f, 0.8f), 0.05f * static_cast<float>(i),
                     {0.7f, static_cast<float>(i % 3 - 1) * 0.5f, 0.2f});
         AddRush(mix, 0.15f, 0.55f, 600, 1700, 0.7f, -0.3f, 0.3f);
     }},
    {"Sounds/TokenLands", 0.35f, -31, 0.4f,
     [](Mix& mix) {
         AddCoin(mix, 0, 81, 0.8f, 0);
         mix.Add(Skin(330, 0.012f, 0.6f), 0, {0.6f, 0, 0.1f});
     }},
    {"Sounds/CardTurn", 0.4f, -27, 0.4f,
     [](Mix& mix) {
         AddRush(mix, 0, 0.16f, 900, 2100, 1, -0.4f, 0.3f);
         Random random(72);
         mix.Add(Clap(random), 0.13f, {1.1f, 0.2f, 0.2f});
         mix.Add(Skin(240, 0.012f, 0.5f), 0.13f, {0.5f, 0.2f, 0.1f});
     }},
    {"Sounds/Upgrade", 1.5f, -20, 0.65f,
     [](Mix& mix) {
         // Three notes 0.1 seconds apart lead up to the chord at 0.3, which lands where a fourth
         // note would have been.
         for (int i = 0; int note : {65, 69, 72}) {
             float at = static_cast<float>(i++) * 0.1f;
             mix.Add(Marimba(note, 0.2f), at, {0.7f, 0, 0.3f});
             mix.Add(Brass(note - 12, 0.08f), at, {0.3f, 0.2f, 0.3f});
         }
         for (int note : {53, 65, 69, 77}) mix.Add(Brass(note, 0.45f), 0.3f, {0.25f, 0, 0.4f});
         for (int note : {77, 84}) mix.Add(Bell(note, 0.8f), 0.3f, {0.25f, 0, 0.5f});
         mix.Add(BassDrum(), 0.3f, {0.6f, 0, 0.2f});
         AddThud(mix, 0.54f, 0.5f);
     }},
    {"Sounds/Merge", 4.4f, -17, 0.74f, Merge},
    {"Sounds/LevelUp", 3.2f, -16, 0.75f,  // the old level, the arrow, the new level
     [](Mix& mix) {
         AddRush(mix, 0.28f, 0.26f, 500, 1300, 0.6f);
         AddFanfare(mix, 0.5f, 0.12f, 0.5f);
         for (int i = 0; i < 5; ++i)
             mix.Add(Bell(scale[i + 3], 0.8f), 1.1f + 0.07f * static_cast<float>(i), {0.3f, static_cast<float>(i - 2) * 0.3f, 0.5f});
         mix.Add(BassDrum(), 1.1f, {0.8f, 0, 0.2f});
         // Begins half a second before the bells and the drum at 1.1, and is given 0.5, so a new
         // time for the one means a new time for the other.
         mix.Add(Cymbal(1.6f, 0.5f), 0.6f, {0.3f, 0, 0.4f});
         AddSparkle(mix, 1.5f, 1, 9, 0.2f);
     }},
    {"Sounds/Unlock", 2, -19, 0.7f,  // a lock rattles and springs open
     [](Mix& mix) {
         for (float at : {0.1f, 0.2f, 0.3f, 0.42f}) AddKnock(mix, at, at > 0.4f ? 1 : 0.5f, at - 0.2f);
         mix.Add(Slide(60, 79, 0.2f), 0.42f, {0.25f, 0, 0.3f});
         // The plucked notes run two scale steps below the bells. Six notes 60 ms apart from 0.48
         // on make 0.84 the next beat, which is where the brass chord enters.
         for (int i = 0; i < 6; ++i) {
             mix.Add(Bell(scale[i + 2], 0.7f), 0.48f + 0.06f * static_cast<float>(i), {0.35f, static_cast<float>(i) * 0.2f - 0.5f, 0.5f});
             mix.Add(Pluck(scale[i], 0.5f), 0.48f + 0.06f * static_cast<float>(i), {0.3f, 0, 0.3f});
         }
         for (int note : {60, 65, 69}) mix.Add(Brass(note, 0.5f), 0.84f, {0.2f, 0, 0.4f});
     }},
    {"Sounds/Learned", 1.7f, -19, 0.72f,  // a light goes on, and its rays turn
     [](Mix& mix) {
         AddRush(mix, 0, 0.3f, 500, 1600, 0.5f);
         for (int i = 0; int note : {65, 72, 77, 81}) {
             mix.Add(Marimba(note, 0.2f), 0.07f * static_cast<float>(i), {0.6f, 0.2f * static_cast<float>(i) - 0.3f, 0.35f});
             mix.Add(Pluck(note - 12, 0.4f), 0.07f * static_cast<float>(i), {0.4f, 0, 0.3f});
             ++i;
         }
         // 0.21 is the moment of the fourth and last note above, and the sparkle at 0.28 takes the
         // beat after it.
         for (int note : {65, 69, 72}) mix.Add(Choir(note, 0.4f), 0.21f, {0.16f, -0.2f, 0.6f});
         AddSparkle(mix, 0.28f, 0.7f, 8, 0.3f);
     }},
    {"Sounds/Growing", 4.6f, -28, 0.4f, Growing},
    // Chests, and the cards that come out of them.
    {"Sounds/ChestLands", 1.1f, -20, 0.5f,
     [](Mix& mix) {
         AddRush(mix, 0, 0.2f, 1200, 400, 0.6f);
         AddThud(mix, 0.2f, 1);
         AddKnock(mix, 0.2f, 0.9f, 0);
         AddKnock(mix, 0.45f, 0.5f, 0.2f);
     }},
    {"Sounds/ChestWaits", 1.5f, -32, 0.5f, ChestWaits, true},
    {"Sounds/ChestCommon", 1.8f, -19, 0.6f, ChestOpens<0>},
    {"Sounds/ChestRare", 2.1f, -18, 0.65f, ChestOpens<1>},
    {"Sounds/ChestEpic", 2.5f, -17, 0.7f, ChestOpens<2>},
    {"Sounds/CardCommon", 1.2f, -21, 0.6f, Card<0>},
    {"Sounds/CardRare", 1.9f, -20, 0.65f, Card<1>},
    {"Sounds/CardEpic", 3, -19, 0.7f, Card<2>},
    {"Sounds/CardLegendary", 3.8f, -18, 0.74f, Card<3>},
    {"Sounds/CardPlatinum", 4.1f, -17, 0.76f, Card<4>},
    {"Sounds/CardTitanium", 4.4f, -16, 0.78f, Card<5>},
    {"Sounds/CardUltra", 5.6f, -15, 0.8f, Card<6>},
};
}  // namespace

// The span refers to the constexpr table itself, which lives as long as the program, so callers
// may keep it.
std::span<const Recipe> MenuSounds() { return menuSounds; }

}  // namespace Engine::Synthesis
