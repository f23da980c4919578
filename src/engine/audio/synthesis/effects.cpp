#include "engine/audio/synthesis/effects.h"

#include <cmath>

namespace Engine::Synthesis {

namespace {
// Leather on leather: a short slap over a dull thump.
void AddHit(Mix& mix, float at, float thump, float slap, float brightness)
{
    Random random(3);
    mix.Add(BassDrum(), at, {thump, 0, 0.1f});
    mix.Add(Surdo(57), at, {thump * 0.35f, 0, 0.1f});  // small loudspeakers have no deeper tones
    auto noise = Noise(0.12f, random);
    Filter(noise, Keep::Middle, brightness, 0.8f);
    Decay(noise, 0.014f);
    mix.Add(noise, at, {slap, 0, 0.25f});
}

// Air or grass brushing past.
Samples Brush(float seconds, float hertz, std::uint64_t seed)
{
    Random random(seed);
    auto noise = Noise(seconds, random);
    Filter(noise, Keep::Middle, hertz, 0.9f);
    Filter(noise, Keep::Low, hertz * 2);
    Fade(noise, seconds * 0.25f, seconds * 0.7f);
    return noise;
}

void AddClaps(Mix& mix, float from, float seconds, int count, float volume, std::uint64_t seed)
{
    Random random(seed);
    for (int i = 0; i < count; ++i) {
        auto clap = Noise(0.035f, random);
        Filter(clap, Keep::Middle, random.Between(900.0f, 2200.0f), 1.5f);
        Decay(clap, 0.006f);
        mix.Add(clap, from + random.Value() * seconds, {volume * random.Between(0.3f, 1.0f), random.Between(-0.9f, 0.9f), 0.5f});
    }
}

void AddCrowd(Mix& mix, const Crowd& crowd, float at, float attack, float release, float volume, std::uint64_t seed)
{
    for (float side : {-0.7f, 0.7f}) {
        Random random(seed++);
        auto voices = Voices(crowd, random);
        Fade(voices, attack, release);
        mix.Add(voices, at, {volume, side, 0.35f});
    }
}
}  // namespace

void Kick(Mix& mix) { AddHit(mix, 0, 1, 2.6f, 1300); }
void Pass(Mix& mix) { AddHit(mix, 0, 0.45f, 1.8f, 1900); }

void Tackle(Mix& mix)
{
    mix.Add(Brush(0.45f, 1300, 5), 0, {1.3f, -0.1f, 0.15f});
    mix.Add(Brush(0.3f, 420, 6), 0.05f, {1.2f, 0.1f, 0.15f});
    AddHit(mix, 0.16f, 0.8f, 0.4f, 900);
}

void Whistle(Mix& mix)
{
    for (auto [at, length] : {std::pair{0.0f, 0.16f}, {0.24f, 0.6f}}) {
        Samples tone(static_cast<std::size_t>(length * sampleRate));
        float low = 0, high = 0;
        for (std::size_t i = 0; i < tone.size(); ++i) {
            float t = static_cast<float>(i) / sampleRate;
            float pea = std::sin(6.2832f * 34 * t);  // the ball inside opens and closes it
            low += (2350 + 45 * pea) / sampleRate;
            high += (2790 + 60 * pea) / sampleRate;
            tone[i] = (std::sin(6.2832f * low) + std::sin(6.2832f * high) * 0.7f) * (0.62f + 0.38f * pea);
        }
        Random random(9);
        auto breath = Noise(length, random);
        Filter(breath, Keep::Middle, 2600, 2);
        Add(tone, breath, 0.25f);
        Fade(tone, 0.012f, 0.05f);
        mix.Add(tone, at, {0.8f, 0, 0.35f});
    }
}

void CrowdLoop(Mix& mix)
{
    // Layers that come and go one after the other, so that the loop has no seam.
    for (int turn = 0; turn < 6; ++turn)
        AddCrowd(mix, {.seconds = 6, .people = 22, .vowel = 0.35f, .breath = 0.55f}, static_cast<float>(turn) * 2, 3, 3, 1, 100 + turn * 2);
    AddClaps(mix, 0, 12, 70, 0.25f, 21);
}

void Cheer(Mix& mix)
{
    AddCrowd(mix, {.seconds = 3.4f, .people = 50, .vowel = 0.95f, .fromPitch = 1.5f, .toPitch = 1.75f, .breath = 0.4f}, 0, 0.25f, 2, 1, 31);
    AddClaps(mix, 0.5f, 2.4f, 260, 0.5f, 32);
}

void Groan(Mix& mix)
{
    AddCrowd(mix, {.seconds = 2, .people = 45, .vowel = 0.12f, .fromPitch = 1.45f, .toPitch = 0.85f, .breath = 0.25f}, 0, 0.18f, 1.3f, 1,
             41);
}

void Goal(Mix& mix)
{
    for (int note : {53, 57, 60, 65}) mix.Add(Brass(note, 0.9f), 0, {0.35f, 0, 0.5f});
    for (int note : {55, 59, 62, 67}) mix.Add(Brass(note, 1.3f), 1, {0.35f, 0, 0.5f});
    AddCrowd(mix, {.seconds = 4.6f, .people = 60, .vowel = 1, .fromPitch = 1.55f, .toPitch = 1.7f, .breath = 0.4f}, 0.1f, 0.2f, 2.5f, 1.2f,
             51);
    AddClaps(mix, 0.6f, 3.5f, 320, 0.5f, 52);
}

void Click(Mix& mix)
{
    mix.Add(Woodblock(84), 0, {0.8f, 0, 0.05f});
    mix.Add(Marimba(72, 0.05f), 0, {0.5f, 0, 0.1f});
}

void Coins(Mix& mix)
{
    Random random(61);
    for (int i = 0; i < 7; ++i)
        mix.Add(Bell(96 + random.Below(0, 4) * 3, 0.35f), static_cast<float>(i) * 0.055f + random.Value() * 0.02f,
                {random.Between(0.4f, 0.9f), random.Between(-0.5f, 0.5f), 0.15f});
}

void CardFlip(Mix& mix)
{
    mix.Add(Brush(0.18f, 3200, 71), 0, {1, -0.2f, 0.1f});
    Random random(72);
    auto snap = Noise(0.04f, random);
    Filter(snap, Keep::High, 1800);
    Decay(snap, 0.005f);
    mix.Add(snap, 0.13f, {1.2f, 0.1f, 0.2f});
}

void LevelUp(Mix& mix)
{
    for (int i = 0; int note : {60, 64, 67, 72, 76, 79, 84}) {
        float at = static_cast<float>(i) * 0.09f;
        mix.Add(Bell(note + 12, 1.2f), at, {0.5f, static_cast<float>(i++) / 7 - 0.4f, 0.5f});
        mix.Add(Pluck(note, 0.5f), at, {0.35f, 0, 0.3f});
    }
    for (int note : {60, 67, 72, 76}) mix.Add(Brass(note, 0.9f), 0.63f, {0.25f, 0, 0.5f});
}

}  // namespace Engine::Synthesis
