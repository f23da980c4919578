// The volume of all sounds, of those of one type, or of those with one tag.
#pragma once
#include "framework/primitives/smart_property.h"
#include "presentation/audio/fade.h"

namespace Halvene::Audio {

class Volume {
public:
    Volume();  // full, and not stored
    // A fade to silence ends as soon as it is no louder than `inaudible`.
    Volume(std::shared_ptr<SmartProperty<float>> level, std::shared_ptr<SmartProperty<bool>> mute, float inaudible = 0);

    float Level() const;  // 0 to 1
    void SetLevel(float level);
    bool IsMuted() const { return mute_->Value(); }
    void SetMute(bool isMuted, float fadeSeconds = 0);  // counts as muted only when the fade has ended
    Event<const bool&>& MuteChanged() { return mute_->ValueChanged(); }

    float FadeValue() const { return fade_.Value(); }  // 1 when there is no fade
    void Step(float seconds);

private:
    std::shared_ptr<SmartProperty<float>> level_;
    std::shared_ptr<SmartProperty<bool>> mute_;
    float inaudible_;
    Fade fade_;
};

}  // namespace Halvene::Audio
