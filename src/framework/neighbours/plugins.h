// What the framework asks of the publisher's plug-ins, which live above it.
#pragma once
#include "framework/core/service_class.h"

namespace Halvene {

struct IPluginsService {
    static constexpr ServiceTypeKey TypeKey{"pluginsServiceType", ""};

    virtual ~IPluginsService() = default;
    virtual std::string GetParameter(const std::string& key) = 0;  // of the publisher's remote settings; empty when there is none
};

}  // namespace Halvene
