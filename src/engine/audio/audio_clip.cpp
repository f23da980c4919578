#include "engine/audio/audio_clip.h"

#include "engine/audio/sound_file.h"
#include "engine/audio/synthesis/recipe.h"

namespace Engine {

namespace {
const Synthesis::Recipe* FindRecipe(std::string_view path)
{
    for (auto recipes : {Synthesis::MenuSounds(), Synthesis::MatchSounds(), Synthesis::Music()})
        for (auto& recipe : recipes)
            if (recipe.path == path) return &recipe;
    return nullptr;
}
}  // namespace

AudioClip::AudioClip(const Synthesis::Recipe& recipe) : path_(recipe.path), length_(recipe.seconds), recipe_(&recipe) {}

AudioClip::AudioClip(std::string path, std::shared_ptr<const Samples> samples)
    : path_(std::move(path)),
      length_(static_cast<float>(samples->size() / 2) / samplesEachSecond),
      samples_(std::move(samples))
{
}

AudioClip::Samples AudioClip::Make() const
{
    if (samples_) return *samples_;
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
    auto* recipe = FindRecipe(path);
    return recipe ? std::shared_ptr<const AudioClip>(new AudioClip(*recipe)) : nullptr;
}

std::vector<std::string> AudioClip::Paths()
{
    std::vector<std::string> paths;
    for (auto recipes : {Synthesis::MenuSounds(), Synthesis::MatchSounds(), Synthesis::Music()})
        for (auto& recipe : recipes) paths.emplace_back(recipe.path);
    return paths;
}

}  // namespace Engine
