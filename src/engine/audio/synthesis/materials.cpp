#include "engine/audio/synthesis/materials.h"

namespace Engine::Synthesis {

namespace {
constexpr float step = 1.0f / sampleRate;
constexpr std::size_t stretch = 32;  // samples between two updates of values that change slowly

template <class Each> void InStretches(std::size_t count, Each&& each)
{
    for (std::size_t from = 0; from < count; from += stretch) each(from, std::min(from + stretch, count), static_cast<float>(from) * step);
}
}  // namespace

Samples Noise(float seconds, Random& random)
{
    return Make(seconds, [&](float) { return random.Between(-1.0f, 1.0f); });
}

Samples Saws(float seconds, float detune, const OverTime& hertz)
{
    Samples samples(Count(seconds));
    float phases[] = {0, 0.13f, 0.31f};  // their lowest tones must not cancel out
    InStretches(samples.size(), [&](std::size_t from, std::size_t to, float time) {
        float length = hertz(time) * step;
        for (auto i = from; i < to; ++i)
            samples[i] =
                (NextOfSaw(phases[0], length) + NextOfSaw(phases[1], length * (1 + detune)) + NextOfSaw(phases[2], length * (1 - detune))) /
                3;
    });
    return samples;
}

Samples Skin(float hertz, float halfLife, float drop)
{
    float phase = 0;
    auto samples = Make(halfLife * 7, [&](float t) {
        phase += hertz * (1 + drop * Half(t, 0.018f)) * step;
        return (std::sin(turn * phase) + std::sin(turn * phase * 1.59f) * 0.3f * Half(t, halfLife * 0.4f)) * Half(t, halfLife);
    });
    Fade(samples, 0.001f, halfLife);
    return samples;
}

namespace {
void Filter(Samples& samples, Keep keep, Crossover& crossover, const OverTime& hertz, float resonance)
{
    InStretches(samples.size(), [&](std::size_t from, std::size_t to, float time) {
        crossover.Tune(hertz(time), resonance);
        for (auto i = from; i < to; ++i) {
            crossover.Next(samples[i]);
            samples[i] = keep == Keep::Low ? crossover.low : keep == Keep::High ? crossover.high : crossover.middle;
        }
    });
}
}  // namespace

void PassingFilter::Pass(Samples& samples)
{
    Filter(samples, keep_, crossover_, [this](float) { return hertz_; }, resonance_);
}

void Filter(Samples& samples, Keep keep, float hertz, float resonance) { PassingFilter(keep, hertz, resonance).Pass(samples); }

void Filter(Samples& samples, Keep keep, const OverTime& hertz, float resonance)
{
    Crossover crossover;
    Filter(samples, keep, crossover, hertz, resonance);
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

}  // namespace Engine::Synthesis
