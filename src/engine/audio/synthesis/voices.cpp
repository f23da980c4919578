#include "engine/audio/synthesis/voices.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace Engine::Synthesis {

namespace {
constexpr float turn = 2 * std::numbers::pi_v<float>;
constexpr float step = 1.0f / sampleRate;

std::size_t Count(float seconds) { return static_cast<std::size_t>(std::max(seconds, 0.0f) * sampleRate); }

// One number for each sample, by its time.
template <class Function> Samples Make(float seconds, Function&& at)
{
    Samples samples(Count(seconds));
    for (std::size_t i = 0; i < samples.size(); ++i) samples[i] = at(static_cast<float>(i) * step);
    return samples;
}

float Half(float time, float halfLife) { return std::exp2(-time / halfLife); }

// Instruments with one volume are equally loud, however they ring.
Samples Level(Samples note)
{
    auto first = std::min(note.size(), Count(0.4f));
    float power = 0;
    for (std::size_t i = 0; i < first; ++i) power += note[i] * note[i];
    float gain = 0.35f / std::max(std::sqrt(power / static_cast<float>(std::max<std::size_t>(first, 1))), 0.001f);
    for (float& sample : note) sample *= gain;
    return note;
}

// A sawtooth without the harsh overtones that its leap would fold back.
class Saw {
public:
    explicit Saw(float phase) : phase_(phase) {}
    float Next(float hertz)
    {
        float length = hertz * step;
        phase_ += length;
        if (phase_ >= 1) phase_ -= 1;
        float value = 2 * phase_ - 1;
        if (phase_ < length) {
            float x = phase_ / length;
            value -= 2 * x - x * x - 1;
        } else if (phase_ > 1 - length) {
            float x = (phase_ - 1) / length;
            value -= x * x + 2 * x + 1;
        }
        return value;
    }

private:
    float phase_;
};

Samples DetunedSaws(float hertz, float seconds, float detune)
{
    Saw voices[] = {Saw(0.1f), Saw(0.45f), Saw(0.8f)};
    return Make(seconds, [&](float) {
        return (voices[0].Next(hertz) + voices[1].Next(hertz * (1 + detune)) + voices[2].Next(hertz * (1 - detune))) / 3;
    });
}
}  // namespace

float Frequency(int note) { return 440 * std::exp2(static_cast<float>(note - 69) / 12); }

Samples ElectricPiano(int note, float seconds)
{
    float hertz = Frequency(note);
    auto samples = Make(seconds + 0.3f, [hertz](float t) {
        float tine = std::sin(turn * hertz * 14 * t) * 0.25f * Half(t, 0.05f);
        float body = std::sin(turn * hertz * 1.002f * t) * 0.9f * Half(t, 0.35f);
        return (std::sin(turn * hertz * t + body + tine) * 0.7f + std::sin(turn * hertz * 0.997f * t + body * 0.5f) * 0.3f) * Half(t, 0.8f);
    });
    Fade(samples, 0.003f, 0.3f);
    return Level(std::move(samples));
}

Samples Pluck(int note, float seconds)
{
    Random random(static_cast<std::uint64_t>(note));
    float length = sampleRate / Frequency(note) - 0.5f;  // half a sample is lost in the averaging
    auto whole = static_cast<std::size_t>(length);
    Samples string = Noise(static_cast<float>(whole + 2) * step + step / 2, random);
    Filter(string, Keep::Low, 5000);
    float mean = 0;  // would stay in the string for ever
    for (float value : string) mean += value / static_cast<float>(string.size());
    for (float& value : string) value -= mean;
    std::size_t place = 0;
    float last = 0;
    float share = length - static_cast<float>(whole);
    auto samples = Make(seconds + 0.15f, [&](float) {
        auto at = [&](std::size_t back) { return string[(place + string.size() - back) % string.size()]; };
        float value = at(whole) * (1 - share) + at(whole + 1) * share;
        string[place] = (value + last) * 0.4985f;
        last = value;
        place = (place + 1) % string.size();
        return value;
    });
    Fade(samples, 0.001f, 0.15f);
    return Level(std::move(samples));
}

