#include "engine/audio/audio_clip.h"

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

AudioClip::AudioClip(const Synthesis::Recipe& recipe) : recipe_(recipe), path_(recipe.path) {}

float AudioClip::Length() const { return recipe_.seconds; }

AudioClip::Samples AudioClip::Make() const
{
    Synthesis::Mix mix(recipe_.seconds, recipe_.loops);
    recipe_.play(mix);
    return mix.Finish(recipe_.loudness, recipe_.room);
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
