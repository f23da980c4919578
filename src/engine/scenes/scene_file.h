// The files in which scenes are written: assets/Scenes/<name>.yaml, a list of objects (see templates/object_reader.h).
#pragma once
#include <filesystem>
#include <string>
#include <vector>

namespace Engine {

class Scene;

std::filesystem::path SceneFile(const std::string& scene);
std::vector<std::string> FindSceneFiles();  // the names of all scenes, sorted

// Fills a scene that is not open yet from the file of its name. Raises a ContentError when something in it is wrong.
void ReadScene(Scene& scene);

}  // namespace Engine
