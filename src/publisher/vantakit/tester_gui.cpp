/*
 * Draws a panel of test buttons over the game and logs ad and login events. The overlay calls
 * Draw, which first lets the corner gesture toggle the panel and then draws the buttons if it is
 * visible. Ad buttons go through Vantakit, while the others fetch their services from the core
 * when pressed.
 */
#include "publisher/vantakit/tester_gui.h"

#include "backend/login/game_services.h"
#include "engine/window/screen.h"
#include "framework/core/core.h"
#include "framework/log/log.h"
#include "publisher/remote/firebase_remote_config_service.h"
#include "publisher/reports/firebase_service.h"
#include "publisher/vantakit/vantakit.h"

#include <cstdlib>
#include <utility>

namespace Dravendt::Vantaplay {

using namespace Halvene;

namespace {
constexpr auto placement = "DefaultRewardedVideo";

void LogTestEvent()
{
    // The service may be absent from the configuration; the button then does nothing. The same
    // holds for the two functions below.
    if (auto* analytics = Core::GetService<Firebase::FirebaseService>())
        analytics->LogEvent("testEvent", {{"keyA", 1.0f}, {"keyB", std::string("val2")}, {"keyC", 15}});
}

void FetchRemoteConfig()
{
    if (auto* remote = Core::GetService<Firebase::FirebaseRemoteConfigService>()) remote->FetchRemoteConfig().Forget();
}

void LogIn()
{
    if (auto* games = Core::GetService<GameServices::IGameServicesService>()) games->LogIn().Forget();
}

// Takes events with any arguments and ignores these. The lambda keeps only a view of the name, so
// the text must outlive the subscription, as string literals do.
void LogEach(auto& event, std::string_view name)
{
    event.Subscribe([name](auto&&...) { Log::InfoFormat("TestVantakit :: {0}", name); });
}
}  // namespace

TesterGUI::TesterGUI(Vantakit& vantakit, std::string_view sequence) : vantakit_(vantakit), unlock_(sequence) {}

void TesterGUI::Draw()
{
    // Follow has to run while the panel is hidden as well as while it is visible, since the same
    // gesture opens and closes it.
    if (unlock_.Follow(Engine::Input::Current().Primary(), Engine::Screen::Current().Size())) Toggle();
    if (!isHidden_) DrawButtons();
}

void TesterGUI::Toggle()
{
    isHidden_ = !isHidden_;
    // Subscribes when the panel is first opened, and only then: the subscriptions stay when it
    // closes, so a second round would log the events twice.
    if (!isHidden_ && !std::exchange(logsEvents_, true)) LogEvents();
}

void TesterGUI::DrawButtons()
{
    // Buttons are 0.2 of the screen wide and 0.1 high, so five fit in a row and the next row
    // starts 0.1 further down.
    if (DrawButton(0, 0, "Show Video")) vantakit_.ShowRewarded(placement);
    if (DrawButton(0.2f, 0, "Show Interstitial")) vantakit_.ShowInterstitial(placement);
    if (DrawButton(0.4f, 0, "Show Banner")) vantakit_.ShowBanner();
    if (DrawButton(0.6f, 0, "Hide Banner")) vantakit_.HideBanner();
    // Hiding takes effect in the next frame; the remaining buttons are still drawn in this one.
    if (DrawButton(0.8f, 0, "Exit Tester Mode")) Toggle();
    if (DrawButton(0, 0.1f, "Firebase Log Event")) LogTestEvent();
    if (DrawButton(0.2f, 0.1f, "Firebase Fetch RemoteConfig")) FetchRemoteConfig();
    if (DrawButton(0, 0.4f, "Game Center LogIn")) LogIn();
#ifndef NDEBUG
    // Left out of builds that define NDEBUG, so that a release has no button that aborts the game.
    DrawButtonsOfDevelopers();
#endif
}

void TesterGUI::DrawButtonsOfDevelopers()
{
    if (DrawButton(0.8f, 0.1f, "CRASH TEST")) {
        Log::Error("This is a test crash, ignore.");
        std::abort();
    }
    // Needs no null check because Vantakit, which owns this panel, lists the mediation SDK among
    // its required services.
    auto& mediation = *Core::GetService<IMediationSdk>();
    if (DrawButton(0, 0.2f, "IronSource integration test")) mediation.ValidateIntegration();
    if (DrawButton(0, 0.3f, "IronSource Testu Suite")) mediation.LaunchTestSuite();
}

void TesterGUI::LogEvents()
{
    auto& videos = vantakit_.Videos();
    LogEach(videos.VideoSuccessEvent, "VideoSuccessEvent");
    LogEach(videos.VideoFailEvent, "VideoFailEvent");
    LogEach(videos.VideoCanceledEvent, "VideoCancelEvent");
    LogEach(videos.VideoDisplayEvent, "VideoDisplayEvent");
    LogEach(videos.VideoClickEvent, "VideoClickEvent");
    auto& interstitials = vantakit_.Interstitials();
    LogEach(interstitials.InterstitialCloseEvent, "InterstitialCloseEvent");
    LogEach(interstitials.InterstitialDisplayEvent, "InterstitialDisplayEvent");
    LogEach(interstitials.InterstitialClickEvent, "InterstitialClickEvent");
    LogEach(interstitials.InterstitialFailEvent, "InterstitialFailEvent");
    LogEach(vantakit_.BannerShown(), "BannerDisplayEvent");
    if (auto* games = Core::GetService<GameServices::IGameServicesService>()) {
        LogEach(games->LogInSuccessful(), "LoginInGCSuccessfullEvent event");
        LogEach(games->LogInFailed(), "LoginInGCFailEvent event");
    }
}

}  // namespace Dravendt::Vantaplay
