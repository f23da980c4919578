/*
 * Starts the whole framework with its real services and checks how the configuration steers them:
 * offline defaults, patches, log filter, touch input and legal addresses. The order is the same
 * throughout: change the configuration, initialize, look at the services, and where needed shut
 * down and start again. A service sees a change if it is made before initialization, which is why
 * the tests edit first.
 */
#include "engine/canvas/canvas.h"
#include "engine/canvas/controls/button.h"
#include "engine/canvas/graphics/image.h"
#include "engine/scenes/scenes.h"
#include "engine/window/input.h"
#include "framework/classes.h"
#include "framework/core/services_facade_config.h"
#include "framework/input/input_service.h"
#include "framework/log/log.h"
#include "framework/metadata/application_metadata_service.h"
#include "framework/neighbours/plugins.h"
#include "framework/primitives/performance.h"
#include "framework/server_time/server_date_time.h"
#include "tests/support/framework.h"

using namespace Halvene;

namespace {

struct Plugins : CoreService, IPluginsService {
    using RequiredServices = ServiceTypes<>;
    void OnInitialize() override {}
    std::string GetParameter(const std::string& key) override
    {
        // The patch is handed out under this one key; other parameters are empty.
        return key == "CORE_CONFIG_DIFF" ? R"({"core_applicationMetadata": {"appStoreId": "patched"}})" : "";
    }
};

struct StartupTest : FrameworkTest {
    StartupTest()
    {
        AddFrameworkClasses();
        AddFrameworkServices(services);
        framework.emplace(services);
    }
};

TEST_F(StartupTest, TheGamesOwnConfigurationWorksOffline)
{
    EXPECT_TRUE(Wait(Core::Initialize()));
    EXPECT_GT(Performance::ExecutionSeconds("core_init"), 0.0);
    // With no server to ask, the service gives the local time.
    EXPECT_EQ(Core::GetService<ServerDateTime>()->Current(), time.UtcNow());
    EXPECT_EQ(Core::GetService<Metadata::IApplicationMetadataService>()->StoreApplicationIdentifier(), "com.tarnwick.pellaro");
    Wait(Core::ShutDown());
    // The message is evaluated only if the check fails, so the empty list is not indexed.
    EXPECT_TRUE(complaints.empty()) << complaints[0];
}

TEST_F(StartupTest, ThePublishersSettingsPatchTheConfiguration)
{
    services.Add<Plugins, IPluginsService>();
    Core::Config()
        .GetProperty("servicesFacade/remoteConfigHandlerTypeName", "")
        ->SetValue(ServicesFacadeConfigNode().remoteConfigHandlerTypeName);
    Core::Config().GetProperty("servicesFacade/servicesConfig/pluginsServiceType", Engine::FullName<Plugins>());
    // The fixture has already built a framework without the plugins service, so it is built again
    // from the longer list.
    framework.reset();
    framework.emplace(services);
    Wait(Core::Initialize());
    EXPECT_EQ(Core::GetService<Metadata::IApplicationMetadataService>()->StoreApplicationIdentifier(), "patched");
    Wait(Core::Deinitialize());
    // Dropping the cache makes the configuration load afresh, which shows that the patch was kept
    // beyond the run that received it.
    Config::ConfigTools::ResetConfigCache();
    EXPECT_EQ(Core::Config().GetProperty("core_applicationMetadata/appStoreId")->Value(), "patched");
}

TEST_F(StartupTest, APatchCannotTakeAServiceAway)
{
    // A type name that does not exist costs a complaint, but the start still succeeds.
    Config::ConfigTools::ApplyPatch(R"({"servicesFacade": {"servicesConfig": {"updateHostServiceType": "Misspelt"}}})", true);
    Config::ConfigTools::ResetConfigCache();
    EXPECT_TRUE(Wait(Core::Initialize()));
    EXPECT_THAT(complaints, testing::ElementsAre(testing::HasSubstr("The type Misspelt was not found")));
}

TEST_F(StartupTest, TheConfigurationFiltersTheLog)
{
    // The filter has to be in place before the start, as it is applied during initialization.
    auto& settings = *Core::Config().GetProperty(
        "Halvene.FilteredLoggerConfigurator.LoggerConfiguratorConfigNode/devBuildFilterSettings/typeFilter", "4");
    Wait(Core::Initialize());
    Log::Warning("refused");
    EXPECT_TRUE(complaints.empty());
    // Shutting down lifts the filter again, while the setting itself keeps its value.
    Wait(Core::Deinitialize());
    Log::Warning("written");
    EXPECT_EQ(complaints.size(), 1u);
    EXPECT_EQ(settings.Value(), "4");
}

TEST_F(StartupTest, TheConfigurationCanDisableTouches)
{
    int clicks = 0;
    auto& canvas = world.scenes.Lasting().Add("canvas");
    canvas.Add<Engine::Canvas>();
    auto& button = canvas.AddChild("button");
    button.Add<Engine::Image>();
    button.Add<Engine::Button>().clicked.Join([&] { ++clicks; });
    auto tap = [&] {
        auto corners = button.GetTransform().Rect()->WorldCorners();
        for (bool isHeld : {true, false}) {
            // The middle between two opposite corners is the centre of the button. Press and
            // release are reported in separate frames, and together they make one click.
            world.input.Report(0, (corners[0] + corners[2]) * 0.5f, isHeld);
            Step();
        }
    };
    Wait(Core::Initialize());
    tap();
    EXPECT_EQ(clicks, 1);
    Wait(Core::Deinitialize());
    // With the event system switched off the same tap reaches nothing, so the count stays at 1.
    Core::Config().GetProperty("inputConfig/createEventSystem", "false");
    Wait(Core::Initialize());
    tap();
    EXPECT_EQ(clicks, 1);
    EXPECT_EQ(Core::Input()->EventSystem(), nullptr);
}

TEST_F(StartupTest, LegalTextsComeInTheLanguageOfTheDevice)
{
    using Node = Metadata::Configuration::ApplicationMetadataConfigNode;
    auto node = Core::Config().GetDeserializedPropertyTree<Node>(Node::ConfigKey);
    node->privacyPolicyUrl = "https://a/?page=1";
    node->termsOfServiceUrl = "https://a/terms";
    // The code is compared without regard to case, and the region is ignored: DE serves de_AT.
    node->localizedUrls = {{.isoLanguageCode = "DE", .privacyPolicyUrl = "https://a/de"}};
    Wait(Core::Initialize());
    auto& metadata = *Core::GetService<Metadata::IApplicationMetadataService>();
    ::setenv("LC_ALL", "fr_FR.UTF-8", 1);
    // There is no entry for French, so the general address is used. The layout is appended with &
    // because the address already has a query; the terms have none and get a question mark.
    EXPECT_EQ(metadata.GetPrivacyPolicyUrl(true), "https://a/?page=1&layout=mobile");
    EXPECT_EQ(metadata.GetTermsOfServiceUrl(true), "https://a/terms?layout=mobile");
    ::setenv("LC_ALL", "de_AT.UTF-8", 1);
    // The language is looked up at the call, so no restart is needed after the change.
    EXPECT_EQ(metadata.GetPrivacyPolicyUrl(), "https://a/de");
    ::unsetenv("LC_ALL");
}

}  // namespace
