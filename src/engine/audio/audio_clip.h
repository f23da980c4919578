// A sound that can be played. Its samples are made when an output first needs them, on another thread.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

namespace Synthesis {
struct Recipe;
}

class AudioClip {
public:
    static constexpr int samplesEachSecond = 44100;
    using Samples = std::vector<std::int16_t>;  // left and right by turns

    // By its path without extension, such as "Sounds/Kick" or "Music/Menu"; none when there is no such sound.
    static std::shared_ptr<const AudioClip> Find(std::string_view path);
    static std::vector<std::string> Paths();

    const std::string& Path() const { return path_; }
    float Length() const;  // seconds
    int SampleCount() const { return static_cast<int>(Length() * samplesEachSecond); }
    Samples Make() const;  // from any thread; takes up to a second

private:
    explicit AudioClip(const Synthesis::Recipe& recipe);
    const Synthesis::Recipe& recipe_;
    std::string path_;
};

}  // namespace Engine
