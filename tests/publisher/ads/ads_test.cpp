// Rewarded videos, from a feature's request to the result whether the reward is due.
#include "framework/configuration/config_tools.h"
#include "framework/core/services_facade_config.h"
#include "publisher/ads/ads_facade.h"
#include "publisher/classes.h"
#include "publisher/consent/consent_status_data.h"
#include "publisher/sdk/local_mediation_sdk.h"
#include "tests/publisher/sdk/mediation_of_test.h"
#include "tests/support/module_test.h"
#include "tests/support/neighbours.h"
#include "toolkit/audio/audio_installer.h"

using namespace Halvene;
using namespace Dravendt::Vantaplay;
using Tarnwick::Pellaro::Neighbours;
using Tarnwick::Pellaro::Ads::AdsFacade;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Plays nothing and only counts how often the sound is muted for a time.
struct AudioOfTest final : CoreService, Audio::IAudioService {
    using RequiredServices = ServiceTypes<>;
    void OnInitialize() override {}
    std::shared_ptr<Audio::ICoreAudioSource> Play(const std::string&) override { return nullptr; }
    std::shared_ptr<Audio::ICoreAudioSource> GetAudioSource(const std::string&) override { return nullptr; }
    void SetMute(bool, SoundType, float) override {}
    // Each mute adds one and each return takes one away, so 0 means that they are balanced, while
    // a second mute on top of the first would show as 2.
    void SetMuteTemporary(bool isMuted, float) override { mutes += isMuted ? 1 : -1; }
    int mutes = 0;
};

// The publisher's own ads: each ends as soon as it is shown, in the way that the test sets.
struct OwnAds final : CoreService, CrossPromo::ICrossPromoAds {
    struct Ad final : CrossPromo::IRewardedAd {
        explicit Ad(OwnAds& ads) : owner(ads) {}
        Event<>& Shown() override { return shown; }
        Event<>& Hidden() override { return hidden; }
        Event<>& ShowFailed() override { return failed; }
        Event<>& Clicked() override { return clicked; }
        // The source is noted first, so ads that fail or throw count as well. A failing ad never
        // raises Shown, and an open one never raises Hidden; a success and a cancellation raise
        // both within this call and differ only in GrantReward.
        void Show() override
        {
            owner.sources += 'O';
            if (owner.ending == 'x') throw std::runtime_error("the ad is broken");
            if (owner.ending == 'f') return failed.Raise();
            shown.Raise();
            if (owner.ending != 'o') hidden.Raise();
        }
        void Click() override {}
        void Hide() override {}
        void Destroy() override {}
        void Impress() override {}
        bool GrantReward() const override { return owner.ending == 's'; }
        // The ending is read when the ad is shown, so a test can still change it for an ad that
        // has been handed out before.
        OwnAds& owner;
        Event<> shown, hidden, failed, clicked;
    };
    using RequiredServices = ServiceTypes<>;
    void OnInitialize() override {}
    // Makes a new ad for each request. There is none for the embedded square, even when the others
    // are available.
    std::shared_ptr<CrossPromo::IAd> GetAd(CrossPromo::AdUnit unit) override
    {
        return has && unit != CrossPromo::AdUnit::EmbeddedSquare ? std::make_shared<Ad>(*this) : nullptr;
    }
    std::shared_ptr<CrossPromo::IAd> GetAd(CrossPromo::AdUnit unit, const std::string&) override { return GetAd(unit); }

    bool has = false;
    char ending = 's';    // success, cancel, fail, open, or an exception
    std::string sources;  // of all ads: O for own ones, M for those of the mediation
};

