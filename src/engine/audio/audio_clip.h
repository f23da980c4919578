// A sound that can be played. The samples of the game's own sounds are made on another thread: all at once when an output first needs them,
// but those of music while it is heard.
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
    using Samples = std::vector<std::int16_t>;  // left and right by turns

    // By its path without extension, such as "Sounds/Kick" or "Music/Menu"; none when there is no such sound.
    static std::shared_ptr<const AudioClip> Find(std::string_view path);
    static std::vector<std::string> Paths();
    // Of a sound file (sound_file.h); none when it cannot be read. From any thread.
    static std::shared_ptr<const AudioClip> Read(std::string path, std::string_view bytes);

    const std::string& Path() const { return path_; }
    float Length() const { return length_; }                      // seconds
    const Samples* OwnSamples() const { return samples_.get(); }  // those of a file; none when they must be made
    Samples Make() const;                                         // from any thread; takes up to two seconds
    const Synthesis::Piece* Music() const { return piece_; }      // none for all else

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
