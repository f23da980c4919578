#pragma once
#include "framework/neighbours/plugins.h"
#include "publisher/social/facebook.h"
#include "publisher/vantakit/vantakit.h"

namespace Halvene::VantakitPlugins {

// The publisher's services for games that the framework asks for. The configuration may name it; this game needs none of them.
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
