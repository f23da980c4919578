// What the framework needs from the publisher's plug-ins, which a higher layer implements.
#pragma once
#include "framework/core/service_class.h"

namespace Halvene {

struct IPluginsService {
    static constexpr ServiceTypeKey TypeKey{"pluginsServiceType", ""};

    virtual ~IPluginsService() = default;
    virtual std::string GetParameter(const std::string& key) = 0;  // from the publisher's remote settings; empty if there is none
};

}  // namespace Halvene
