#include "engine/audio/audio_clip.h"

#include "engine/audio/synthesis/effects.h"
#include "engine/audio/synthesis/music.h"

#include <algorithm>

namespace Engine {

struct AudioClip::Recipe {
    std::string_view path;
    void (*play)(Synthesis::Mix&);
    float seconds;
    float loudness;  // mean over the whole sound; 1 is the full range
    float room;      // how long it rings, from 0 to below 1
    bool loops = false;
};

namespace {
using namespace Synthesis;
constexpr AudioClip::Recipe recipes[] = {
    {"Sounds/Kick", Kick, 0.5f, 0.16f, 0.5f},
    {"Sounds/Pass", Pass, 0.4f, 0.1f, 0.5f},
    {"Sounds/Tackle", Tackle, 0.8f, 0.12f, 0.5f},
    {"Sounds/Whistle", Whistle, 1.2f, 0.1f, 0.7f},
    {"Sounds/Crowd", CrowdLoop, 12, 0.07f, 0.7f, true},
    {"Sounds/Cheer", Cheer, 4, 0.14f, 0.75f},
    {"Sounds/Groan", Groan, 2.6f, 0.12f, 0.75f},
    {"Sounds/Goal", Goal, 5.5f, 0.16f, 0.75f},
    {"Sounds/Click", Click, 0.25f, 0.07f, 0.3f},
    {"Sounds/Coins", Coins, 1, 0.07f, 0.6f},
    {"Sounds/CardFlip", CardFlip, 0.4f, 0.07f, 0.4f},
    {"Sounds/LevelUp", LevelUp, 2.6f, 0.12f, 0.8f},
    {"Music/Menu", MenuTheme, menuThemeSeconds, 0.1f, 0.78f, true},
    {"Music/Match", MatchTheme, matchThemeSeconds, 0.12f, 0.7f, true},
    {"Music/Win", Win, winSeconds, 0.13f, 0.78f, true},
    {"Music/Lose", Lose, loseSeconds, 0.1f, 0.84f, true},
};
}  // namespace

AudioClip::AudioClip(const Recipe& recipe) : recipe_(recipe), path_(recipe.path) {}

float AudioClip::Length() const { return recipe_.seconds; }

AudioClip::Samples AudioClip::Make() const
{
    Mix mix(recipe_.seconds, recipe_.loops);
    recipe_.play(mix);
    return mix.Finish(recipe_.loudness, recipe_.room);
}

std::shared_ptr<const AudioClip> AudioClip::Find(std::string_view path)
{
    auto* recipe = std::ranges::find(recipes, path, &AudioClip::Recipe::path);
    if (recipe == std::end(recipes)) return nullptr;
    return std::shared_ptr<const AudioClip>(new AudioClip(*recipe));
}

std::vector<std::string> AudioClip::Paths()
{
    std::vector<std::string> paths;
    for (auto& recipe : recipes) paths.emplace_back(recipe.path);
    return paths;
}

}  // namespace Engine
