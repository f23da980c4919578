// What callers of backend functions send: each function has its own parameters, derived from these.
#pragma once
#include "engine/description/fields.h"

namespace Tarnwick::BackendModel {

struct RequestParameters {
    int ServerVersion = 0;  // set by the backend connection on every call

    virtual ~RequestParameters() = default;
    FIELDS(RequestParameters, ServerVersion)
};

struct EmptyParameters : RequestParameters {
    FIELDS_OF(RequestParameters, EmptyParameters)
};

}  // namespace Tarnwick::BackendModel
