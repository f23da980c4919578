// Typed settings. A module describes its node as a record and reads it by its key:
//
//     struct ServerDateTimeConfigNode : ConfigNode {
//         static constexpr std::string_view ConfigKey = "core_time";
//         std::string_view Key() const override { return ConfigKey; }
//         float startupRetryInterval = 5;
//         FIELDS(ServerDateTimeConfigNode, startupRetryInterval)
//     };
//     auto node = config.GetDeserializedPropertyTree<ServerDateTimeConfigNode>(ServerDateTimeConfigNode::ConfigKey);
//
// Keep the pointer: the configuration itself does not, and patches only reach nodes that are still in use.
#pragma once
#include "engine/description/type.h"
#include "framework/json/json_interfaces.h"
#include "framework/primitives/event.h"

namespace Halvene::Config {

// Notified after a patch has changed the object's fields.
struct IExternalUpdateNotifier : virtual Engine::Described {
    virtual void UpdatedExternally() = 0;
};
// Decides whether patches may change the object.
struct IExternalUpdateController : virtual Engine::Described {
    virtual bool WantsExternalUpdates() const = 0;
};
// A node whose format has several versions. Its readers call UpgradeVersion, which returns whether it changed the node.
struct IVersionedConfigNode : virtual Engine::Described {
    virtual bool UpgradeVersion() = 0;
};

class UpdatedNode : public IExternalUpdateNotifier, public IExternalUpdateController {
public:
    UpdatedNode() = default;
    UpdatedNode(const UpdatedNode&) = delete;
    UpdatedNode& operator=(const UpdatedNode&) = delete;

    bool WantsExternalUpdates() const override { return true; }
    void UpdatedExternally() final
    {
        OnContentExternallyUpdated();
        ExternallyUpdated.Raise();
    }
    Event<> ExternallyUpdated;

protected:
    virtual void OnContentExternallyUpdated() {}
};

class ConfigNode : public UpdatedNode, public Serialization::Json::IDeserializationListener {
public:
    virtual std::string_view Key() const = 0;
    virtual bool SupportsCache() const { return true; }
    virtual bool SupportsGoogleSheets() const { return false; }
    virtual bool IsValid() const { return true; }
    virtual bool Validate() { return false; }  // returns whether it corrected anything
    void OnDeserialization() override {}
};

// A node whose key is the full name of its class.
class JsonConfigNode : public UpdatedNode {
public:
    template <class T> static const std::string& GetConfigKey() { return Engine::FullName<T>(); }
};

}  // namespace Halvene::Config
