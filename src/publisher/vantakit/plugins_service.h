#pragma once
#include "framework/neighbours/plugins.h"
#include "publisher/social/facebook.h"
#include "publisher/vantakit/vantakit.h"

namespace Halvene::VantakitPlugins {

// The publisher's game services, for the framework. The service exists if the configuration names it; this game does not need it.
class VantakitPluginsService final : public CoreService, public IPluginsService {
public:
    using RequiredServices = ServiceTypes<Dravendt::Vantaplay::Vantakit, ISocialSdk>;

    std::string GetParameter(const std::string& key) override;
    std::string GetParameter(const std::string& key, const std::string& defaultValue);
    Facebook& Social() { return *facebook_; }

protected:
    void OnInitialize() override;
    void OnDeinitialize() override { facebook_.reset(); }

private:
    std::optional<Facebook> facebook_;
};

}  // namespace Halvene::VantakitPlugins
