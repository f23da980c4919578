// What the publisher's services are told of this game. A remote value that is not empty comes before the packaged one, and what stands
// nowhere is an empty text. Switches are on with "TRUE" and nothing else.
#pragma once
#include "publisher/sdk/property_list.h"

namespace Dravendt::Vantaplay {

class SdkParameters {
public:
    SdkParameters();  // reads assets/Android/AndroidConfiguration.plist

    std::string GetParameter(std::string_view key) const;
    std::string GetLocalParameter(std::string_view key) const;
    std::string GetRemoteParameter(std::string_view key) const;

private:
    Properties local_;
};

}  // namespace Dravendt::Vantaplay
