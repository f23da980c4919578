/*
 * Turns a path into a playable clip and a clip into 16-bit stereo samples. A clip gets its sound
 * from one of three sources: decoded file samples, a recipe or a piece of music. Find and Read
 * build clips without synthesizing anything; the slow work waits until Make is called.
 */
#include "engine/audio/audio_clip.h"

#include "engine/audio/sound_file.h"
#include "engine/audio/synthesis/performance.h"
#include "engine/audio/synthesis/recipe.h"

namespace Engine {

namespace {
AudioClip::Samples PlayOnce(const Synthesis::Piece& piece)
{
    Synthesis::Performance performance(piece);
    AudioClip::Samples samples;
    // Asks for one second at a time, with the rest at the end: a piece of 2.5 seconds is made as
    // 1, 1 and 0.5.
    for (float left = piece.Seconds(); left > 0; --left) {
        auto next = performance.Next(std::min(left, 1.0f));
        samples.insert(samples.end(), next.begin(), next.end());
    }
    return samples;
}
}  // namespace

// The clip and its copies keep just a pointer, so the recipe must outlive them. The same goes for
// a piece.
AudioClip::AudioClip(const Synthesis::Recipe& recipe) : path_(recipe.path), length_(recipe.seconds), recipe_(&recipe) {}
AudioClip::AudioClip(const Synthesis::Piece& piece) : path_(piece.path), length_(piece.Seconds()), piece_(&piece) {}

// Two values make one frame, so 88200 values last 1 second. length_ is declared before samples_,
// so the size is read before the pointer is moved away.
AudioClip::AudioClip(std::string path, std::shared_ptr<const Samples> samples)
    : path_(std::move(path)),
      length_(static_cast<float>(samples->size() / 2) / samplesEachSecond),
      samples_(std::move(samples))
{
}

AudioClip::Samples AudioClip::Make() const
{
    if (samples_) return *samples_;
    if (piece_) return PlayOnce(*piece_);
    Synthesis::Mix mix(recipe_->seconds, recipe_->loops);
    recipe_->play(mix);
    return mix.Finish(recipe_->loudness, recipe_->room);
}

std::shared_ptr<const AudioClip> AudioClip::Read(std::string path, std::string_view bytes)
{
    auto samples = DecodeSound(bytes);
    if (!samples) return nullptr;
    return std::shared_ptr<const AudioClip>(new AudioClip(std::move(path), std::make_shared<const Samples>(std::move(*samples))));
}

std::shared_ptr<const AudioClip> AudioClip::Find(std::string_view path)
{
    for (auto recipes : {Synthesis::MenuSounds(), Synthesis::MatchSounds()})
        for (auto& recipe : recipes)
            if (recipe.path == path) return std::shared_ptr<const AudioClip>(new AudioClip(recipe));
    for (auto& piece : Synthesis::Music())
        if (piece.path == path) return std::shared_ptr<const AudioClip>(new AudioClip(piece));
    return nullptr;
}

std::vector<std::string> AudioClip::Paths()
{
    std::vector<std::string> paths;
    for (auto recipes : {Synthesis::MenuSounds(), Synthesis::MatchSounds()})
        for (auto& recipe : recipes) paths.emplace_back(recipe.path);
    for (auto& piece : Synthesis::Music()) paths.emplace_back(piece.path);
    return paths;
}

}  // namespace Engine
