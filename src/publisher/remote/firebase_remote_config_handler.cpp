/*
 * Fetches the remote values and applies the one under the configured key as a patch to the core
 * configuration. If services wait for the remote config, this happens within Initialize; otherwise
 * it is started by the end of the core's initialization, whether that succeeded or failed. A
 * failed download or a missing key is only logged, and the configuration stays as it was.
 */
#include "publisher/remote/firebase_remote_config_handler.h"

#include "framework/configuration/config_tools.h"
#include "framework/core/core.h"
#include "framework/core/services_facade_config.h"
#include "framework/log/log.h"

namespace Halvene::Firebase {

using Engine::Task;

Task<> FirebaseRemoteConfigHandler::Initialize()
{
    using Node = FirebaseRemoteConfigConfigNode;
    auto& config = Core::Config();
    // The key is copied once, before any fetch, so a patch applied later does not change
    // coreDiffKey_.
    coreDiffKey_ = config.GetDeserializedPropertyTree<Node>(Node::ConfigKey)->coreDiffKey;
    bool isAwaited = config.GetDeserializedPropertyTree<ServicesFacadeConfigNode>(ServicesFacadeConfigNode::ConfigKey)->waitForRemoteConfig;
    if (coreDiffKey_.empty()) {
        constexpr auto complaint = "Core remote config key is empty in Firebase Remote Config Config Node. Cannot download remote diff.";
        // When services wait for the patch, a missing key fails the initialization. Otherwise, the
        // game goes on without remote changes.
        if (isAwaited) throw std::invalid_argument(complaint);
        Log::Warning(complaint);
        co_return;
    }
    if (isAwaited) co_return co_await GetRemoteConfig();
    // Also after a failed start: the last patch may have caused that and need a correction.
    Core::InitializationSucceeded().Join({this, &FirebaseRemoteConfigHandler::GetRemoteConfigLater});
    Core::InitializationFailed().Join({this, &FirebaseRemoteConfigHandler::GetRemoteConfigLater});
}

Task<> FirebaseRemoteConfigHandler::Deinitialize()
{
    Retire();
    return Engine::CompletedTask();
}

Task<> FirebaseRemoteConfigHandler::GetRemoteConfig()
{
    Log::Info("Fetching remote config.");
    if (!co_await remoteConfig_->FetchRemoteConfig()) co_return Log::Error("Downloading Firebase Remote Config failed.");
    // The patch found below points into the shared values. Nothing may be awaited between the
    // search and ApplyPatch, because another fetch could replace the map meanwhile.
    auto& values = remoteConfig_->Values();
    auto patch = values.find(coreDiffKey_);
    if (patch == values.end())
        co_return Log::WarningFormat("Cannot apply remote diff from Firebase Remote Config. No Core Config diff with key: {0}",
                                     coreDiffKey_);
    // An empty text is a valid way to publish no changes, so it causes no warning.
    if (patch->second.empty()) co_return;
    Config::ConfigTools::ApplyPatch(patch->second, true, Config::PatchSource::RemoteConfig);
    Log::Info("Core Config patched with remote diff from Firebase Remote Config.");
}

}  // namespace Halvene::Firebase
