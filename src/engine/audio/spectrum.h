#pragma once
#include <span>

namespace Engine {

// Measures the loudness of each frequency band. There must be twice as many samples as bands, and both numbers must be powers of two.
void MeasureSpectrum(std::span<const float> samples, std::span<float> bands);

}  // namespace Engine
