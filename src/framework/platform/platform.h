#pragma once
#include <string_view>

namespace Halvene {

// The kind of device that the game was packaged for, according to the text resource "Core/BuildDefines/platformInfo".
struct Platform {
    enum Code : int {
        MissingPlatformFile = -2,
        Unknown = 0,
        iOS = 1,
        tvOS = 2,
        Android = 3,
        Amazon = 4,
        Windows = 5,
        WSAPlayer = 5,
        macOS = 7,
        WindowsStandalone = 8,
        Linux = 9,
        WebGL = 10,
        SamsungTV = 11,
        Switch = 12
    };
    static Code Current();
    static std::string_view GetPlatformName(Code code);
};

}  // namespace Halvene
