// Named texts and named subtrees: the configuration, and every parsed JSON text. A path joins names with "/": "UI/mainCanvas/width".
#pragma once
#include "framework/tree/json_property.h"
#include "framework/tree/named_list.h"

#include <span>

namespace Halvene {

using Serialization::Json::JsonProperty;
using Serialization::Json::PropertyText;

class PropertyTree {
public:
    using PropertyList = NamedList<PropertyText>;
    using TreeList = NamedList<std::shared_ptr<PropertyTree>>;

    PropertyTree() = default;
    // Moves the content out of the entries.
    PropertyTree(std::span<PropertyList::Entry> properties, std::span<TreeList::Entry> propertyTrees, bool mayRepeatNames);
    PropertyTree(const PropertyTree&) = delete;
    PropertyTree& operator=(const PropertyTree&) = delete;
    virtual ~PropertyTree() = default;

    const PropertyList& Properties() const { return properties_; }
    const TreeList& PropertyTrees() const { return propertyTrees_; }
    bool HasSequentialLayout = false;  // it represents a list, and its names are the indices
    Event<> ObjectChanged;             // a value was set through the tree, or something was added or removed

    bool ContainsPropertyKey(std::string_view path) const;
    bool ContainsPropertyTreeKey(std::string_view path) const;
    bool ContainsKey(std::string_view path) const { return ContainsPropertyKey(path) || ContainsPropertyTreeKey(path); }

    std::shared_ptr<JsonProperty> GetProperty(std::string_view path) const;                      // null if it is missing
    std::shared_ptr<JsonProperty> GetProperty(std::string_view path, std::string defaultValue);  // adds it, with its subtrees, if missing
    std::shared_ptr<PropertyTree> GetPropertyTree(std::string_view path) const;                  // null if it is missing

    // A name that is already taken is reported to Exceptions, and nothing is added. The name is not split at "/".
    std::shared_ptr<JsonProperty> AddProperty(std::string key, std::string value);
    std::shared_ptr<JsonProperty> AddProperty(std::string key, std::shared_ptr<JsonProperty> property);
    void AddPropertyTree(std::string key, std::shared_ptr<PropertyTree> tree);
    std::shared_ptr<JsonProperty> AddOrUpdateProperty(std::string_view path, std::string value);
    bool RemoveProperty(std::string_view key);
    bool RemovePropertyTree(std::string_view key);

    // Merges a patch. Its properties and subtrees with new names become part of this tree, without being copied. A JSON null removes a
    // subtree. Changed properties notify when their subtree is merged.
    virtual void Update(const PropertyTree& patch);

    FIELDS(PropertyTree)  // a record can hold one by shared pointer

protected:
    void TakeOver(PropertyTree& other);  // its content

private:
    void Changed()
    {
        if (!disableEvents_) ObjectChanged.Raise();
    }
    bool IsFree(std::string_view name, std::string_view complaint) const;
    void MergeTree(const std::string& name, const std::shared_ptr<PropertyTree>& tree);

    PropertyList properties_;
    TreeList propertyTrees_;
    bool disableEvents_ = false;
};

}  // namespace Halvene
