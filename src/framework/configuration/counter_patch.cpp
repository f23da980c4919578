#include "framework/configuration/counter_patch.h"

namespace Halvene::Config {

namespace {
const PropertyText* Text(const PropertyTree* tree, std::string_view name) { return tree ? tree->Properties().Find(name) : nullptr; }

const std::shared_ptr<PropertyTree>* Subtree(const PropertyTree* tree, std::string_view name)
{
    return tree ? tree->PropertyTrees().Find(name) : nullptr;
}

// Copies what the tree has under that name into the result; returns whether there is anything.
bool Take(PropertyTree& result, const std::string& name, const PropertyTree* from)
{
    if (auto* text = Text(from, name)) result.AddProperty(name, std::make_shared<JsonProperty>(text->Value(), text->ObjectType()));
    else if (auto* tree = Subtree(from, name)) result.AddPropertyTree(name, *tree);
    else return false;
    return true;
}
}  // namespace

std::shared_ptr<PropertyTree> ThreeWayMerge(const PropertyTree& shape, const PropertyTree* first, const PropertyTree* second)
{
    auto result = std::make_shared<PropertyTree>();
    result->HasSequentialLayout = shape.HasSequentialLayout;
    for (auto& [name, tree] : shape.PropertyTrees()) {
        auto *inFirst = Subtree(first, name), *inSecond = Subtree(second, name);
        bool isText = Text(first, name) || (!inFirst && !inSecond);
        if (!isText)
            result->AddPropertyTree(name, ThreeWayMerge(*tree, inFirst ? inFirst->get() : nullptr, inSecond ? inSecond->get() : nullptr));
        else if (!Take(*result, name, first) && !Take(*result, name, second)) result->AddProperty(name, JsonProperty::Null());
    }
    for (auto& [name, text] : shape.Properties())
        if (!Take(*result, name, first) && !Take(*result, name, second)) result->AddProperty(name, JsonProperty::Null());
    return result;
}

void SpellOutNulls(PropertyTree& counterPatch, const PropertyTree& nextPatch, const PropertyTree& live)
{
    for (auto& [name, next] : nextPatch.PropertyTrees()) {
        auto* present = live.PropertyTrees().Find(name);
        if (!present) continue;
        if (auto* text = counterPatch.Properties().Find(name); text && text->IsNull()) {
            auto members = std::make_shared<PropertyTree>();
            for (auto& [member, value] : (*present)->Properties()) members->AddProperty(member, JsonProperty::Null());
            for (auto& [member, value] : (*present)->PropertyTrees()) members->AddProperty(member, JsonProperty::Null());
            counterPatch.RemoveProperty(name);
            counterPatch.AddPropertyTree(name, members);
        }
        if (auto* counter = counterPatch.PropertyTrees().Find(name)) SpellOutNulls(**counter, *next, **present);
    }
}

}  // namespace Halvene::Config
