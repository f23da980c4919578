/*
 * Maps the packaged platform code to an enum value and a display name. The code comes from a text
 * resource and is cached after the first successful read.
 */
#include "framework/platform/platform.h"

#include "engine/files/files.h"

#include <charconv>

namespace Halvene {

namespace {
Platform::Code ReadCode()
{
    // No resource gives -2, while text that doesn't start with a number leaves 0, which is
    // Unknown.
    auto text = Engine::ReadResource("Core/BuildDefines/platformInfo");
    if (!text) return Platform::MissingPlatformFile;
    int code = 0;
    std::from_chars(text->data(), text->data() + text->size(), code);
    return static_cast<Platform::Code>(code);
}
}  // namespace

Platform::Code Platform::Current()
{
    static Code current = MissingPlatformFile;
    // A missing resource stays negative, so the next call tries again.
    if (current < 0) current = ReadCode();
    return current;
}

std::string_view Platform::GetPlatformName(Code code)
{
    // Indexed by the enum's values; 6 has no enumerator and only fills the gap.
    constexpr std::string_view names[] = {"Unknown",   "iOS",       "tvOS",           "Android",           "Amazon",
                                          "WSAPlayer", "Unknown",   "macOS",          "WindowsStandalone", "Linux",
                                          "WebGL",     "SamsungTV", "Nintendo Switch"};
    return code >= 0 && static_cast<std::size_t>(code) < std::size(names) ? names[code] : names[0];
}

}  // namespace Halvene
