// Names and numbers of the backend connection.
#pragma once

namespace Tarnwick::Backend {

namespace BackendConstants {
inline constexpr int CodeVersion = 12;             // of this client
inline constexpr char UpdateSuffix[] = "_Update";  // added to function names until the backend's stable code reaches this version
inline constexpr char PingMethod[] = "Ping";
inline constexpr char SetClientConfigMethodName[] = "BackendSetClientConfig";
inline constexpr char GenericNoConnectionMessage[] = "Server connection failed.\nCheck Internet connection...";
}  // namespace BackendConstants

// How a call blocks the player's touches while it runs.
enum class BackendCallLockUiType { None = 0, Visible = 17091, Silent = 78971 };

}  // namespace Tarnwick::Backend