struct AdsTest : ModuleTest {
    // The interval goes to rewarded videos, interstitials and banners alike. A test that calls
    // this again has to end the framework and reset the configuration first.
    void Start(std::string_view interval = "", bool ownPossibleFirst = false)
    {
        services = {};
        AddPublisherServices(services);
        services.Add<AudioOfTest, Audio::IAudioService>();
        services.Add<OwnAds, CrossPromo::ICrossPromoAds>();
        constexpr auto patch = R"({{
            "servicesFacade": {{"servicesConfig": {{"audioServiceType": "{0}", "crossPromoServiceType": "{1}"}}}},
            "core_firebaseRemoteConfig": {{"values": {{"CpRewardedPossibleFirst": "{2}", "YombleRewardedInterval": "{3}",
                                                       "YombleInterstitialInterval": "{3}", "YombleBannerInterval": "{3}"}}}}}})";
        auto isFirst = ownPossibleFirst ? "TRUE" : "";
        Config::ConfigTools::ApplyPatch(fmt::format(patch, Engine::FullName<AudioOfTest>(), Engine::FullName<OwnAds>(), isFirst, interval),
                                        false);
        Privacy::GrantEverything();
        // Taken after the patch. The mediation uses this same node, so tests can change fill and
        // outcome while the framework runs.
        settings = Core::Config().GetDeserializedPropertyTree<LocalAdsConfigNode>(LocalAdsConfigNode::ConfigKey);
        settings->outcome = VideoOutcome::Reward;
        // Ads load and end without a delay of their own, so a few frames are enough for each.
        settings->loadSeconds = settings->watchSeconds = 0;
        framework.emplace(services);
        ASSERT_TRUE(Wait(Core::Initialize()));
        auto& mediation = *Core::GetService<IMediationSdk>();
        // Both sources write into one string, which shows the order in which they took turns.
        mediation.RewardedVideoOpened.Subscribe([this] { own().sources += 'M'; });
        mediation.InterstitialOpened.Subscribe([this] { own().sources += 'M'; });
        Step(5);
    }
    // For tests that go through the game's facade; Start has to come first, because it sets up the
    // framework and its services.
    void BeginFacade()
    {
        Neighbours::Bind(container);
        Install<Tarnwick::AudioInstaller>();
        container.BindModule<AdsFacade>([](Engine::Container&) {});
        Begin();
    }
    OwnAds& own() { return *Core::GetService<OwnAds>(); }
    Vantakit& vantakit() { return *Core::GetService<Vantakit>(); }

    std::shared_ptr<LocalAdsConfigNode> settings;
};

TEST_F(AdsTest, EachComesFromItsSourceAndEndsOnce)
{
    // Each string has one letter for each of the six requests. With interval 3 and both sources
    // filled, "MMOMMO" means that each third ad is an own one. If the own ones are missing, as in
    // the row with interval 2, the mediation takes over their turns. An interval that is not a
    // number acts like none, and with -1 own ads are never used.
    struct Case {
        const char* interval;
        bool ownPossibleFirst, mediationHas, ownHas;
        const char *ready, *sources, *endings;  // of six requests
    } cases[] = {
        {"", false, true, true, "YYYYYY", "MMMMMM", "ssssss"},
        {"", false, false, true, "NNNNNN", "OOOOOO", "ssssss"},  // own ads are shown, although none counted as available
        {"", false, false, false, "NNNNNN", "", "ffffff"},
        {"0", true, false, true, "NYYYYY", "OOOOOO", "ssssss"},
        {"nonsense", false, true, true, "YYYYYY", "MMMMMM", "ssssss"},
        {"3", false, true, true, "YYYYYY", "MMOMMO", "ssssss"},
        {"1", true, true, true, "YYYYYY", "OOOOOO", "ssssss"},
        {"2", false, true, false, "YYYYYY", "MMMMMM", "ssssss"},
        {"-1", true, false, true, "NNNNNN", "", "ffffff"},
    };
    for (auto& row : cases) {
        SCOPED_TRACE(fmt::format("interval '{}', mediation {}, own {}", row.interval, row.mediationHas, row.ownHas));
        // The turns are counted from the start, so each row needs a new framework and a fresh
        // configuration.
        framework.reset();
        Config::ConfigTools::ResetConfigCache();
        Start(row.interval, row.ownPossibleFirst);
        settings->fill = row.mediationHas;
        own().has = row.ownHas;
        std::string ready, endings;
        auto& videos = vantakit().Videos();
        videos.VideoSuccessEvent.Subscribe([&] { endings += 's'; });
        videos.VideoCanceledEvent.Subscribe([&] { endings += 'c'; });
        // Appends the placement instead of a letter. The requests below use "f" as theirs, so the
        // string also proves that the event carries the right placement.
        videos.VideoFailEvent.Subscribe([&](const std::string& placement) { endings += placement; });
        for (int i = 0; i < 6; ++i) {
            ready += vantakit().IsRewardedReady("f", false) ? 'Y' : 'N';
            auto before = endings.size();
            vantakit().ShowRewarded("f");
            // An own ad raises all its events inside its Show, so the ending has to be put off
            // until a later frame. Otherwise a caller would hear of the end before its request has
            // returned.
            EXPECT_EQ(endings.size(), before) << "no ad may end within the request";
            Step(10, 0.5);
        }
        EXPECT_EQ(ready, row.ready);
        EXPECT_EQ(own().sources, row.sources);
        EXPECT_EQ(endings, row.endings);
    }
}

