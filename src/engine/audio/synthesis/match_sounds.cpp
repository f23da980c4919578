#include "engine/audio/synthesis/gestures.h"
#include "engine/audio/synthesis/recipe.h"

namespace Engine::Synthesis {

namespace {

struct Hit {
    float weight = 0.5f;  // of the thump
    float slap = 1;       // of the skin
    float brightness = 1200;
    std::uint64_t seed = 1;  // each gives another hit of the same kind
};

// Foot, glove or ground against the ball: the skin slaps, the air inside rings.
void AddHit(Mix& mix, float at, const Hit& hit)
{
    Random random(hit.seed);
    float tuning = random.Between(0.92f, 1.08f);
    mix.Add(Skin(88 * tuning, 0.03f, 1.6f), at, {hit.weight, 0, 0.1f});
    mix.Add(Skin(235 * tuning, 0.026f, 0.5f), at, {0.35f + hit.weight * 0.35f, 0, 0.15f});
    mix.Add(Skin(430 * tuning, 0.012f, 0.4f), at, {0.25f + hit.slap * 0.15f, 0, 0.2f});
    mix.Add(Skin(950 * tuning, 0.007f, 0.5f), at, {0.15f + hit.slap * 0.2f, 0, 0.2f});  // phones hardly play the deeper ones
    auto slap = Noise(0.1f, random);
    Filter(slap, Keep::Middle, hit.brightness * tuning, 0.8f);
    Filter(slap, Keep::Low, hit.brightness * 2.2f);
    Decay(slap, 0.012f);
    mix.Add(slap, at, {hit.slap * 1.7f, 0, 0.25f});
}

// A whistle; the ball that rattles inside makes it trill.
void AddWhistle(Mix& mix, float at, float seconds, float bend = 0)
{
    float low = 0, high = 0;
    auto tone = Make(seconds, [&](float t) {
        float rattle = std::sin(turn * 31 * t);
        float pitch = (1 + 0.02f * rattle + bend * t / seconds - 0.12f * Half(t, 0.012f)) / sampleRate;
        low += Frequency(93) * pitch;
        high += Frequency(96) * pitch;
        return (std::sin(turn * low) + std::sin(turn * high) * 0.55f) * (0.62f + 0.38f * rattle);
    });
    Random random(9);
    auto breath = Noise(seconds, random);
    Filter(breath, Keep::Middle, 1900, 2);
    Add(tone, breath, 0.25f);
    Fade(tone, 0.015f, 0.06f);
    mix.Add(tone, at, {0.8f, 0, 0.3f});
}

void Search(Mix& mix)  // on tiptoe
{
    for (int i = 0; int note : {53, 0, 60, 0, 59, 0, 60, 64, 53, 0, 62, 0, 61, 0, 62, 65}) {
        float at = static_cast<float>(i) * 0.125f;
        if (note) mix.Add(Pluck(note, 0.1f), at, {0.6f, -0.3f, 0.25f});
        if (note) mix.Add(Marimba(note + 12, 0.1f), at, {0.4f, 0.3f, 0.35f});
        if (++i % 4 == 3) mix.Add(Shaker(0.05f), at + 0.125f, {0.12f, 0.5f, 0.2f});
    }
}

// Somebody drops from the sky, two names clash, and three, two, one: the timing is that of the animation that it belongs to.
void Found(Mix& mix)
{
    mix.Add(Slide(84, 60, 0.22f), 0, {0.35f, 0, 0.3f});
    AddThud(mix, 0.22f, 1);
    for (int note : {41, 53, 60, 65}) mix.Add(Brass(note, 0.35f), 0.58f, {0.4f, 0, 0.45f});
    mix.Add(BassDrum(), 0.58f, {1, 0, 0.3f});
    mix.Add(Cymbal(1, 0.002f), 0.58f, {0.35f, 0.2f, 0.4f});
    for (int i = 0; i < 24; ++i)
        mix.Add(Surdo(45), 0.98f + static_cast<float>(i) * 0.08f, {0.1f + 0.012f * static_cast<float>(i), i % 2 ? 0.2f : -0.2f, 0.2f});
    for (float at : {1.7f, 2.1f, 2.5f}) {
        mix.Add(Woodblock(77), at, {0.8f, 0, 0.3f});
        mix.Add(Marimba(65, 0.2f), at, {0.7f, 0, 0.3f});
    }
}

// Ten seconds of growing tension. They begin with the clock and not with a bar, so what swells has no beat that could clash with that of
// the music: the crowd, and a fifth that goes with nearly all of its chords.
void Countdown(Mix& mix)
{
    for (int second = 0; second < 10; ++second) {
        float at = static_cast<float>(second), tension = at / 9;
        mix.Add(Woodblock(77), at, {0.9f, 0, 0.25f});
        if (second > 4) mix.Add(Woodblock(72), at + 0.5f, {0.3f + 0.4f * tension, 0, 0.25f});
        for (float beat : {0.0f, 0.18f}) mix.Add(Surdo(36), at + beat, {(beat > 0 ? 0.2f : 0.35f) + 0.2f * tension, 0, 0.15f});
        for (int note : {48, 55, 60}) mix.Add(Pad(note, 0.9f), at, {0.05f + 0.12f * tension, 0, 0.4f});
    }
    AddCrowd(mix, {.seconds = 10, .people = 7, .fromVowel = 0.2f, .toVowel = 0.9f, .fromPitch = 1, .toPitch = 1.7f, .breath = 0.3f}, 0,
             9.5f, 0.2f, 0.8f, 141);
}

void Steps(Mix& mix)  // ten pairs of boots
{
    Random random(41);
    for (int i = 0; i < 56; ++i) {
        float at = (static_cast<float>(i) + random.Between(-0.4f, 0.4f)) / 14 + 0.03f;
        auto grass = Noise(0.05f, random);
        Filter(grass, Keep::Middle, random.Between(600.0f, 1300.0f), 0.8f);
        Fade(grass, 0.008f, 0.035f);
        float volume = random.Between(0.3f, 1.0f), side = random.Between(-0.6f, 0.6f);
        mix.Add(grass, at, {volume * 1.2f, side, 0.1f});
        mix.Add(Skin(random.Between(110.0f, 190.0f), 0.012f, 0.6f), at, {volume * 0.7f, side, 0.1f});
    }
}

void Super(Mix& mix)
{
    AddHit(mix, 0, {1.2f, 2.2f, 1000, 4});
    mix.Add(Skin(44, 0.16f, 1.5f), 0, {1.1f, 0, 0.25f});
    AddRush(mix, 0.02f, 0.8f, 1500, 300, 1.3f, -0.3f, 0.5f);
    for (int note : {41, 53, 60}) mix.Add(Brass(note, 0.5f), 0, {0.3f, 0, 0.5f});
    mix.Add(Cymbal(1, 0.002f), 0, {0.3f, 0, 0.4f});
}

void Charge(Mix& mix)  // breathes in for 0.2 seconds and bursts
{
    AddRush(mix, 0, 0.24f, 300, 1800, 1.2f);
    mix.Add(Slide(48, 72, 0.22f), 0, {0.45f, 0, 0.3f});
    for (int note : {65, 72, 77}) mix.Add(Bell(note, 0.7f), 0.2f, {0.35f, 0, 0.5f});
    mix.Add(BassDrum(), 0.2f, {0.8f, 0, 0.2f});
}

void CrowdLoop(Mix& mix)  // a murmuring crowd, and single voices nearby
{
    for (float at = 0; float volume : {1.0f, 0.8f, 1.1f, 0.85f}) {  // each wave blends into the next, and the last into the first
        AddCrowd(mix, {.seconds = 5, .people = 5, .fromVowel = 0.25f, .toVowel = 0.45f, .breath = 0.35f}, at, 2, 2, volume * 0.5f,
                 100 + Count(at));
        at += 3;
    }
    Random random(41);
    for (int i = 0; i < 80; ++i) {
        auto talk = Talk(random.Between(0.6f, 1.8f), random);
        float at = (static_cast<float>(i) + random.Value()) * 0.15f;  // evenly: one heard alone would be recognized in each round
        mix.Add(talk, at, {random.Between(0.25f, 1.0f), random.Between(-0.9f, 0.9f), 0.45f});
    }
}

void GoalOurs(Mix& mix)
{
    AddCrowd(mix, {.seconds = 3, .people = 24, .fromVowel = 0.6f, .toVowel = 1, .fromPitch = 1.5f, .toPitch = 1.95f, .breath = 0.2f}, 0,
             0.09f, 1.8f, 1.3f, 51);
    AddCrowd(mix, {.seconds = 4, .people = 14, .fromVowel = 1, .toVowel = 0.7f, .fromPitch = 1.75f, .toPitch = 1.45f, .breath = 0.25f},
             0.9f, 0.8f, 2.6f, 1.5f, 61);
    AddShouts(mix, 0.1f, 3, 22, 0.8f, 53);
    AddClaps(mix, 0.5f, 4, 190, 0.45f, 52);
    AddFanfare(mix, 0.12f, 0.125f, 0.42f);
    mix.Add(BassDrum(), 0, {0.9f, 0, 0.3f});
    mix.Add(Cymbal(1.6f, 0.002f), 0, {0.35f, 0, 0.4f});
}

void GoalTheirs(Mix& mix)
{
    AddCrowd(mix,
             {.seconds = 2.2f, .people = 22, .fromVowel = 0.75f, .toVowel = 0.1f, .fromPitch = 1.45f, .toPitch = 0.85f, .breath = 0.2f}, 0,
             0.12f, 1.5f, 1, 71);
    Random random(81);
    auto guests = Voices({.seconds = 1.8f, .people = 12, .fromVowel = 0.9f, .toVowel = 0.9f, .fromPitch = 1.6f, .toPitch = 1.8f}, random);
    Fade(guests, 0.3f, 1.2f);
    mix.Add(guests, 0.2f, {0.22f, 0.9f, 0.6f});  // far away
    mix.Add(Mute(60, 0.3f), 0.35f, {0.36f, -0.2f, 0.35f});
    mix.Add(Mute(57, 0.8f), 0.75f, {0.4f, -0.2f, 0.35f});
}

void NearMiss(Mix& mix)
{
    AddCrowd(mix, {.seconds = 0.75f, .people = 20, .fromVowel = 0.2f, .toVowel = 0.7f, .fromPitch = 1.25f, .toPitch = 1.7f, .breath = 0.2f},
             0, 0.08f, 0.2f, 1, 91);
    AddCrowd(mix, {.seconds = 1.6f, .people = 20, .fromVowel = 0.7f, .toVowel = 0, .fromPitch = 1.6f, .toPitch = 0.95f, .breath = 0.2f},
             0.5f, 0.15f, 1.2f, 0.8f, 94);
    AddClaps(mix, 1, 1.3f, 45, 0.3f, 97);
}

constexpr Recipe matchSounds[] = {
    // The ball.
    {"Sounds/Pass1", 0.35f, -25, 0.45f, [](Mix& mix) { AddHit(mix, 0, {0.25f, 1.6f, 1700, 1}); }},
    {"Sounds/Pass2", 0.35f, -25, 0.45f, [](Mix& mix) { AddHit(mix, 0, {0.25f, 1.5f, 1500, 2}); }},
    {"Sounds/Pass3", 0.35f, -25, 0.45f, [](Mix& mix) { AddHit(mix, 0, {0.3f, 1.7f, 1800, 3}); }},
    {"Sounds/Kick", 0.5f, -20, 0.5f, [](Mix& mix) { AddHit(mix, 0, {0.9f, 2, 1300, 4}); }},
    {"Sounds/KickWeak", 0.45f, -23, 0.5f, [](Mix& mix) { AddHit(mix, 0, {0.45f, 1.8f, 1300, 5}); }},
    {"Sounds/KickOneTouch", 0.6f, -19, 0.5f,
     [](Mix& mix) {
         AddHit(mix, 0, {0.9f, 2.4f, 1500, 6});
         AddRush(mix, 0.02f, 0.35f, 1400, 500, 0.9f, -0.2f, 0.3f);
     }},
    {"Sounds/KickCritical", 0.9f, -18, 0.55f,
     [](Mix& mix) {
         AddHit(mix, 0, {1.1f, 2.4f, 1300, 7});
         AddRush(mix, 0.02f, 0.5f, 1600, 400, 1.1f, -0.3f, 0.4f);
         for (int note : {65, 72}) mix.Add(Bell(note, 0.6f), 0.01f, {0.25f, 0, 0.4f});
     }},
    {"Sounds/KickSuper", 1.8f, -15, 0.7f, Super},
    {"Sounds/SuperCharge", 1, -18, 0.6f, Charge},
    {"Sounds/Control1", 0.3f, -28, 0.4f, [](Mix& mix) { AddHit(mix, 0, {0.15f, 0.9f, 1000, 11}); }},
    {"Sounds/Control2", 0.3f, -28, 0.4f, [](Mix& mix) { AddHit(mix, 0, {0.12f, 1, 1150, 12}); }},
    {"Sounds/Save", 0.7f, -20, 0.55f,
     [](Mix& mix) {
         AddHit(mix, 0, {0.7f, 2, 1000, 13});
         AddHit(mix, 0.028f, {0.2f, 1.6f, 1300, 14});
         AddRush(mix, 0.04f, 0.3f, 900, 400, 0.5f);
     }},
    {"Sounds/Bounce", 0.35f, -26, 0.45f, [](Mix& mix) { AddHit(mix, 0, {0.25f, 1, 1100, 15}); }},
    {"Sounds/Net", 0.8f, -25, 0.4f,
     [](Mix& mix) {
         AddRush(mix, 0, 0.35f, 1900, 900, 1);
         for (float at : {0.06f, 0.15f, 0.27f}) AddRush(mix, at, 0.12f, 1700, 1200, 0.5f, -0.5f, 0.5f);
         mix.Add(Skin(110, 0.04f), 0.02f, {0.4f, 0, 0.1f});
     }},
    // Bodies.
    {"Sounds/Run", 4, -35, 0.3f, Steps, true},
    {"Sounds/Slide", 0.8f, -22, 0.45f,
     [](Mix& mix) {
         AddRush(mix, 0, 0.55f, 1300, 450, 1.5f, -0.3f, 0.3f);
         AddRush(mix, 0.03f, 0.4f, 350, 220, 1.1f);
         AddHit(mix, 0.1f, {0.6f, 0.8f, 900, 16});
     }},
    {"Sounds/Fall", 0.9f, -22, 0.45f,  // lands with the figure
     [](Mix& mix) {
         AddHit(mix, 0, {0.5f, 0.8f, 600, 17});
         mix.Add(Slide(62, 55, 0.16f), 0.02f, {0.16f, 0, 0.2f});  // "oof"
         AddThud(mix, 0.34f, 1);
         AddThud(mix, 0.54f, 0.5f);
     }},
    // The referee: kick-off, stop, the end.
    {"Sounds/WhistleStart", 1.1f, -20, 0.6f, [](Mix& mix) { AddWhistle(mix, 0, 0.13f), AddWhistle(mix, 0.2f, 0.5f, 0.05f); }},
    {"Sounds/WhistleStop", 0.7f, -20, 0.6f, [](Mix& mix) { AddWhistle(mix, 0, 0.34f, -0.04f); }},
    {"Sounds/WhistleEnd", 2.2f, -20, 0.65f,
     [](Mix& mix) { AddWhistle(mix, 0, 0.22f), AddWhistle(mix, 0.34f, 0.22f), AddWhistle(mix, 0.68f, 0.95f, -0.08f); }},
    // The crowd.
    {"Sounds/Crowd", 12, -30, 0.7f, CrowdLoop, true},
    {"Sounds/CrowdRises", 1.7f, -22, 0.7f,
     [](Mix& mix) {
         AddCrowd(mix,
                  {.seconds = 1.5f, .people = 16, .fromVowel = 0.1f, .toVowel = 0.8f, .fromPitch = 1, .toPitch = 1.6f, .breath = 0.25f}, 0,
                  1, 0.3f, 1, 31);
     }},
    {"Sounds/NearMiss", 2.7f, -20, 0.72f, NearMiss},
    {"Sounds/GoalOurs", 5.5f, -14, 0.75f, GoalOurs},
    {"Sounds/GoalTheirs", 2.9f, -18, 0.72f, GoalTheirs},
    // Around the match.
    {"Sounds/WeAreHere", 0.9f, -21, 0.5f,  // drops in and lands with the figure
     [](Mix& mix) {
         mix.Add(Slide(86, 65, 0.28f), 0, {0.35f, -0.2f, 0.3f});
         AddThud(mix, 0.3f, 1);
         for (int note : {60, 65, 69}) mix.Add(Marimba(note, 0.3f), 0.44f, {0.4f, 0, 0.4f});
     }},
    {"Sounds/Search", 2, -24, 0.5f, Search, true},
    {"Sounds/Found", 3, -18, 0.6f, Found},
    {"Sounds/Countdown", 10, -24, 0.55f, Countdown, true},
    {"Sounds/TimesUp", 1.1f, -23, 0.5f,  // the hammer of an alarm clock swings to and fro
     [](Mix& mix) {
         for (int i = 0; i < 9; ++i)
             mix.Add(Bell(i % 2 ? 89 : 84, 0.3f), 0.055f * static_cast<float>(i), {0.5f, i % 2 ? 0.25f : -0.25f, 0.3f});
     }},
    {"Sounds/Blessing", 1.2f, -22, 0.75f,
     [](Mix& mix) {
         for (int i = 0; int note : {65, 69, 72, 74, 77, 81}) {
             mix.Add(Pluck(note, 0.5f), static_cast<float>(i) * 0.05f, {0.6f, static_cast<float>(i) * 0.15f - 0.4f, 0.5f});
             ++i;
         }
         for (int note : {65, 72}) mix.Add(Choir(note, 0.4f), 0.2f, {0.2f, 0, 0.6f});
     }},
    {"Sounds/Won", 3, -18, 0.75f,  // without a tune, since music starts at the same time
     [](Mix& mix) {
         AddCrowd(mix, {.seconds = 2.6f, .people = 16, .fromVowel = 0.7f, .toVowel = 1, .fromPitch = 1.5f, .toPitch = 1.8f}, 0, 0.15f, 1.8f,
                  1, 111);
         AddShouts(mix, 0.1f, 1.6f, 12, 0.7f, 113);
         AddClaps(mix, 0.2f, 2.2f, 110, 0.5f, 112);
         for (float at : {0.1f, 0.32f, 0.48f}) mix.Add(Skin(300, 0.02f, 2), at, {0.8f, at * 2 - 0.6f, 0.4f});  // confetti cannons
         mix.Add(Cymbal(1.8f, 0.25f), 0, {0.4f, 0, 0.4f});
     }},
    {"Sounds/NotWon", 2.2f, -22, 0.7f,  // a balloon loses its air
     [](Mix& mix) {
         AddCrowd(mix, {.seconds = 1.5f, .people = 10, .fromVowel = 0.5f, .toVowel = 0, .fromPitch = 1.2f, .toPitch = 0.8f}, 0, 0.2f, 1.1f,
                  0.8f, 121);
         AddRush(mix, 0.1f, 1.1f, 1300, 350, 1, -0.4f, 0.5f);
         auto squeak = Slide(79, 62, 1);
         for (std::size_t i = 0; i < squeak.size(); ++i)
             squeak[i] *= 0.5f + 0.5f * std::sin(turn * 17 * static_cast<float>(i) / sampleRate);
         mix.Add(squeak, 0.1f, {0.13f, 0.2f, 0.3f});
     }},
};

}  // namespace

std::span<const Recipe> MatchSounds() { return matchSounds; }

}  // namespace Engine::Synthesis
