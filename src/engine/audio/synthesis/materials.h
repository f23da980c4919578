// Raw sounds, and the functions that shape them.
#pragma once
#include "engine/values/random.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <numbers>
#include <vector>

namespace Engine::Synthesis {

inline constexpr int sampleRate = 44100;
inline constexpr float turn = 2 * std::numbers::pi_v<float>;
using Samples = std::vector<float>;
using OverTime = std::function<float(float seconds)>;

inline std::size_t Count(float seconds) { return static_cast<std::size_t>(std::max(seconds, 0.0f) * sampleRate); }
inline float Half(float time, float halfLife) { return std::exp2(-time / halfLife); }

// Each sample is what `at` returns for its time.
template <class Function> Samples Make(float seconds, Function&& at)
{
    Samples samples(Count(seconds));
    for (std::size_t i = 0; i < samples.size(); ++i) samples[i] = at(static_cast<float>(i) / sampleRate);
    return samples;
}

// The next value of a sawtooth wave, with its jump smoothed to avoid aliasing. `length` is that of a sample, in periods of the wave.
inline float NextOfSaw(float& phase, float length)
{
    phase += length;
    if (phase >= 1) phase -= 1;
    float value = 2 * phase - 1;
    if (phase < length) {
        float x = phase / length;
        value -= 2 * x - x * x - 1;
    } else if (phase > 1 - length) {
        float x = (phase - 1) / length;
        value -= x * x + 2 * x + 1;
    }
    return value;
}

Samples Noise(float seconds, Random& random);
// Three sawtooths that are slightly out of tune with each other.
Samples Saws(float seconds, float detune, const OverTime& hertz);
// Something that is struck and drops in pitch: a drum, a ball, a chest.
Samples Skin(float hertz, float halfLife, float drop = 0.5f);

// Splits a sound into the parts below, around and above a pitch; their sum is the original sound.
class Crossover {
public:
    void Tune(float hertz, float resonance)
    {
        steepness_ = std::tan(turn / 2 * std::min(hertz / sampleRate, 0.45f));
        damping_ = 1 / resonance;
        scale_ = 1 / (1 + steepness_ * (steepness_ + damping_));
        if (std::abs(first_) + std::abs(second_) < 1e-15f) first_ = second_ = 0;  // calculating with numbers this small is slow
    }
    void Next(float value)
    {
        high = (value - (steepness_ + damping_) * first_ - second_) * scale_;
        float swing = steepness_ * high + first_;
        first_ = steepness_ * high + swing;
        low = steepness_ * swing + second_;
        second_ = steepness_ * swing + low;
        middle = swing * damping_;
    }

    float low = 0, middle = 0, high = 0;

private:
    float steepness_ = 0, damping_ = 1, scale_ = 1;
    float first_ = 0, second_ = 0;
};

enum class Keep { Low, Middle, High };
// Filters a sound that arrives piece by piece.
class PassingFilter {
public:
    PassingFilter(Keep keep, float hertz, float resonance = 0.7f) : keep_(keep), hertz_(hertz), resonance_(resonance) {}
    void Pass(Samples& samples);

private:
    Keep keep_;
    float hertz_, resonance_;
    Crossover crossover_;
};
void Filter(Samples& samples, Keep keep, float hertz, float resonance = 0.7f);
void Filter(Samples& samples, Keep keep, const OverTime& hertz, float resonance = 0.7f);
void Fade(Samples& samples, float attackSeconds, float releaseSeconds);
void Decay(Samples& samples, float halfLifeSeconds);
void Add(Samples& sum, const Samples& other, float volume, float atSeconds = 0);  // extends `sum` if necessary

}  // namespace Engine::Synthesis
