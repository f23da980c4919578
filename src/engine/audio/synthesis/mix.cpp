/*
 * Sums sounds into a left, a right and a room channel, then turns these into 16-bit stereo at a
 * requested loudness. Add() fills the channels; Finish() lets the room ring, fades the end if the
 * mix doesn't loop, measures the result and scales it, in that order, since echo and fade both
 * change the loudness. Cut() instead takes finished stretches off the front.
 */
#include "engine/audio/synthesis/mix.h"

#include <numeric>

namespace Engine::Synthesis {

Mix::Mix(float seconds, bool loops) : sides_{Samples(Count(seconds)), Samples(Count(seconds)), Samples(Count(seconds))}, loops_(loops) {}

void Mix::Add(const Samples& sound, float atSeconds, Place place)
{
    auto at = Count(atSeconds);
    // Maps pan -1 to 1 onto an angle from 0 to a quarter turn. Cosine and sine keep the summed
    // power equal: in the middle both sides get 0.707.
    float angle = (place.pan + 1) * turn / 8;
    float left = std::cos(angle) * place.volume, right = std::sin(angle) * place.volume;
    auto length = sides_.left.size();
    // Adds piecewise up to the end of the mix. With 100 samples, a looping mix puts 30 samples at
    // 90 into 90 to 99 and then 0 to 19; without looping, the last 20 are dropped.
    for (std::size_t done = 0; done < sound.size();) {
        if (at >= length && !loops_) return;
        at %= length;
        auto count = std::min(sound.size() - done, length - at);
        for (std::size_t i = 0; i < count; ++i) {
            float value = sound[done + i];
            sides_.left[at + i] += value * left;
            sides_.right[at + i] += value * right;
            sides_.room[at + i] += value * place.volume * place.echo;
        }
        done += count;
        at += count;
    }
}

Sides Mix::Cut(std::size_t count)
{
    Sides cut;
    for (auto part : {&Sides::left, &Sides::right, &Sides::room}) {
        auto& samples = sides_.*part;
        auto end = samples.begin() + static_cast<std::ptrdiff_t>(count);
        (cut.*part).assign(samples.begin(), end);
        // `count` may not exceed the length. Cutting 2 from a b c d e leaves c d e 0 0, as copy()
        // returns where the silence has to begin.
        std::fill(std::copy(end, samples.end(), samples.begin()), samples.end(), 0.0f);
    }
    return cut;
}

std::vector<std::int16_t> Mix::Finish(float loudness, float roomSize)
{
    Room room(roomSize);
    if (loops_) {  // so that its end still rings at its beginning
        auto before = sides_;
        room.Ring(before);
    }
    room.Ring(sides_);
    if (!loops_)
        for (auto* side : {&sides_.left, &sides_.right}) Fade(*side, 0, 0.06f);  // what still rings must not end with a click
    // A difference of 6 decibels doubles the samples. Peaks are compressed after this, so a loud
    // mix may end up slightly below the target.
    return ForDevice(sides_, std::pow(10.0f, (loudness - LoudnessOf(sides_, loops_)) / 20));
}

// Measured as broadcasters do it: treble counts more, deep bass hardly at all.
float LoudnessOf(const Sides& sides, bool asAWhole)
{
    constexpr std::size_t tenth = sampleRate / 10;
    std::vector<float> tenths(sides.left.size() / tenth + 1);
    for (auto* side : {&sides.left, &sides.right}) {
        Crossover ear, floor;
        ear.Tune(1890, 0.7f);
        floor.Tune(38, 0.5f);
        for (std::size_t i = 0; i < side->size(); ++i) {
            ear.Next((*side)[i]);
            floor.Next(ear.low + ear.middle * 1.26f + ear.high * 1.585f);
            tenths[i / tenth] += floor.high * floor.high;
        }
    }
    float power = 0;
    // Windows start every tenth of a second. Those cut short by the end are still divided by the
    // full length, so a brief remainder can't pass for a loud one.
    std::size_t window = asAWhole ? tenths.size() : 4;
    for (std::size_t i = 0; i < tenths.size(); ++i) {
        auto from = tenths.begin() + static_cast<std::ptrdiff_t>(i),
             to = tenths.begin() + static_cast<std::ptrdiff_t>(std::min(i + window, tenths.size()));
        power = std::max(power, std::accumulate(from, to, 0.0f) / static_cast<float>(window * tenth));
    }
    return 10 * std::log10(std::max(power, 1e-9f)) - 0.69f;
}

std::vector<std::int16_t> ForDevice(const Sides& sides, float gain)
{
    std::vector<std::int16_t> samples;
    samples.reserve(sides.left.size() * 2);
    for (std::size_t i = 0; i < sides.left.size(); ++i)
        for (float value : {sides.left[i] * gain, sides.right[i] * gain}) {
            constexpr float straight = 0.4f, highest = 0.6f;
            float above = std::abs(value) - straight;
            // Starts with slope 1, so there is no kink at 0.4, and approaches 0.6: a value of 0.6
            // becomes 0.55.
            if (above > 0) value = std::copysign(straight + (highest - straight) * std::tanh(above / (highest - straight)), value);
            samples.push_back(static_cast<std::int16_t>(value * 32767));
        }
    return samples;
}

}  // namespace Engine::Synthesis
