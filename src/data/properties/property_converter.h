#pragma once
#include "data/properties/stored_value.h"

namespace Halvene::Data {

// Converts the stored value of a property to the next version of its format. The configuration names the class.
struct ISmartPropertyConverter {
    virtual ~ISmartPropertyConverter() = default;
    virtual StoredValue ConvertSmartProperty(const StoredValue& value) = 0;
};

}  // namespace Halvene::Data
