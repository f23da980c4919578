// Scene files: assets/Scenes/<name>.yaml, each a list of objects (see templates/object_reader.h).
#pragma once
#include <filesystem>
#include <string>
#include <vector>

namespace Engine {

class Scene;

std::filesystem::path SceneFile(const std::string& scene);
std::vector<std::string> FindSceneFiles();  // the names of all scenes, sorted

// Fills a scene that is not open yet from the file with its name. Throws a ContentError if the file has an error.
void ReadScene(Scene& scene);

}  // namespace Engine
