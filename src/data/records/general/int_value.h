// A number that can be handed around by reference and described as a record.
#pragma once
#include "engine/description/fields.h"

namespace Tarnwick::BackendModel {

struct IntValue {
    int Value = 0;
    FIELDS(IntValue, Value)
};

}  // namespace Tarnwick::BackendModel
