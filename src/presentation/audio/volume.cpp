/*
 * Combines a limited level with a mute switch that can fade; a fade to silence sets the switch at
 * its end, in Step.
 */
#include "presentation/audio/volume.h"

#include <cmath>

namespace Halvene::Audio {

Volume::Volume() : Volume(std::make_shared<SmartProperty<float>>(1.0f), std::make_shared<SmartProperty<bool>>()) {}

Volume::Volume(std::shared_ptr<SmartProperty<float>> level, std::shared_ptr<SmartProperty<bool>> mute, float inaudible)
    : level_(std::move(level)),
      mute_(std::move(mute)),
      inaudible_(inaudible)
{
}

namespace {
float Limited(float level) { return std::fmax(0.0f, std::fmin(level, 1.0f)); }  // NaN counts as full
}  // namespace

float Volume::Level() const { return Limited(level_->Value()); }

void Volume::SetLevel(float level) { level_->SetValue(Limited(level)); }

void Volume::SetMute(bool isMuted, float fadeSeconds)
{
    if (fadeSeconds <= 0) fade_.Set(1);
    else if (isMuted && !IsMuted()) return fade_.To(0, fadeSeconds);
    else if (!isMuted) {
        // From mute the fade starts at 0; a fade-out still under way turns around at its current
        // value, such as 0.4.
        if (IsMuted()) fade_.Set(0);
        fade_.To(1, fadeSeconds);
    }
    mute_->SetValue(isMuted);
}

void Volume::Step(float seconds)
{
    fade_.Step(seconds);
    if (!fade_.IsTo(0) || fade_.Value() > inaudible_) return;
    // Back to 1, so that the next Step does not mute again.
    fade_.Set(1);
    mute_->SetValue(true);
}

}  // namespace Halvene::Audio
