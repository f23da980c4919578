/*
 * Compares trees member by member and expresses the result as another tree that can be merged like
 * a patch. A JSON null stands for a member that is to disappear. Copying is the special case in
 * which a tree is its own patch, so that each path is taken.
 */
#include "framework/configuration/counter_patch.h"

namespace Halvene::Config {

std::shared_ptr<PropertyTree> Copy(const PropertyTree& tree) { return CounterPatch(tree, tree); }

std::shared_ptr<PropertyTree> CounterPatch(const PropertyTree& patch, const PropertyTree& tree)
{
    auto result = std::make_shared<PropertyTree>();
    result->HasSequentialLayout = patch.HasSequentialLayout;
    auto take = [&](const std::string& name, const PropertyTree* changes) {
        auto* text = tree.Properties().Find(name);
        auto* own = tree.PropertyTrees().Find(name);
        // If the patch puts a single value in place of a subtree, the whole subtree is saved;
        // otherwise only the paths that the patch names.
        if (own) result->AddPropertyTree(name, CounterPatch(changes ? *changes : **own, **own));
        else result->AddProperty(name, text ? std::make_shared<JsonProperty>(text->Value(), text->ObjectType()) : JsonProperty::Null());
    };
    for (auto& [name, changes] : patch.PropertyTrees()) take(name, changes.get());
    for (auto& [name, text] : patch.Properties()) take(name, nullptr);
    return result;
}

std::shared_ptr<PropertyTree> Difference(const PropertyTree& present, const PropertyTree& wanted)
{
    auto changes = std::make_shared<PropertyTree>();
    changes->HasSequentialLayout = wanted.HasSequentialLayout;
    // From {"a":1,"b":2} to {"a":1,"c":3}, the difference is {"b":null,"c":3}.
    auto removeOthers = [&](auto& members) {
        for (auto& [name, member] : members)
            if (!wanted.Properties().Contains(name) && !wanted.PropertyTrees().Contains(name))
                changes->AddProperty(name, JsonProperty::Null());
    };
    removeOthers(present.Properties());
    removeOthers(present.PropertyTrees());
    for (auto& [name, text] : wanted.Properties()) {
        auto* own = present.Properties().Find(name);
        if (!own || own->Value() != text.Value() || own->ObjectType() != text.ObjectType()) changes->AddProperty(name, text.Property());
    }
    for (auto& [name, tree] : wanted.PropertyTrees()) {
        auto* own = present.PropertyTrees().Find(name);
        auto inside = own ? Difference(**own, *tree) : tree;
        // Subtrees without changes are left out, so that their nodes are neither updated nor
        // notified.
        if (!own || !inside->Properties().empty() || !inside->PropertyTrees().empty()) changes->AddPropertyTree(name, inside);
    }
    return changes;
}

}  // namespace Halvene::Config
