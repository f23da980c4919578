/*
 * Measures how loud each frequency is by fading the samples in and out, transforming them and
 * scaling the lower half of the result.
 */
#include "engine/audio/spectrum.h"

#include <cmath>
#include <complex>
#include <numbers>
#include <vector>

namespace Engine {

namespace {
using Wave = std::vector<std::complex<float>>;

Wave Fourier(const Wave& wave)  // recursively, from the transforms of the even and of the odd samples
{
    auto half = wave.size() / 2;
    // Ends the recursion at one sample, which is its own transform. Halving works only for powers
    // of two; otherwise the last sample would be left out.
    if (half == 0) return wave;
    Wave even(half), odd(half), whole(wave.size());
    for (std::size_t i = 0; i < half; ++i) even[i] = wave[i * 2], odd[i] = wave[i * 2 + 1];
    even = Fourier(even);
    odd = Fourier(odd);
    for (std::size_t i = 0; i < half; ++i) {
        auto turned = std::polar(1.0f, -std::numbers::pi_v<float> * static_cast<float>(i) / static_cast<float>(half)) * odd[i];
        whole[i] = even[i] + turned;
        whole[i + half] = even[i] - turned;
    }
    return whole;
}
}  // namespace

void MeasureSpectrum(std::span<const float> samples, std::span<float> bands)
{
    Wave wave;
    auto count = static_cast<float>(samples.size());
    for (float i = 0; float sample : samples)  // faded at both ends
        wave.push_back(sample * (0.5f - 0.5f * std::cos(2 * std::numbers::pi_v<float> * i++ / count)));
    wave = Fourier(wave);
    // A full sine in the middle of a band sums to a quarter of the count after fading, so this
    // makes it 1.
    for (std::size_t i = 0; i < bands.size(); ++i) bands[i] = std::abs(wave[i]) * 4 / count;
}

}  // namespace Engine
