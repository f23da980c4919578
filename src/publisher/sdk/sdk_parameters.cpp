/*
 * Looks up settings by name in two places: the packaged property list, read once in the
 * constructor, and the remote configuration, asked anew at each call. Both go through Find, where
 * a missing key gives an empty text, and that lets GetParameter fall back from the remote value to
 * the local one.
 */
#include "publisher/sdk/sdk_parameters.h"

#include "engine/files/files.h"
#include "framework/core/core.h"
#include "framework/log/log.h"
#include "publisher/remote/firebase_remote_config_service.h"

#include <algorithm>
#include <cctype>

namespace Dravendt::Vantaplay {

namespace {
constexpr auto file = "Android/AndroidConfiguration.plist";

std::string Find(const auto& values, std::string_view key)
{
    auto found = values.find(std::string(key));
    return found == values.end() ? "" : found->second;
}
}  // namespace

bool SaysTrue(std::string text)
{
    // toupper is undefined for most negative values, so the letters go through unsigned char.
    std::ranges::transform(text, text.begin(), [](unsigned char letter) { return static_cast<char>(std::toupper(letter)); });
    return text == "TRUE";
}

SdkParameters::SdkParameters()
{
    try {
        // If the file is missing or invalid, local_ stays empty and the game goes on, with an
        // empty text for each local setting.
        if (auto text = Engine::ReadResource(file)) local_ = ReadPropertyList(*text);
        else Halvene::Log::ErrorFormat("{0} is missing: the publisher's services have no settings.", file);
    } catch (const std::exception& error) {
        Halvene::Log::ErrorFormat("{0} cannot be read: {1}", file, error.what());
    }
}

std::string SdkParameters::GetParameter(std::string_view key) const
{
    auto remote = GetRemoteParameter(key);
    return remote.empty() ? GetLocalParameter(key) : remote;
}

std::string SdkParameters::GetLocalParameter(std::string_view key) const { return Find(local_, key); }

std::string SdkParameters::GetRemoteParameter(std::string_view key) const
{
    auto* remote = Halvene::Core::GetService<Halvene::Firebase::FirebaseRemoteConfigService>();
    return remote ? Find(remote->RemoteConfig(), key) : "";
}

}  // namespace Dravendt::Vantaplay