Samples Marimba(int note, float seconds)
{
    float hertz = Frequency(note);
    auto samples = Make(std::min(seconds + 0.4f, 1.2f), [hertz](float t) {
        return std::sin(turn * hertz * t) * Half(t, 0.14f) * 0.8f + std::sin(turn * hertz * 3.93f * t) * Half(t, 0.035f) * 0.3f +
               std::sin(turn * hertz * 9.2f * t) * Half(t, 0.01f) * 0.12f;
    });
    Fade(samples, 0.002f, 0.1f);
    return Level(std::move(samples));
}

Samples Bell(int note, float seconds)
{
    float hertz = Frequency(note);
    auto samples = Make(seconds, [hertz](float t) {
        float shimmer = std::sin(turn * hertz * 3.5f * t) * 1.4f * Half(t, 0.25f);
        return (std::sin(turn * hertz * t + shimmer) * 0.6f + std::sin(turn * hertz * 2.003f * t) * 0.3f) * Half(t, 0.35f);
    });
    Fade(samples, 0.001f, seconds * 0.3f);
    return Level(std::move(samples));
}

Samples Bass(int note, float seconds)
{
    float hertz = Frequency(note);
    auto samples = DetunedSaws(hertz, seconds, 0.002f);
    Filter(samples, Keep::Low, 420, 1.2f);
    Filter(samples, Keep::Low, 900);
    for (std::size_t i = 0; i < samples.size(); ++i) {
        float t = static_cast<float>(i) * step;
        samples[i] = (samples[i] * 0.6f + std::sin(turn * hertz * t) * 0.7f) * Half(t, 0.6f);
    }
    Fade(samples, 0.004f, std::min(0.05f, seconds / 3));
    return Level(std::move(samples));
}

Samples Brass(int note, float seconds)
{
    auto samples = DetunedSaws(Frequency(note), seconds + 0.08f, 0.004f);
    auto bright = samples;
    Filter(samples, Keep::Low, 900);
    Filter(bright, Keep::Low, 3200);
    for (std::size_t i = 0; i < samples.size(); ++i) {
        float t = static_cast<float>(i) * step;
        float open = std::min(t / 0.04f, 1.0f) * (0.35f + 0.65f * Half(t, 0.2f));  // the tone opens after its beginning
        samples[i] = samples[i] * (1 - open) + bright[i] * open;
    }
    Fade(samples, 0.02f, 0.08f);
    return Level(std::move(samples));
}

Samples Pad(int note, float seconds)
{
    auto samples = DetunedSaws(Frequency(note), seconds + 0.5f, 0.006f);
    Filter(samples, Keep::Low, 1100);
    Filter(samples, Keep::Low, 1500);
    Fade(samples, std::min(0.35f, seconds / 2), 0.5f);
    return Level(std::move(samples));
}

Samples BassDrum()
{
    float phase = 0;
    auto samples = Make(0.35f, [&](float t) {
        phase += (48 + 110 * Half(t, 0.018f)) * step;
        return std::sin(turn * phase) * Half(t, 0.09f);
    });
    Fade(samples, 0.001f, 0.05f);
    return samples;
}

Samples Snare()
{
    Random random(11);
    auto samples = Noise(0.22f, random);
    Filter(samples, Keep::High, 1400);
    Filter(samples, Keep::Low, 7500);
    Decay(samples, 0.035f);
    Add(samples, Make(0.12f, [](float t) { return std::sin(turn * 190 * t) * Half(t, 0.03f); }), 0.6f);
    return samples;
}

Samples Shaker(float seconds)
{
    Random random(7);
    auto samples = Noise(seconds, random);
    Filter(samples, Keep::High, 5500);
    Filter(samples, Keep::Low, 11000);
    Fade(samples, seconds * 0.3f, seconds * 0.65f);
    return samples;
}

Samples Woodblock(int note)
{
    float hertz = Frequency(note);
    return Make(0.12f, [hertz](float t) {
        return (std::sin(turn * hertz * t) + std::sin(turn * hertz * 1.47f * t) * 0.5f) * 0.7f * Half(t, 0.012f);
    });
}

