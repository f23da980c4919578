/*
 * Loads template files on demand and caches each in a scene of its own. Find enters a template in
 * the map before reading it, so nested lookups meet the entry while isWhole is still false; the
 * flag is set only after both reader passes.
 */
#include "engine/templates/templates.h"

#include "engine/files/files.h"
#include "engine/templates/object_reader.h"

#include <fmt/format.h>

namespace Engine {

Object* Templates::Find(std::string_view path)
{
    if (auto known = templates_.find(path); known != templates_.end()) {
        auto& roots = known->second.scene.Roots();
        return roots.empty() ? nullptr : roots.front().get();
    }
    auto file = fmt::format("{}.yaml", path);
    // "../Popup" is treated like a missing file, while "Widgets/../Popup" stays below the assets
    // and is accepted.
    if (auto place = std::filesystem::path(file).lexically_normal(); place.is_absolute() || *place.begin() == "..") return nullptr;
    auto text = ReadFile(Directories::Current().assets / file);
    if (!text) return nullptr;
    auto document = ParseYaml(*text, file);
    auto place = templates_.try_emplace(std::string(path), std::string(path)).first;
    try {
        ObjectReader reader(file, place->second.scene);
        auto& object = reader.AddObject(document);
        reader.ReadFields();
        place->second.isWhole = true;
        return &object;
    } catch (...) {
        // Otherwise the next Find would return the unfinished tree instead of reading the file
        // again.
        templates_.erase(place);
        throw;
    }
}

Object& Templates::Get(std::string_view path)
{
    if (auto* found = Find(path)) return *found;
    throw ContentError(fmt::format("there is no template {}", path));
}

bool Templates::IsBeingRead(std::string_view path) const
{
    auto known = templates_.find(path);
    return known != templates_.end() && !known->second.isWhole;
}

}  // namespace Engine
