/*
 * Fetches a configuration patch from the plugins service and applies it. Initialize runs before
 * the services are created, so it just reads the parameter's name and joins the success signal;
 * the patch is fetched when that signal is raised.
 */
#include "framework/core/plugins_remote_config_handler.h"

#include "framework/configuration/config_tools.h"
#include "framework/core/core.h"
#include "framework/neighbours/plugins.h"

namespace Halvene::Initialization {

namespace {
struct PluginsRemoteHandlerConfig final : Config::ConfigNode {
    std::string_view Key() const override { return "PluginsRemoteHandlerConfig"; }
    std::string coreDiffKey = "CORE_CONFIG_DIFF";
    FIELDS(PluginsRemoteHandlerConfig, coreDiffKey)
};
}  // namespace

Engine::Task<> PluginsRemoteConfigHandler::Initialize()
{
    coreDiffKey_ = Core::Config().GetDeserializedPropertyTree<PluginsRemoteHandlerConfig>("PluginsRemoteHandlerConfig")->coreDiffKey;
    // An empty key in the configuration turns the patching off.
    if (!coreDiffKey_.empty()) Core::InitializationSucceeded().Join({this, &PluginsRemoteConfigHandler::ApplyRemotePatch});
    return Engine::CompletedTask();
}

Engine::Task<> PluginsRemoteConfigHandler::Deinitialize()
{
    // The signal belongs to the initializer and outlives this handler, so it must not keep a
    // pointer to it.
    Core::InitializationSucceeded().Leave({this, &PluginsRemoteConfigHandler::ApplyRemotePatch});
    return Engine::CompletedTask();
}

void PluginsRemoteConfigHandler::ApplyRemotePatch()
{
    auto* plugins = Core::Plugins();
    // Without a plugins service the patch stays empty and the configuration is left alone.
    auto patch = plugins ? plugins->GetParameter(coreDiffKey_) : std::string();
    if (!patch.empty()) Config::ConfigTools::ApplyPatch(patch, true);
}

}  // namespace Halvene::Initialization
