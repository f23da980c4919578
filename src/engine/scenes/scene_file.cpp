/*
 * Translates between scene names and their files, and fills a scene from its file. A name is the
 * path below the scene folder, so FindSceneFiles and SceneFile must stay exact opposites.
 */
#include "engine/scenes/scene_file.h"

#include "engine/files/files.h"
#include "engine/templates/object_reader.h"

#include <fmt/format.h>

#include <algorithm>

namespace Engine {

std::filesystem::path SceneFile(const std::string& scene) { return Directories::Current().assets / "Scenes" / (scene + ".yaml"); }

std::vector<std::string> FindSceneFiles()
{
    std::vector<std::string> names;
    auto folder = SceneFile("").parent_path();
    if (!std::filesystem::exists(folder)) return names;
    // Scenes/Levels/One.yaml becomes Levels/One, with forward slashes on every platform. Only the
    // last extension is cut, so a name may contain dots.
    for (auto& entry : std::filesystem::recursive_directory_iterator(folder))
        if (entry.path().extension() == ".yaml")
            names.push_back(entry.path().lexically_relative(folder).replace_extension().generic_string());
    std::ranges::sort(names);
    return names;
}

void ReadScene(Scene& scene)
{
    auto file = fmt::format("Scenes/{}.yaml", scene.Name());
    auto text = ReadFile(SceneFile(scene.Name()));
    if (!text) throw ContentError(fmt::format("there is no file {}", file));
    auto document = ParseYaml(*text, file);
    ObjectReader reader(file, scene);
    // An empty file is accepted as a scene without objects.
    if (document.kind != YamlNode::Kind::List && document.kind != YamlNode::Kind::Empty)
        reader.Fail(document, "a scene must be a list of objects");
    // All objects are added before the first field is read, so fields can refer to objects further
    // down the list.
    for (auto& node : document.items) reader.AddObject(node);
    reader.ReadFields();
}

}  // namespace Engine
