// A sound that can be played. The game's own sounds are synthesized on another thread: all of them as soon as there is an output, but music
// while it plays.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

namespace Synthesis {
struct Piece;
struct Recipe;
}  // namespace Synthesis

class AudioClip {
public:
    static constexpr int samplesEachSecond = 44100;
    using Samples = std::vector<std::int16_t>;  // interleaved: left, right

    // Finds a sound by its path without extension, such as "Sounds/Kick" or "Music/Menu"; null if there is none.
    static std::shared_ptr<const AudioClip> Find(std::string_view path);
    static std::vector<std::string> Paths();
    // Decodes a sound file (see sound_file.h); null if it can't be read. Thread-safe.
    static std::shared_ptr<const AudioClip> Read(std::string path, std::string_view bytes);

    const std::string& Path() const { return path_; }
    float Length() const { return length_; }                      // seconds
    const Samples* OwnSamples() const { return samples_.get(); }  // those of a file; null if they must be synthesized
    Samples Make() const;                                         // thread-safe; takes up to two seconds
    const Synthesis::Piece* Music() const { return piece_; }      // null if it isn't music

private:
    explicit AudioClip(const Synthesis::Recipe& recipe);
    explicit AudioClip(const Synthesis::Piece& piece);
    AudioClip(std::string path, std::shared_ptr<const Samples> samples);
    std::string path_;
    float length_;
    std::shared_ptr<const Samples> samples_;
    const Synthesis::Recipe* recipe_ = nullptr;
    const Synthesis::Piece* piece_ = nullptr;
};

}  // namespace Engine
