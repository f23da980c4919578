/*
 * Opens the sound device, prepares samples on worker threads and plays them through voices. Start
 * takes one of two paths: music in its plain form is streamed by a MusicFeed, one second at a
 * time, while other sounds are copied whole into a SoundBuffer that later voices can share. A
 * voice must be given its settings by Set before it is heard, and music also needs Set in the
 * following frames to refill its queue. Voices share ownership of the device, so it closes after
 * the last of them.
 */
#include "engine/audio/audio_output.h"

#include "engine/audio/synthesis/performance.h"
#include "engine/flows/waits.h"
#include "engine/threads/workers.h"
#include "engine/window/application.h"

#include <AL/al.h>
#include <AL/alc.h>
#define AL_ALEXT_PROTOTYPES
#include <AL/alext.h>

#include <algorithm>
#include <cstdlib>
#include <filesystem>

namespace Engine {

namespace {

struct Device {
    ALCdevice* device = nullptr;
    ALCcontext* context = nullptr;
    // The order matters: a context must not be current when it is destroyed, and its device can be
    // closed only after it. Either pointer may still be null if Open gave up halfway.
    ~Device()
    {
        alcMakeContextCurrent(nullptr);
        if (context) alcDestroyContext(context);
        if (device) alcCloseDevice(device);
    }
};

bool HasSoundCard()
{
    std::error_code error;
    auto isCard = [](auto& entry) { return entry.is_directory() && entry.path().filename().string().starts_with("card"); };
    // If the directory doesn't exist, the error code keeps this from throwing and the iteration is
    // empty, so the answer is no.
    return std::ranges::any_of(std::filesystem::directory_iterator("/proc/asound", error), isCard);
}

bool IsDeviceThere()
{
    ALCint isConnected = ALC_TRUE;
    alcGetIntegerv(alcGetContextsDevice(alcGetCurrentContext()), ALC_CONNECTED, 1, &isConnected);
    return isConnected;
}

// Works on whole frames, so reversing keeps left and right in their places: of 3 frames, the first
// one written is frame 2. For placed sounds both sides are averaged into one value, because OpenAL
// positions only mono buffers. The sum is an int and can't overflow.
AudioClip::Samples Shape(const AudioClip::Samples& stereo, VoiceForm form)
{
    AudioClip::Samples samples;
    samples.reserve(stereo.size());
    auto frames = stereo.size() / 2;
    for (std::size_t i = 0; i < frames; ++i) {
        auto frame = form.backwards ? frames - 1 - i : i;
        auto left = stereo[frame * 2], right = stereo[frame * 2 + 1];
        if (form.placed) samples.push_back(static_cast<std::int16_t>((left + right) / 2));
        else samples.insert(samples.end(), {left, right});
    }
    return samples;
}

}  // namespace

SoundBuffer::SoundBuffer(const AudioClip::Samples& samples, VoiceForm form)
{
    auto shaped = Shape(samples, form);
    alGenBuffers(1, &number_);
    // This copies the data, so the shaped samples may be dropped afterwards.
    alBufferData(number_, form.placed ? AL_FORMAT_MONO16 : AL_FORMAT_STEREO16, shaped.data(),
                 static_cast<ALsizei>(shaped.size() * sizeof shaped[0]), AudioClip::samplesEachSecond);
}

SoundBuffer::~SoundBuffer() { alDeleteBuffers(1, &number_); }

MusicFeed::MusicFeed(unsigned source, const Synthesis::Piece& piece, float fromSecond)
    : source_(source),
      performance_(std::make_shared<Synthesis::Performance>(piece, fromSecond)),
      buffers_(8)  // seconds: longer than any frame, even while a scene loads
{
    alGenBuffers(static_cast<ALsizei>(buffers_.size()), buffers_.data());
    empty_ = buffers_;
}

MusicFeed::~MusicFeed() { alDeleteBuffers(static_cast<ALsizei>(buffers_.size()), buffers_.data()); }

// Collects the buffers that have been heard, queues a finished second and then orders the next
// one. Only one second is in the making at a time, since the seconds come from the same
// performance in sequence.
void MusicFeed::Refill()
{
    if (!IsDeviceThere()) return;  // a disconnected one would consume all music at once
    ALint heard = 0;
    alGetSourcei(source_, AL_BUFFERS_PROCESSED, &heard);
    for (; heard > 0; --heard) alSourceUnqueueBuffers(source_, 1, &empty_.emplace_back());
    if (next_ && next_->IsCompleted()) Add(std::exchange(next_, std::nullopt)->await_resume());
    // The task is started only when a buffer is free, and only Add uses buffers up, so Add can
    // rely on finding one. The lambda shares the performance, which therefore outlives this feed
    // if the task is still running.
    if (!next_ && !empty_.empty()) next_ = Workers::Current().Run([music = performance_] { return music->Next(1); });
}

void MusicFeed::Add(const AudioClip::Samples& samples)
{
    alBufferData(empty_.back(), AL_FORMAT_STEREO16, samples.data(), static_cast<ALsizei>(samples.size() * sizeof samples[0]),
                 AudioClip::samplesEachSecond);
    alSourceQueueBuffers(source_, 1, &empty_.back());
    empty_.pop_back();
    ALint state = 0;
    alGetSourcei(source_, AL_SOURCE_STATE, &state);
    // A source isn't playing at first, and it stops by itself when its queue runs dry. In both
    // cases the new buffer gets it going.
    if (state != AL_PLAYING) alSourcePlay(source_);
}

Voice::Voice(std::shared_ptr<void> device) : device_(std::move(device))
{
    alGetError();  // discards earlier errors
    alGenSources(1, &source_);
    if (alGetError() != AL_NO_ERROR) source_ = 0;  // more sounds than the device can mix: this one stays silent
    if (!source_) return;
    // The position is relative to the listener and distance has no effect on the volume, so the
    // position serves as a mere direction. The caller works out the loudness itself.
    alSourcei(source_, AL_SOURCE_RELATIVE, AL_TRUE);
    alSourcef(source_, AL_ROLLOFF_FACTOR, 0);
}

Voice::Voice(std::shared_ptr<void> device, std::shared_ptr<const SoundBuffer> buffer, float fromSecond, bool loops)
    : Voice(std::move(device))
{
    buffer_ = std::move(buffer);
    if (!source_) return;
    alSourcei(source_, AL_BUFFER, static_cast<ALint>(buffer_->Number()));
    alSourcei(source_, AL_LOOPING, loops);
    alSourcef(source_, AL_SEC_OFFSET, fromSecond);
}

Voice::Voice(std::shared_ptr<void> device, const Synthesis::Piece& piece, float fromSecond) : Voice(std::move(device))
{
    if (source_) music_.emplace(source_, piece, fromSecond);
}

// The source goes first, while its buffers still exist: buffer_ and music_ are destroyed after
// this body, and OpenAL refuses to delete a buffer that a source uses.
Voice::~Voice()
{
    if (source_) alDeleteSources(1, &source_);
}

void Voice::Set(float volume, float pitch, Vector3 direction)
{
    if (!source_) return;
    alSourcef(source_, AL_GAIN, volume);
    alSourcef(source_, AL_PITCH, std::clamp(pitch, 0.01f, 8.0f));
    // OpenAL's listener looks along negative z, hence the changed sign.
    alSource3f(source_, AL_POSITION, direction.x, direction.y, -direction.z);
    if (music_) return music_->Refill();
    ALint state = 0;
    alGetSourcei(source_, AL_SOURCE_STATE, &state);
    // Only a source that has never played is started. One that has reached its end is in the
    // stopped state and stays there, although Set is still called.
    if (state == AL_INITIAL) alSourcePlay(source_);
}

void Voice::Silence()
{
    if (source_) alSourcef(source_, AL_GAIN, 0);
}

std::unique_ptr<AudioOutput> AudioOutput::Open()
{
    // Must happen before the device is opened. The 0 keeps a value that the user has already set.
    if (!HasSoundCard()) setenv("ALSOFT_DRIVERS", "pipewire,pulse", 0);  // the other drivers would log long complaints
    auto opened = std::make_shared<Device>();
    opened->device = alcOpenDevice(nullptr);
    if (!opened->device) return nullptr;
    constexpr ALCint options[] = {ALC_OUTPUT_LIMITER_SOFT, ALC_TRUE,  // keeps many loud sounds at once from crackling
                                  ALC_HRTF_SOFT, ALC_FALSE,           // would imitate loudspeakers on headphones and color the mix
                                  0};
    opened->context = alcCreateContext(opened->device, options);
    if (!opened->context || !alcMakeContextCurrent(opened->context)) return nullptr;
    return std::unique_ptr<AudioOutput>(new AudioOutput(std::move(opened)));
}

// A kick must be heard immediately, so all sounds are made in advance.
AudioOutput::AudioOutput(std::shared_ptr<void> device) : device_(std::move(device))
{
    // The results are ignored here: the call is made to start the work, which Buffer picks up
    // later.
    for (auto& path : AudioClip::Paths())
        if (auto clip = AudioClip::Find(path); !clip->Music()) Samples(*clip);
    Application::Current().pauseChanged.Join({this, &AudioOutput::SetPaused});
    Application::Current().quitting.Join({this, &AudioOutput::SkipQueued});  // or the program would end only after them
}

void AudioOutput::SetPaused(bool isPaused)
{
    auto* device = static_cast<Device*>(device_.get())->device;
    if (isPaused) alcDevicePauseSOFT(device);
    else alcDeviceResumeSOFT(device);
}

// The first call starts a task and returns null, as do later ones until it has finished. For
// music, this makes the whole piece. The pointer to synthesized samples is valid until Buffer
// drops them.
const AudioClip::Samples* AudioOutput::Samples(const AudioClip& clip)
{
    if (clip.OwnSamples()) return clip.OwnSamples();
    auto& made = sounds_[clip.Path()].made;
    if (!made)
        made = Workers::Current().Run([clip, quit = quit_.get_token()] {
            // Checked when the task gets its turn, so one that is already synthesizing runs to its
            // end. A skipped one yields null, which looks to callers as if it were still being
            // made.
            return quit.stop_requested() ? nullptr : std::make_shared<const AudioClip::Samples>(clip.Make());
        });
    return made->IsCompleted() ? made->await_resume().get() : nullptr;
}

// Synthesized sounds keep one buffer per form, but a file's samples get a new buffer with each
// call. The samples are dropped after copying, so asking for another form later makes them again
// and returns null meanwhile.
std::shared_ptr<const SoundBuffer> AudioOutput::Buffer(const AudioClip& clip, VoiceForm form)
{
    if (auto* own = clip.OwnSamples()) return std::make_shared<const SoundBuffer>(*own, form);
    auto& sound = sounds_[clip.Path()];
    if (auto known = sound.buffers.find(form); known != sound.buffers.end()) return known->second;
    auto* samples = Samples(clip);
    if (!samples) return nullptr;
    auto& buffer = sound.buffers[form] = std::make_shared<const SoundBuffer>(*samples, form);
    sound.made.reset();
    return buffer;
}

std::unique_ptr<Voice> AudioOutput::Start(const AudioClip& clip, VoiceForm form, float fromSecond, bool loops)
{
    if (clip.Music() && form == VoiceForm()) return std::make_unique<Voice>(device_, *clip.Music(), fromSecond);
    auto buffer = Buffer(clip, form);
    return buffer ? std::make_unique<Voice>(device_, buffer, fromSecond, loops) : nullptr;
}

// The coroutine owns the voice, so it is destroyed when the delay is over.
Task<> AudioOutput::End(std::unique_ptr<Voice> voice)
{
    voice->Silence();
    co_await Delay(0.1);  // the device lowers the volume in steps
}

}  // namespace Engine