// However a video ends, the screen is unlocked and the sound returns, and each video gives at most one reward.
TEST_F(AdsTest, OnlyVideosWatchedToTheEndArePaid)
{
    Start();
    BeginFacade();
    auto& ads = Get<AdsFacade>();
    auto& audio = *Core::GetService<AudioOfTest>();
    auto& screens = Get<Neighbours>();
    std::vector<std::string> watched;
    ads.OnAdWatched().Subscribe([&](const std::string& placement) { watched.push_back(placement); });
    struct Case {
        bool hasVideo;
        VideoOutcome outcome;
        bool isPaid;
    } cases[] = {
        {true, VideoOutcome::Reward, true},
        {true, VideoOutcome::Cancel, false},
        {true, VideoOutcome::Fail, false},
        {false, VideoOutcome::Reward, false},
    };
    for (auto& row : cases) {
        SCOPED_TRACE(fmt::format("{} {}", row.hasVideo, Engine::NameOf(row.outcome)));
        // The ad of the previous row has to be over before the settings change.
        Step(10);
        settings->fill = row.hasVideo;
        settings->outcome = row.outcome;
        EXPECT_EQ(ads.IsRewardedVideoAvailable("rv_test"), row.hasVideo);
        auto playing = ads.TryPlayRewardedVideoAsync("rv_test", true);
        // Without a video the request is refused at once, and neither the lock nor the mute is
        // taken. With one, both are held until the video ends.
        EXPECT_EQ(playing.IsCompleted(), !row.hasVideo);
        EXPECT_EQ(screens.locks.count("ads"), row.hasVideo);
        EXPECT_EQ(audio.mutes, row.hasVideo);
        EXPECT_EQ(vantakit().IsRewardedShowed(), row.hasVideo);
        // This refusal must leave the lock and the mute of the running video alone. It also shows
        // no tooltip, as its second argument is false; the list of tooltips below would reveal
        // one.
        EXPECT_FALSE(Wait(ads.TryPlayRewardedVideoAsync("rv_other", false))) << "one at a time";
        EXPECT_EQ(Wait(playing), row.isPaid);
        EXPECT_FALSE(vantakit().IsRewardedShowed());
        EXPECT_THAT(screens.locks, IsEmpty());
        EXPECT_EQ(audio.mutes, 0);
        // The flags serve as numbers of copies: one tooltip if nothing is paid, one watched
        // placement if it is.
        EXPECT_EQ(std::exchange(screens.tooltips, {}), std::vector<std::string>(!row.isPaid, "Showing video failed."));
        EXPECT_EQ(std::exchange(watched, {}), std::vector<std::string>(row.isPaid, "rv_test"));
    }
    Step(10);
    settings->fill = true;
    settings->outcome = VideoOutcome::Reward;
    // The reward is due even if a listener throws: the request still answers true, and the
    // exception becomes a single complaint.
    ads.OnAdWatched().Subscribe([](const std::string&) { throw std::runtime_error("a listener fails"); });
    EXPECT_TRUE(Wait(ads.TryPlayRewardedVideoAsync("rv_test", true)));
    EXPECT_EQ(std::exchange(complaints, {}).size(), 1u);

    own().has = true;
    // With the mediation empty, the own ad is chosen and throws from its Show. The exception
    // reaches whoever awaits the request, and the screen and the sound must be released on the
    // way.
    own().ending = 'x';
    settings->fill = false;
    EXPECT_TRUE(vantakit().IsRewardedReady("rv_test", true));
    EXPECT_THROW(Wait(ads.TryPlayRewardedVideoAsync("rv_test", true)), std::runtime_error);
    EXPECT_THAT(screens.locks, IsEmpty());
    EXPECT_EQ(audio.mutes, 0);
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(AdsTest, FullScreenAdsTakeTurns)
{
    // Own ads take each third turn here, as with the rewarded videos.
    Start("3");
    own().has = true;
    std::string endings;
    auto& events = vantakit().Interstitials();
    events.InterstitialCloseEvent.Subscribe([&] { endings += 'c'; });
    events.InterstitialFailEvent.Subscribe([&] { endings += 'f'; });
    for (int i = 0; i < 6; ++i) {
        EXPECT_TRUE(vantakit().IsInterstitialReady("menu"));
        vantakit().ShowInterstitial("menu");
        Step(10);
    }
    EXPECT_EQ(own().sources, "MMOMMO");
    // Now neither source can deliver: the own ads fail and the mediation has none. Each request
    // must still end, with exactly one failure.
    own().ending = 'f';
    settings->fill = false;
    Step(10);
    for (int i = 0; i < 2; ++i) vantakit().ShowInterstitial("menu"), Step(10);
    EXPECT_EQ(endings, "ccccccff");
    // The first of these two ads stays open and so has no ending; only the second request adds a
    // failure.
    own().ending = 'o';
    for (int i = 0; i < 2; ++i) vantakit().ShowInterstitial("menu"), Step(10);
    EXPECT_EQ(endings, "ccccccfff") << "the one on the screen cannot be shown again";
}

TEST_F(AdsTest, BannersTakeTurnsAndMakeRoom)
{
    Start("2");
    own().has = true;
    own().ending = 'o';
    VideoEvents videos;
    InterstitialEvents interstitials;
    // The mechanism is built by hand around a mediation of the test, which counts the loads and
    // lets the test raise their results. The objects it refers to are declared first, so they
    // outlive it.
    MediationOfTest sdk;
    IronSourceBanner mediation(sdk);
    BannerMechanism banner(vantakit().Parameters(), videos, interstitials);
    int shown = 0;
    banner.BannerShown.Subscribe([&] { ++shown; });
    banner.ShowBanner();
    EXPECT_FALSE(banner.IsOnScreen()) << "the ads have not started";
    banner.SetMediation(mediation);
    banner.ShowBanner();
    // Unlike full-screen ads, banners begin with an own one in this setting.
    EXPECT_EQ(own().sources, "O");
    EXPECT_EQ(shown, 1);
    // Within these 21 seconds the own banner's time ends, and the turn passes to the mediation.
    Step(21, 1);
    EXPECT_EQ(sdk.bannerLoads, 1);
    sdk.BannerLoadFailed.Raise();
    Step(60);
    EXPECT_EQ(sdk.bannerLoads, 1) << "without a pause, it would ask in every frame";
    // The pause after a failed load is longer than the 60 frames above, but over after these two
    // seconds.
    Step(2, 1);
    EXPECT_EQ(sdk.bannerLoads, 2);
    sdk.BannerLoaded.Raise();
    EXPECT_TRUE(sdk.isBannerSeen);
    EXPECT_EQ(shown, 2);

    banner.FullscreenAdShowed();
    EXPECT_FALSE(sdk.isBannerSeen);
    // The end of the video brings a banner back, and it is the next one in turn, an own one,
    // rather than the one that made room.
    videos.VideoSuccessEvent.Raise();
    EXPECT_EQ(own().sources, "OO");
    banner.HideBanner(true);
    // The same sequence as before, but after HideBanner: the end of a full-screen ad restores only
    // a banner that was still wanted.
    banner.FullscreenAdShowed();
    interstitials.InterstitialCloseEvent.Raise();
    EXPECT_FALSE(banner.IsOnScreen()) << "a hidden banner must not return";
}

}  // namespace
