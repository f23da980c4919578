// The sound device, wrapped in a few small classes. Nothing else in the program calls OpenAL.
#pragma once
#include "engine/audio/audio_clip.h"
#include "engine/flows/task.h"
#include "engine/values/vector.h"

#include <map>
#include <memory>
#include <optional>
#include <stop_token>

namespace Engine {

namespace Synthesis {
class Performance;
}

// How a clip's samples are passed to the device.
struct VoiceForm {
    bool backwards = false;
    bool placed = false;  // mono, heard from a direction
    friend auto operator<=>(VoiceForm, VoiceForm) = default;
};

// Samples that the device has copied.
class SoundBuffer {
public:
    SoundBuffer(const AudioClip::Samples& samples, VoiceForm form);
    SoundBuffer(const SoundBuffer&) = delete;
    SoundBuffer& operator=(const SoundBuffer&) = delete;
    ~SoundBuffer();
    unsigned Number() const { return number_; }

private:
    unsigned number_ = 0;
};

// Music for one source of the device, synthesized a few seconds before it is heard.
class MusicFeed {
public:
    MusicFeed(unsigned source, const Synthesis::Piece& piece, float fromSecond);
    MusicFeed(const MusicFeed&) = delete;
    MusicFeed& operator=(const MusicFeed&) = delete;
    ~MusicFeed();  // the source must already be deleted
    void Refill();

private:
    void Add(const AudioClip::Samples& samples);
    unsigned source_;
    std::shared_ptr<Synthesis::Performance> performance_;
    std::optional<Task<AudioClip::Samples>> next_;  // the next second of music
    std::vector<unsigned> buffers_, empty_;         // one for each second
};

// A sound that is playing. It ends when this object is destroyed.
class Voice {
public:
    Voice(std::shared_ptr<void> device, std::shared_ptr<const SoundBuffer> buffer, float fromSecond, bool loops);
    Voice(std::shared_ptr<void> device, const Synthesis::Piece& piece, float fromSecond);
    Voice(const Voice&) = delete;
    Voice& operator=(const Voice&) = delete;
    ~Voice();

    // `direction` is relative to the listener, who looks along z; its length is ignored.
    void Set(float volume, float pitch, Vector3 direction);
    void Silence();

private:
    explicit Voice(std::shared_ptr<void> device);
    std::shared_ptr<void> device_;
    std::shared_ptr<const SoundBuffer> buffer_;  // null for music
    std::optional<MusicFeed> music_;
    unsigned source_ = 0;
};

class AudioOutput : public TaskOwner {  // silent while the program is hidden, since no frames run then
public:
    static std::unique_ptr<AudioOutput> Open();  // null without a sound device

    // Null while the clip's samples are still being made.
    std::unique_ptr<Voice> Start(const AudioClip& clip, VoiceForm form, float fromSecond, bool loops);
    Task<> End(std::unique_ptr<Voice> voice);                  // without the click of an abrupt end
    const AudioClip::Samples* Samples(const AudioClip& clip);  // null while they are being made

private:
    struct Sound {
        std::optional<Task<std::shared_ptr<const AudioClip::Samples>>> made;  // dropped once the device has copied them
        std::map<VoiceForm, std::shared_ptr<const SoundBuffer>> buffers;
    };
    explicit AudioOutput(std::shared_ptr<void> device);
    std::shared_ptr<const SoundBuffer> Buffer(const AudioClip& clip, VoiceForm form);
    void SetPaused(bool isPaused);
    void SkipQueued() { quit_.request_stop(); }

    std::shared_ptr<void> device_;
    std::map<std::string, Sound, std::less<>> sounds_;  // by path
    std::stop_source quit_;                             // sounds that are still queued are then skipped
};

}  // namespace Engine
