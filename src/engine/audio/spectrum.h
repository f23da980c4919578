#pragma once
#include <span>

namespace Engine {

// The loudness of each band of a stretch of samples that is twice as long; both lengths are powers of two.
void MeasureSpectrum(std::span<const float> samples, std::span<float> bands);

}  // namespace Engine
