#include "framework/tree/property_tree.h"

#include "framework/log/log.h"
#include "framework/primitives/exceptions.h"

#include <fmt/format.h>

namespace Halvene {

namespace {
struct SplitPath {
    explicit SplitPath(std::string_view path)
        : first(path.substr(0, path.find('/'))),
          rest(first.size() < path.size() ? path.substr(first.size() + 1) : std::string_view())
    {
    }
    std::string_view first;
    std::string_view rest;
};
constexpr std::string_view propertyTaken = "A property with the same key '{0}' already exists in the property tree. Consider using "
                                           "AddOrUpdateProperty method if you want different behaviour.";
constexpr std::string_view propertyTreeTaken = "A property tree with the same key '{0}' already exists in the property tree.";

bool IsSeveralNames(std::string_view path) { return path.find('/') != path.npos; }
}  // namespace

PropertyTree::PropertyTree(std::span<PropertyList::Entry> properties, std::span<TreeList::Entry> propertyTrees, bool mayRepeatNames)
{
    properties_.Reserve(properties.size());
    propertyTrees_.Reserve(propertyTrees.size());
    for (auto& entry : properties)
        if (!mayRepeatNames || IsFree(entry.name, propertyTaken)) properties_.Add(std::move(entry));
    for (auto& entry : propertyTrees)
        if (!mayRepeatNames || IsFree(entry.name, propertyTreeTaken)) propertyTrees_.Add(std::move(entry));
}

bool PropertyTree::IsFree(std::string_view name, std::string_view complaint) const
{
    if (!properties_.Contains(name) && !propertyTrees_.Contains(name)) return true;
    Exceptions::Throw(std::invalid_argument(fmt::format(fmt::runtime(complaint), name)));
    return false;
}

bool PropertyTree::ContainsPropertyKey(std::string_view path) const { return GetProperty(path) != nullptr; }

bool PropertyTree::ContainsPropertyTreeKey(std::string_view path) const
{
    if (propertyTrees_.Contains(path)) return true;
    if (!IsSeveralNames(path)) return false;
    auto [first, rest] = SplitPath(path);
    auto* tree = propertyTrees_.Find(first);
    return tree && (*tree)->ContainsPropertyTreeKey(rest);
}

std::shared_ptr<PropertyTree> PropertyTree::GetPropertyTree(std::string_view path) const
{
    if (auto* tree = propertyTrees_.Find(path)) return *tree;
    if (!IsSeveralNames(path)) return nullptr;
    auto [first, rest] = SplitPath(path);
    if (auto* tree = propertyTrees_.Find(first)) return (*tree)->GetPropertyTree(rest);
    Log::WarningFormat("Requested path {0} cannot be resolved in property tree ", path);
    return nullptr;
}

std::shared_ptr<JsonProperty> PropertyTree::GetProperty(std::string_view path) const
{
    if (auto* property = properties_.Find(path)) return property->Property();
    if (!IsSeveralNames(path)) return nullptr;
    auto [first, rest] = SplitPath(path);
    auto* tree = propertyTrees_.Find(first);
    return tree ? (*tree)->GetProperty(rest) : nullptr;
}

std::shared_ptr<JsonProperty> PropertyTree::GetProperty(std::string_view path, std::string defaultValue)
{
    if (auto* property = properties_.Find(path)) return property->Property();
    if (!IsSeveralNames(path)) return AddProperty(std::string(path), std::move(defaultValue));
    auto [first, rest] = SplitPath(path);
    if (!propertyTrees_.Contains(first)) AddPropertyTree(std::string(first), std::make_shared<PropertyTree>());
    auto* tree = propertyTrees_.Find(first);
    return tree ? (*tree)->GetProperty(rest, std::move(defaultValue)) : nullptr;
}

std::shared_ptr<JsonProperty> PropertyTree::AddProperty(std::string key, std::string value)
{
    return AddProperty(std::move(key), std::make_shared<JsonProperty>(std::move(value)));
}

std::shared_ptr<JsonProperty> PropertyTree::AddProperty(std::string key, std::shared_ptr<JsonProperty> property)
{
    if (!IsFree(key, propertyTaken)) return nullptr;
    properties_.Add(std::move(key), property);
    Changed();
    return property;
}

void PropertyTree::AddPropertyTree(std::string key, std::shared_ptr<PropertyTree> tree)
{
    if (!IsFree(key, propertyTreeTaken)) return;
    propertyTrees_.Add(std::move(key), std::move(tree));
    Changed();
}

std::shared_ptr<JsonProperty> PropertyTree::AddOrUpdateProperty(std::string_view path, std::string value)
{
    auto property = GetProperty(path);
    if (!property) return AddProperty(std::string(path), std::move(value));
    property->SetValue(std::move(value));
    Changed();
    return property;
}

bool PropertyTree::RemoveProperty(std::string_view key)
{
    bool removed = properties_.Remove(key);
    if (removed) Changed();
    return removed;
}

bool PropertyTree::RemovePropertyTree(std::string_view key)
{
    bool removed = propertyTrees_.Remove(key);
    if (removed) Changed();
    return removed;
}

void PropertyTree::TakeOver(PropertyTree& other)
{
    properties_ = std::move(other.properties_);
    propertyTrees_ = std::move(other.propertyTrees_);
    HasSequentialLayout = other.HasSequentialLayout;
}

void PropertyTree::MergeTree(const std::string& name, const std::shared_ptr<PropertyTree>& tree)
{
    if (auto* own = propertyTrees_.Find(name)) return std::shared_ptr(*own)->Update(*tree);
    properties_.Remove(name);
    propertyTrees_.Add(name, tree);
}

void PropertyTree::Update(const PropertyTree& patch)
{
    disableEvents_ = true;
    struct Change {
        std::shared_ptr<JsonProperty> property;
        std::string previous;
    };
    std::vector<Change> changes;
    for (auto& [name, tree] : patch.propertyTrees_) MergeTree(name, tree);
    for (auto& [name, property] : patch.properties_) {
        if (auto* found = properties_.Find(name)) {
            auto own = found->Property();
            auto previous = own->Value();
            if (own->Update(property.Value(), property.ObjectType())) changes.push_back({std::move(own), std::move(previous)});
        } else if (propertyTrees_.Contains(name) && !property.IsNull()) {
            Log::Warning("The change from PropertyTree to Property is not supported for values other than 'null'!");
        } else {
            propertyTrees_.Remove(name);
            properties_.Add(name, property);
        }
    }
    disableEvents_ = false;
    for (auto& [property, previous] : changes) property->SendUpdateEvent(previous);
    ObjectChanged.Raise();
}

}  // namespace Halvene
