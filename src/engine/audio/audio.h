// What all sounds share: the output, the listener and the pause.
#pragma once
#include "engine/audio/audio_output.h"
#include "engine/objects/component.h"

namespace Engine {

// Sounds placed in the world are heard from its object. Of several listeners, the one activated last counts.
class AudioListener final : public Component {
public:
    void OnEnabled() override;
    FIELDS(AudioListener)
};

class Audio {
public:
    static Audio& Current();

    // Before this call, and without a device, sounds are silent but still advance in the game's time.
    void OpenOutput() { output_ = AudioOutput::Open(); }
    AudioOutput* Output() const { return output_.get(); }

    bool IsPaused() const { return isPaused_; }
    void SetPaused(bool paused) { isPaused_ = paused; }  // all sources except those that ignore it

    Vector3 FromListener(Vector3 worldPosition) const;  // relative to the listener; unchanged if there is none

private:
    friend class AudioListener;
    std::unique_ptr<AudioOutput> output_;
    Handle<AudioListener> listener_;
    bool isPaused_ = false;
};

}  // namespace Engine
