// Backend functions that belong to no single feature.
#pragma once
#include "data/records/general/request_parameters.h"
#include "data/records/player_state/user_data.h"

#include <memory>

namespace Tarnwick::BackendModel {

namespace DebugConstants {
// The text is the function's name in a call, so both sides must agree on it.
inline constexpr char DeletePlayerMethodName[] = "Debug_DeletePlayer";
}
namespace ErrorMessages {
inline constexpr char Ok[] = "OK";
}
enum class ErrorCode { None = 0, WrongVersionCall = 78912 };
ENUMERATORS(ErrorCode, None, WrongVersionCall)

// "ApplicationStartClient"
struct StartClientParameters : RequestParameters {
    // Adds no field of its own; the list still names the base, which carries ServerVersion.
    FIELDS_OF(RequestParameters, StartClientParameters)
};
struct StartClientResponse {
    // Null until the state is set, so a reader has to check it before use.
    std::shared_ptr<UserData::UserData> UserData;
    FIELDS(StartClientResponse, UserData)
};

// "BackendSetClientConfig"
struct BackendSetClientConfigParameters : RequestParameters {
    bool IsTutorialDisabled = false;
    bool IsAdsLadderAlternativeRewards = false;

    // Both arguments are bool, so swapping them compiles without complaint; the order is that of
    // the fields. With no arguments, both switches are off.
    explicit BackendSetClientConfigParameters(bool isTutorialDisabled = false, bool isAdsLadderAlternativeRewards = false)
        : IsTutorialDisabled(isTutorialDisabled),
          IsAdsLadderAlternativeRewards(isAdsLadderAlternativeRewards)
    {
    }
    FIELDS_OF(RequestParameters, BackendSetClientConfigParameters, IsTutorialDisabled, IsAdsLadderAlternativeRewards)
};

// The response of functions that have no data of their own to return.
struct ResponseData {
    // False at first, so a response counts as failed until the function sets it.
    bool Success = false;
    // Without a value there is no message, which differs from an empty one.
    std::optional<std::string> ErrorMessage;
    std::optional<std::string> ErrorData;
    std::optional<std::string> Data;
    FIELDS(ResponseData, Success, ErrorMessage, ErrorData, Data)
};

}  // namespace Tarnwick::BackendModel
