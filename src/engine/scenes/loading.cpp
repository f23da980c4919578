#include "engine/files/files.h"
#include "engine/flows/waits.h"
#include "engine/scenes/scene_installer.h"
#include "engine/scenes/scenes.h"
#include "engine/templates/object_reader.h"

#include <fmt/format.h>

#include <algorithm>

namespace Engine {

namespace {

void ReadObjects(Scene& scene, std::string_view text)
{
    auto file = fmt::format("Scenes/{}.yaml", scene.Name());
    auto document = ParseYaml(text, file);
    ObjectReader reader(file, scene);
    if (document.kind != YamlNode::Kind::List && document.kind != YamlNode::Kind::Empty)
        reader.Fail(document, "a scene is a list of objects");
    for (auto& node : document.items) reader.AddObject(node);
    reader.ReadFields();
}

void InstallModules(Scene& scene)
{
    std::vector<ISceneInstaller*> installers;
    for (auto& root : scene.Roots())
        if (root->IsActiveSelf())
            for (auto* installer : root->FindAllBelow<ISceneInstaller>()) installers.push_back(installer);
    for (auto* installer : installers) {
        dynamic_cast<Component&>(*installer).Connect(scene.GetContainer());
        installer->InstallBindings(scene.GetContainer());
    }
    for (auto& root : scene.Roots())
        for (auto* component : root->FindAllBelow<Component>(Inactive::Include))
            if (std::ranges::find(installers, dynamic_cast<ISceneInstaller*>(component)) == installers.end())
                component->Connect(scene.GetContainer());
    scene.GetContainer().Start();
}

}  // namespace

std::vector<std::string> Scenes::FindAvailable()
{
    std::vector<std::string> names;
    auto folder = Directories::Current().assets / "Scenes";
    if (std::filesystem::exists(folder))
        for (auto& entry : std::filesystem::recursive_directory_iterator(folder))
            if (entry.path().extension() == ".yaml")
                names.push_back(entry.path().lexically_relative(folder).replace_extension().generic_string());
    std::ranges::sort(names);
    return names;
}

Task<> Scenes::RunLoad(std::string name, Progress progress, std::optional<Task<>> previous)
{
    if (previous) co_await *previous;
    Scene* scene = Find(name);
    try {
        if (!scene) {
            auto text = ReadFile(Directories::Current().assets / "Scenes" / (name + ".yaml"));
            if (!text) throw ContentError("there is no such scene");
            co_await NextFrame{};
            auto loading = std::make_unique<Scene>(name, Opening::Later, &ProjectContainer());
            ReadObjects(*loading, *text);
            *progress = 0.5f;
            co_await NextFrame{};
            scene = &Add(std::move(loading));
            InstallModules(*scene);
            scene->Open();
            wasLoaded.Raise(*scene);
        }
    } catch (const std::exception& error) {
        Console::Error(fmt::format("the scene {} cannot be loaded: {}", name, error.what()));
        if (scene) Remove(*scene);
    }
    *progress = 1;
}

}  // namespace Engine
