#include "engine/audio/synthesis/gestures.h"

namespace Engine::Synthesis {

void AddThud(Mix& mix, float at, float volume)
{
    mix.Add(Skin(78, 0.04f, 1), at, {volume * 0.9f, 0, 0.1f});
    for (float hertz : {165.0f, 370.0f}) mix.Add(Skin(hertz, 0.022f, 0.5f), at, {volume * 0.5f, 0, 0.1f});  // phones play no deep tones
    Random random(5);
    auto grass = Noise(0.12f, random);
    Filter(grass, Keep::Middle, 900, 0.7f);
    Decay(grass, 0.02f);
    mix.Add(grass, at, {volume * 1.6f, 0, 0.2f});
}

void AddRush(Mix& mix, float at, float seconds, float fromHertz, float toHertz, float volume, float fromPan, float toPan)
{
    Random random(static_cast<std::uint64_t>(fromHertz));
    auto air = Noise(seconds, random);
    Filter(air, Keep::Middle, [=](float t) { return std::lerp(fromHertz, toHertz, t / seconds); }, 1);
    Filter(air, Keep::Low, std::max(fromHertz, toHertz) * 1.6f);
    Fade(air, seconds * 0.3f, seconds * 0.65f);
    auto other = air;
    for (std::size_t i = 0; i < air.size(); ++i) {
        float way = static_cast<float>(i) / static_cast<float>(air.size());
        other[i] *= way;
        air[i] *= 1 - way;
    }
    mix.Add(air, at, {volume, fromPan, 0.2f});
    mix.Add(other, at, {volume, toPan, 0.2f});
}

void AddCrowd(Mix& mix, const Crowd& crowd, float at, float attack, float release, float volume, std::uint64_t seed)
{
    for (float side : {-0.8f, 0.0f, 0.8f}) {
        Random random(seed++);
        auto voices = Voices(crowd, random);
        Fade(voices, attack, release);
        mix.Add(voices, at + (side + 0.8f) * 0.03f, {volume, side, 0.35f});
    }
}

void AddShouts(Mix& mix, float from, float seconds, int count, float volume, std::uint64_t seed)
{
    Random random(seed);
    for (int i = 0; i < count; ++i) {
        float pitch = random.Between(0.9f, 2.2f), length = random.Between(0.35f, 0.9f);
        auto shout = Voices({.seconds = length,
                             .people = 1,
                             .fromVowel = random.Between(0.1f, 0.6f),
                             .toVowel = random.Between(0.7f, 1.0f),
                             .fromPitch = pitch,
                             .toPitch = pitch * random.Between(0.75f, 1.15f),
                             .breath = 0.1f},
                            random);
        Fade(shout, 0.05f, length / 2);
        mix.Add(shout, from + random.Value() * seconds, {volume * random.Between(0.3f, 1.0f), random.Between(-0.9f, 0.9f), 0.5f});
    }
}

void AddClaps(Mix& mix, float from, float seconds, int count, float volume, std::uint64_t seed)
{
    Random random(seed);
    for (int i = 0; i < count; ++i) {
        float way = random.Value();  // more at the beginning
        mix.Add(Clap(random), from + way * way * seconds, {volume * random.Between(0.3f, 1.0f), random.Between(-0.9f, 0.9f), 0.4f});
    }
}

Samples Slide(float fromNote, float toNote, float seconds)
{
    auto hertz = [=](float t) { return 440 * std::exp2((std::lerp(fromNote, toNote, std::min(t / seconds, 1.0f)) - 69) / 12); };
    auto samples = Saws(seconds, 0.002f, hertz);
    Filter(samples, Keep::Low, [=](float t) { return hertz(t) * 2.2f; }, 1);
    Filter(samples, Keep::Low, 2200);
    Fade(samples, 0.02f, seconds * 0.3f);
    return samples;
}

void AddFanfare(Mix& mix, float at, float sixteenth, float volume)
{
    constexpr std::tuple<int, int, float> notes[] = {{72, 0, 1.5f}, {71, 2, 0.8f}, {72, 3, 1.5f}, {77, 5, 7}};
    for (auto [note, sixteenths, length] : notes)
        for (int below : {0, 12})
            mix.Add(Brass(note - below, length * sixteenth), at + static_cast<float>(sixteenths) * sixteenth,
                    {volume, below ? 0.3f : -0.1f, 0.4f});
    for (int note : {60, 69, 72}) mix.Add(Brass(note, 7 * sixteenth), at + 5 * sixteenth, {volume * 0.6f, -0.3f, 0.4f});
}

}  // namespace Engine::Synthesis
