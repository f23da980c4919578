// What every backend function returns: BackendResponse<> or, with data of its own, BackendResponse<PurchasePerkResponseData>. A rule that
// refuses returns BackendResponse<>::Fail("Not enough currency.", 1), whatever the type of its data.
#pragma once
#include "data/records/player_state/user_data.h"

namespace Tarnwick::Backend {

template <class T = void> struct BackendResponse;

template <> struct BackendResponse<void> {
    std::optional<std::string> Message;  // of a failure
    bool IsError = false;
    int ErrorCode = 0;
    std::optional<Tarnwick::BackendModel::UserData::UserData> UserDataDiff;  // what the function changed, if it reports that

    static BackendResponse Ok() { return {}; }
    static BackendResponse Ok(Tarnwick::BackendModel::UserData::UserData diff) { return {{}, false, 0, std::move(diff)}; }
    static BackendResponse Fail(std::string message, int code) { return {std::move(message), true, code, {}}; }
    FIELDS(BackendResponse, Message, IsError, ErrorCode, UserDataDiff)
};

template <class T> struct BackendResponse : BackendResponse<> {
    std::optional<T> Data;  // of a success

    BackendResponse() = default;
    BackendResponse(BackendResponse<> answer) : BackendResponse<>(std::move(answer)) {}  // without data, as for a failure
    BackendResponse(BackendResponse<> answer, T data) : BackendResponse<>(std::move(answer))
    {
        if (!IsError) Data = std::move(data);
    }
    FIELDS_OF(BackendResponse<>, BackendResponse, Data)
};

namespace BackendError {
inline constexpr int NoInternetCode = 1000;
inline constexpr char NoInternetMessage[] = "no internet connection";
}  // namespace BackendError

}  // namespace Tarnwick::Backend
