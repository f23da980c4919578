// Passes the player's touches and mouse input to the elements on canvases.
#pragma once
#include "framework/configuration/config_node.h"
#include "framework/core/service_class.h"

namespace Engine {
class CanvasPointers;
}

namespace Halvene::Input {

struct IInputService {
    static constexpr ServiceTypeKey TypeKey{"inputServiceType", "Halvene.Input.InputService"};
    static constexpr bool FailCoreInitializationOnServiceInitializationFail = true;

    virtual ~IInputService() = default;
    virtual Engine::CanvasPointers* EventSystem() const = 0;  // null if disabled by the configuration
};

struct InputConfig final : Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "inputConfig";
    std::string_view Key() const override { return ConfigKey; }
    bool createEventSystem = true;  // otherwise the game does not react to touches
    FIELDS(InputConfig, createEventSystem)
};

class InputService final : public CoreService, public IInputService {
public:
    using RequiredServices = ServiceTypes<>;
    Engine::CanvasPointers* EventSystem() const override;

protected:
    void OnInitialize() override;
    void OnDeinitialize() override;
};

}  // namespace Halvene::Input