Samples Surdo(int note)
{
    float phase = 0;
    float hertz = Frequency(note);
    auto samples = Make(0.6f, [&](float t) {
        phase += hertz * (1 + 0.5f * Half(t, 0.02f)) * step;
        return (std::sin(turn * phase) + std::sin(turn * phase * 1.59f) * 0.25f * Half(t, 0.04f)) * Half(t, 0.12f);
    });
    Fade(samples, 0.002f, 0.1f);
    return samples;
}

Samples Noise(float seconds, Random& random)
{
    return Make(seconds, [&](float) { return random.Between(-1.0f, 1.0f); });
}

void Filter(Samples& samples, Keep keep, float hertz, float resonance)
{
    float g = std::tan(turn / 2 * std::min(hertz, sampleRate * 0.45f) * step);
    float damping = 1 / resonance;
    float scale = 1 / (1 + g * (g + damping));
    float first = 0, second = 0;
    for (float& sample : samples) {
        float high = (sample - (g + damping) * first - second) * scale;
        float middle = g * high + first;
        first = g * high + middle;
        float low = g * middle + second;
        second = g * middle + low;
        sample = keep == Keep::Low ? low : keep == Keep::High ? high : middle * damping;
    }
}

void Fade(Samples& samples, float attackSeconds, float releaseSeconds)
{
    auto attack = std::min(Count(attackSeconds), samples.size());
    auto release = std::min(Count(releaseSeconds), samples.size());
    for (std::size_t i = 0; i < attack; ++i) samples[i] *= static_cast<float>(i) / static_cast<float>(attack);
    for (std::size_t i = 0; i < release; ++i) samples[samples.size() - 1 - i] *= static_cast<float>(i) / static_cast<float>(release);
}

void Decay(Samples& samples, float halfLifeSeconds)
{
    for (std::size_t i = 0; i < samples.size(); ++i) samples[i] *= Half(static_cast<float>(i) * step, halfLifeSeconds);
}

void Add(Samples& sum, const Samples& other, float volume, float atSeconds)
{
    auto at = Count(atSeconds);
    sum.resize(std::max(sum.size(), at + other.size()));
    for (std::size_t i = 0; i < other.size(); ++i) sum[at + i] += other[i] * volume;
}

Samples Voices(const Crowd& crowd, Random& random)
{
    Samples throats(Count(crowd.seconds));
    for (int i = 0; i < crowd.people; ++i) {
        float hertz = (i % 3 == 0 ? 210.0f : 125.0f) * random.Between(0.8f, 1.3f);
        float wobble = random.Between(2.0f, 5.5f), swell = random.Between(0.15f, 0.6f), phase = random.Value();
        Saw voice(phase);
        for (std::size_t s = 0; s < throats.size(); ++s) {
            float t = static_cast<float>(s) * step;
            float way = t / crowd.seconds;
            float pitch = crowd.fromPitch + (crowd.toPitch - crowd.fromPitch) * way;
            float loudness = 0.55f + 0.45f * std::sin(turn * (swell * t + phase));
            throats[s] += voice.Next(hertz * pitch * (1 + 0.02f * std::sin(turn * (wobble * t + phase)))) * loudness;
        }
    }
    float share = (1 - crowd.breath) / std::sqrt(static_cast<float>(crowd.people));
    auto breath = Noise(crowd.seconds, random);
    for (std::size_t s = 0; s < throats.size(); ++s) throats[s] = throats[s] * share + breath[s] * crowd.breath;

    struct Formant {
        float ooh, aah, volume;
    };
    Samples sum;
    for (auto [ooh, aah, volume] : {Formant{340, 740, 1}, {820, 1180, 0.6f}, {2250, 2600, 0.22f}, {3100, 3500, 0.08f}}) {
        auto part = throats;
        Filter(part, Keep::Middle, ooh + (aah - ooh) * crowd.vowel, 3);
        Add(sum, part, volume);
    }
    return sum;
}

}  // namespace Engine::Synthesis
