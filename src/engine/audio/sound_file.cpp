/*
 * Decodes a sound file held in memory into 16-bit stereo at the engine's sample rate. DecodeSound
 * opens the bytes through Reader's callbacks, ReadAll collects them as floats with two channels,
 * and Resample converts the rate and the number format. Failure at any of the first steps gives no
 * samples.
 */
#include "engine/audio/sound_file.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <sndfile.h>

namespace Engine {

namespace {

constexpr int longest = 600;  // seconds

// Lets the library read bytes in memory as if they were a file.
struct Reader {
    std::string_view bytes;
    sf_count_t at = 0;

    static Reader& Of(void* reader) { return *static_cast<Reader*>(reader); }
    static sf_count_t Length(void* reader) { return static_cast<sf_count_t>(Of(reader).bytes.size()); }
    static sf_count_t Tell(void* reader) { return Of(reader).at; }
    static sf_count_t Seek(sf_count_t offset, int from, void* reader)
    {
        sf_count_t start = from == SEEK_SET ? 0 : from == SEEK_CUR ? Of(reader).at : Length(reader);
        // Keeps the position between 0 and the size, which Read relies on when it computes how
        // much is left.
        return Of(reader).at = std::clamp<sf_count_t>(start + offset, 0, Length(reader));
    }
    static sf_count_t Read(void* target, sf_count_t count, void* reader)
    {
        auto& [bytes, at] = Of(reader);
        count = std::min(count, Length(reader) - at);
        std::memcpy(target, bytes.data() + at, static_cast<std::size_t>(count));
        at += count;
        return count;
    }
};

// Left and right interleaved, at the file's own sample rate; empty if the sound is too long.
std::vector<float> ReadAll(SNDFILE& file, const SF_INFO& info)
{
    constexpr int blockSize = 4096;
    auto channels = static_cast<std::size_t>(info.channels);
    std::vector<float> block(blockSize * channels), all;
    while (auto count = static_cast<std::size_t>(sf_readf_float(&file, block.data(), blockSize))) {
        // Mono is written to both sides. Of more than two channels, the first two are used.
        for (std::size_t i = 0; i < count; ++i) all.insert(all.end(), {block[i * channels], block[i * channels + (channels > 1)]});
        // Checked after each block, so that an overlong file is given up before it fills the
        // memory.
        if (all.size() / 2 > static_cast<std::size_t>(info.samplerate) * longest) return {};
    }
    return all;
}

AudioClip::Samples Resample(const std::vector<float>& read, int rate)
{
    // There must be at least one frame, or this would wrap around. DecodeSound returns early when
    // nothing was read.
    auto last = read.size() / 2 - 1;
    auto length = static_cast<std::size_t>(static_cast<double>(last + 1) * AudioClip::samplesEachSecond / rate);
    AudioClip::Samples samples(std::max<std::size_t>(length, 1) * 2);
    for (std::size_t i = 0; i < samples.size(); ++i) {
        // From 22050 to 44100, output frame 1 lies at 0.5, halfway between the frames 0 and 1 that
        // were read.
        double place = static_cast<double>(i / 2) * rate / AudioClip::samplesEachSecond;
        auto before = std::min(static_cast<std::size_t>(place), last), after = std::min(before + 1, last);
        float value = std::lerp(read[before * 2 + i % 2], read[after * 2 + i % 2], static_cast<float>(place - static_cast<double>(before)));
        // Float files can hold NaN or infinity, which can't be converted; such samples stay 0.
        if (std::isfinite(value)) samples[i] = static_cast<std::int16_t>(std::clamp(value, -1.0f, 1.0f) * 32767);
    }
    return samples;
}

}  // namespace

std::optional<AudioClip::Samples> DecodeSound(std::string_view bytes)
{
    Reader reader{bytes};
    SF_VIRTUAL_IO access{&Reader::Length, &Reader::Seek, &Reader::Read, nullptr, &Reader::Tell};
    SF_INFO info{};
    // Declared after the reader, so the file is closed while its reader still exists.
    std::unique_ptr<SNDFILE, int (*)(SNDFILE*)> file(sf_open_virtual(&access, SFM_READ, &info, &reader), &sf_close);
    if (!file || info.samplerate < 8000 || info.samplerate > 192000) return std::nullopt;
    auto read = ReadAll(*file, info);
    if (read.empty()) return std::nullopt;
    return Resample(read, info.samplerate);
}

}  // namespace Engine
