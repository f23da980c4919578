// A number that can be passed by reference and has a field list, like a record.
#pragma once
#include "engine/description/fields.h"

namespace Tarnwick::BackendModel {

struct IntValue {
    int Value = 0;
    FIELDS(IntValue, Value)
};

}  // namespace Tarnwick::BackendModel
