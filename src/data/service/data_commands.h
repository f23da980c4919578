// Lets scenes write stored properties.
#pragma once
#include "framework/events/commands.h"

namespace Halvene::Data {

// The value is written as it stands, so an empty string replaces the stored text.
struct SetStringPropertyParam final : Events::EventParameterComponent {
    std::string propertyKey;
    std::string propertyValue;
    FIELDS(SetStringPropertyParam, propertyKey, propertyValue)
};
// If only the key is filled in, the command writes false, since that is the default.
struct SetBoolPropertyParam final : Events::EventParameterComponent {
    std::string propertyKey;
    bool propertyValue = false;
    FIELDS(SetBoolPropertyParam, propertyKey, propertyValue)
};

struct DataCommands {
    static void SetStringProperty(const SetStringPropertyParam& parameter);
    static void SetBoolProperty(const SetBoolPropertyParam& parameter);
};

}  // namespace Halvene::Data
