/*
 * Looks up the words of scene and template files. Classes are grouped by the last part of their
 * name; FindClasses narrows a group down by the name as written and then swaps in replacements, so
 * a replaced class is still found by its old name.
 */
#include "engine/templates/vocabulary.h"

#include <algorithm>

namespace Engine {

namespace {
std::string_view LastPart(std::string_view name)
{
    // Cut at the bracket first, as arguments may contain dots: "Game.List<Game.Item>" gives
    // "List<Game.Item>".
    auto dot = name.substr(0, name.find('<')).rfind('.');
    return dot == std::string_view::npos ? name : name.substr(dot + 1);
}
}  // namespace

Vocabulary& Vocabulary::Known()
{
    static Vocabulary known;
    return known;
}

void Vocabulary::Add(const ComponentClass& added)
{
    auto& alike = classes_[std::string(LastPart(added.name))];
    // A class added twice would make its own name ambiguous.
    if (std::ranges::find(alike, &added) == alike.end()) alike.push_back(&added);
}

std::vector<const ComponentClass*> Vocabulary::FindClasses(std::string_view name) const
{
    std::vector<const ComponentClass*> fitting;
    auto alike = classes_.find(std::string(LastPart(name)));
    if (alike == classes_.end()) return fitting;
    for (auto* one : alike->second) {
        if (one->name != name && !one->name.ends_with("." + std::string(name))) continue;
        auto replaced = replaced_.find(one);
        fitting.push_back(replaced == replaced_.end() ? one : replaced->second);
    }
    return fitting;
}

ObjectWord Vocabulary::FindWord(std::string_view word) const
{
    auto found = words_.find(word);
    return found == words_.end() ? nullptr : found->second;
}

}  // namespace Engine
