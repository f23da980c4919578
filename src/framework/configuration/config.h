// The whole configuration as one tree. Each module reads one subtree of it as a typed node (config_node.h); all readers of the same subtree
// share the object. If a node is missing or unreadable, it has the defaults of its class.
#pragma once
#include "framework/configuration/config_node.h"
#include "framework/tree/property_tree.h"

#include <map>

namespace Halvene::Config {

class Config final : public PropertyTree {
public:
    Config() = default;
    explicit Config(PropertyTree&& content) { TakeOver(content); }

    // Never null.
    template <class T> std::shared_ptr<T> GetDeserializedPropertyTree(std::string_view key)
    {
        return std::static_pointer_cast<T>(GetDeserializedPropertyTree(Engine::TypeOf<T>(), key));
    }
    template <class T>
        requires std::derived_from<T, JsonConfigNode>
    std::shared_ptr<T> GetConfigNode()
    {
        return GetDeserializedPropertyTree<T>(JsonConfigNode::GetConfigKey<T>());
    }
    // Null if the tree cannot be read as that class.
    template <class T> std::shared_ptr<T> DeserializePropertyTree(const std::shared_ptr<PropertyTree>& tree)
    {
        return std::static_pointer_cast<T>(DeserializePropertyTree(tree, Engine::TypeOf<T>()));
    }

    std::shared_ptr<void> GetDeserializedPropertyTree(const Engine::Type& type, std::string_view key);
    std::shared_ptr<void> DeserializePropertyTree(const std::shared_ptr<PropertyTree>& tree, const Engine::Type& type);

    // Throws if a node that is in use could not be read with the patch.
    void Check(const PropertyTree& patch) const;
    // Merges a patch and writes it into the nodes that are in use.
    void Update(const PropertyTree& patch) override;
    void ClearWeakReferences();  // the next reads create new node objects

private:
    struct Node {
        std::weak_ptr<void> object;
        const Engine::Type* type;
    };
    struct InUse {
        std::shared_ptr<void> node;
        const Engine::Type* type = nullptr;
    };
    InUse FindNode(std::string_view name) const;
    std::shared_ptr<void> DefaultNode(const Engine::Type& type, std::string_view key);

    std::map<std::weak_ptr<PropertyTree>, Node, std::owner_less<>> nodes_;
    std::map<std::string, Node, std::less<>> defaultNodes_;
};

}  // namespace Halvene::Config
