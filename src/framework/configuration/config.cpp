/*
 * Hands out typed objects read from subtrees of the configuration and keeps those in use in step
 * with patches. A request finds the subtree, then the object already read from it, and falls back
 * to a default object if either step gives nothing. The caches hold weak references, so an object
 * lives only as long as its readers keep it. An update changes the tree first and then, through
 * the same cache, the objects.
 */
#include "framework/configuration/config.h"

#include "framework/configuration/counter_patch.h"
#include "framework/configuration/node_update.h"
#include "framework/json/json.h"
#include "framework/log/log.h"

namespace Halvene::Config {

namespace Json = Serialization::Json;

namespace {
// A null at the end of a list removes what an earlier patch has added there.
void ShortenLists(PropertyTree& tree, const PropertyTree& patch)
{
    for (auto& [name, changes] : patch.PropertyTrees())
        if (auto* own = tree.PropertyTrees().Find(name)) ShortenLists(**own, *changes);
    if (!tree.HasSequentialLayout) return;
    // Values and subtrees are stored apart, so the length is the sum of both. With elements 0 to 2
    // and nulls in the patch for 0 and 2, element 2 goes and the loop ends at 1: removing 0 would
    // leave a gap in the numbering.
    for (auto length = tree.Properties().size() + tree.PropertyTrees().size(); length > 0; --length) {
        auto last = std::to_string(length - 1);
        auto* text = patch.Properties().Find(last);
        if (!text || !text->IsNull() || !tree.RemoveProperty(last)) return;
    }
}
}  // namespace

std::shared_ptr<void> Config::GetDeserializedPropertyTree(const Engine::Type& type, std::string_view key)
{
    std::shared_ptr<void> node;
    if (auto tree = GetPropertyTree(key)) node = DeserializePropertyTree(tree, type);
    return node ? node : DefaultNode(type, key);
}

std::shared_ptr<void> Config::DefaultNode(const Engine::Type& type, std::string_view key)
{
    auto& known = defaultNodes_[std::string(key)];
    // The template callers cast without a check, so an object of another type must not be
    // returned; a new one takes its place.
    if (auto node = known.object.lock(); node && known.type == &type) return node;
    Log::InfoFormat("Could not find property tree data under {0}. Defaulting values!", key);
    auto node = type.make();
    known = {node, &type};
    return node;
}

std::shared_ptr<void> Config::DeserializePropertyTree(const std::shared_ptr<PropertyTree>& tree, const Engine::Type& type)
{
    // The key is the identity of the subtree, not its name or content.
    auto& known = nodes_[tree];
    if (auto node = known.object.lock()) {
        if (known.type == &type) return node;
        Log::ErrorFormat(
            "Requested property tree as type '{0}' is incompatible with instance cache (type '{1}'). This error might be caused "
            "because an incorrect type or property tree key was selected for getting a deserialized property tree from Config.",
            type.name, known.type->name);
    }
    try {
        // Also reached after a type mismatch: the new object then replaces the old one in the
        // cache.
        auto node = Json::DeserializeFromPropertyTree(type, *tree);
        known = {node, &type};
        return node;
    } catch (const std::exception& error) {
        Log::ErrorFormat("Json deserialization exception.\n{0}", error.what());
        return nullptr;
    }
}

// The node in use that was read from the subtree, if there is one.
Config::InUse Config::FindNode(std::string_view name) const
{
    auto* tree = PropertyTrees().Find(name);
    auto known = tree ? nodes_.find(*tree) : nodes_.end();
    if (known == nodes_.end()) return {};
    return {known->second.object.lock(), known->second.type};
}

void Config::Check(const PropertyTree& patch) const
{
    for (auto& [name, changes] : patch.PropertyTrees()) {
        auto [node, type] = FindNode(name);
        if (!node) continue;
        auto& live = **PropertyTrees().Find(name);
        // The copy keeps the live tree unchanged. The object read from it is dropped, as only an
        // exception matters here.
        auto patched = Copy(live);
        patched->Update(*changes);
        Json::DeserializeFromPropertyTree(*type, *patched);
    }
}

void Config::Update(const PropertyTree& patch)
{
    PropertyTree::Update(patch);
    ShortenLists(*this, patch);
    for (auto& [name, changes] : patch.PropertyTrees())
        if (auto [node, type] = FindNode(name); node) UpdateInPlace(*type, node.get(), *changes);
}

void Config::ClearWeakReferences()
{
    nodes_.clear();
    defaultNodes_.clear();
}

}  // namespace Halvene::Config
