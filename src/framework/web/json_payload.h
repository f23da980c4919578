#pragma once
#include "framework/json/json.h"
#include "framework/web/web_request.h"

namespace Halvene::Web {

// The body of a POST that carries an object.
template <class T> WebRequestPayload JsonPayload(const T& object)
{
    return {.contentType = "application/json", .method = "POST", .body = Serialization::Json::SerializeToString(object)};
}

}  // namespace Halvene::Web
