/*
 * Finds the clip of a configured sound where its soundSource says: among the generated resources,
 * in a bundle loaded earlier, or in a file read on a worker. Load turns exceptions and unknown
 * sources into a logged null clip. LoadBundle fills bundled_, which Find searches by key, and
 * Unload removes entries by key. A bundle is first read into a map of its own, so a failure
 * halfway leaves bundled_ as it was.
 */
#include "presentation/audio/sound_loader.h"

#include "engine/files/files.h"
#include "engine/flows/completion.h"
#include "engine/flows/waits.h"
#include "engine/threads/workers.h"
#include "framework/log/log.h"
#include "framework/utilities/file_utility.h"
#include "framework/utilities/text_utility.h"

#include <fmt/format.h>

#include <algorithm>

namespace Halvene::Audio {

using Configuration::SoundData;
using Engine::AudioClip;
using Engine::Task;

namespace {

std::string AssetPath(const SoundData& sound) { return "assets/" + sound.pathToAudioFile; }

// Compares in lower case, as bundles list their names that way. Two sounds with the same file are
// both chosen; sounds that the bundle lacks are left out without a message.
std::vector<SoundData> Choose(const std::vector<SoundData>& sounds, const ISoundBundle& bundle)
{
    std::vector<SoundData> chosen;
    for (auto& name : bundle.AssetNames())
        std::ranges::copy_if(sounds, std::back_inserter(chosen), [&](auto& sound) {
            return sound.soundSource == "AssetBundle" &&
                   Utility::TextUtility::ToCase(AssetPath(sound), Utility::TextCaseFormat::LowerCase) == name;
        });
    return chosen;
}

}  // namespace

// Taken by value, the sound lives in the coroutine until the task of Find completes.
Task<SoundClip> SoundLoader::Load(SoundData sound)
{
    SoundClip clip;
    try {
        clip = co_await Find(sound);
    } catch (const std::exception& error) {
        Log::ErrorFormat("{0}", error.what());
    }
    if (!clip)
        Log::WarningFormat("There is no sound with a key: '{0}' and a source: '{1}' at a path: '{2}'.", sound.key, sound.soundSource,
                           sound.pathToAudioFile);
    co_return clip;
}

Task<SoundClip> SoundLoader::Find(const SoundData& sound)
{
    if (sound.soundSource == "Resources") return Engine::CompletedTask(AudioClip::Find(sound.pathToAudioFile));
    if (sound.soundSource == "AssetBundle") return Engine::CompletedTask(FindInBundles(sound));
    std::optional<std::filesystem::path> path;
    if (sound.soundSource == "StreamingAssets")
        path = Utility::FileUtility::GetGlobalPathToFile(sound.pathToAudioFile, Utility::TargetDirectory::StreamingAssets);
    // An unknown soundSource ends here too, with a null clip instead of an exception.
    if (!path) return Engine::CompletedTask(SoundClip());
    return Engine::Workers::Current().Run([path = *path] {
        auto bytes = Engine::ReadFile(path);
        return bytes ? AudioClip::Read(path.string(), *bytes) : nullptr;
    });
}

SoundClip SoundLoader::FindInBundles(const SoundData& sound) const
{
    auto found = bundled_.find(sound.key);
    if (found != bundled_.end()) return found->second;
    if (bundled_.empty())
        Log::ErrorFormat("You're trying to load a sound from the AssetBundle, but it appears that you forgot to load the Asset Bundle "
                         "first. Requested asset: '{0}'.",
                         sound.pathToAudioFile);
    return nullptr;
}

Task<std::vector<std::string>> SoundLoader::LoadBundle(std::vector<SoundData> sounds, std::shared_ptr<ISoundBundle> bundle)
{
    if (!bundle) {
        Log::Error("Unable to load sounds assets from a given AssetBundle.");
        co_return std::vector<std::string>();
    }
    while (isLoading_) co_await Engine::NextFrame{};
    // No wait lies between the loop and this line, so of several waiting loads just one goes on.
    // The catch below lets a failed load still reach the line that clears the flag.
    isLoading_ = true;
    std::map<std::string, SoundClip> loaded;
    try {
        loaded = co_await ReadBundle(Choose(sounds, *bundle), bundle);
    } catch (const std::exception& error) {
        Log::ErrorFormat("{0}", error.what());
    }
    isLoading_ = false;
    // The keys must be collected before the merge, which moves the entries out of `loaded`.
    std::vector<std::string> keys;
    for (auto& [key, clip] : loaded) keys.push_back(key);
    bundled_.merge(loaded);
    co_return keys;
}

Task<std::map<std::string, SoundClip>> SoundLoader::ReadBundle(std::vector<SoundData> sounds, std::shared_ptr<ISoundBundle> bundle)
{
    std::map<std::string, SoundClip> loaded;
    for (auto& sound : sounds) {
        // The second test finds a key used twice within this bundle. Throwing drops the clips read
        // so far, as they are in the local map.
        if (bundled_.contains(sound.key) || loaded.contains(sound.key))
            throw std::invalid_argument(fmt::format(
                "You are trying to load already loaded sound(s). Please check your configuration. Duplicated keys: '{0}'", sound.key));
        auto path = AssetPath(sound);
        auto bytes = co_await bundle->Read(path);
        SoundClip clip;
        if (bytes) clip = co_await Engine::Workers::Current().Run([=] { return AudioClip::Read(path, *bytes); });
        if (!clip) throw std::runtime_error(fmt::format("The asset bundle has no sound at '{0}'.", path));
        loaded.emplace(sound.key, std::move(clip));
    }
    co_return loaded;
}

void SoundLoader::Unload(const std::vector<std::string>& keys)
{
    // Unknown keys are ignored if at least one other matches. A clip that is still held elsewhere
    // lives on.
    auto count = std::erase_if(bundled_, [&](auto& sound) { return std::ranges::find(keys, sound.first) != keys.end(); });
    if (count == 0) Log::Warning("No sounds to unload!");
}

}  // namespace Halvene::Audio
