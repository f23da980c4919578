#include "data/records/inventory/inventory_user_data.h"
#include "screens/common/popups/backend_error_window.h"
#include "screens/match/summary/extra_time_proposition_popup_window.h"
#include "screens/match/summary/match_summary_window.h"
#include "tests/support/match_screens_test.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;
using namespace Tarnwick::BackendModel::Inventory::InventoryConstants;
using testing::ElementsAre;

namespace {

struct MatchSummaryTest : MatchScreensTest {
    MatchSummaryTest()
    {
        OfMatch<CurrentMatch>().tournamentIndex = 1;
        world.scenes.ProjectContainer().Resolve<App::StandIns::IngameTournamentFacade>().isCurrentRoundFinal = true;
    }

    void Prepare(bool hadFreeExtraTime, int gems)
    {
        Change([&](UserData& player) {
            player.MatchUserData->ConsumedFreeExtraTime = hadFreeExtraTime;
            auto& items = player.InventoryUserData->ItemsData;
            // The inventory must already hold an entry for the gems, because the result of the
            // search is used directly.
            std::ranges::find(items, HardCurrencyId, &Tarnwick::BackendModel::Inventory::InventoryItemData::Id)->Amount = gems;
        });
    }
    int Gems() { return Get<Inventory::InventoryFacade>().TryGetInventoryItem(HardCurrencyId)->Amount(); }
    void Lose() { End(TeamId::TeamA); }
    void Win() { End(TeamId::TeamB); }
    // With 1 health for the loser and no time left, the match is decided by health. Waiting for
    // the start picture first lets this be called again after a match has been restarted.
    void End(TeamId loser)
    {
        StepUntil("Start");
        KickOff();
        Rules().ForceTeamHealth(1, loser);
        Rules().ForceDurationLeft(0);
    }
    void SetConnection(bool isUp) { game.Resolve<Tarnwick::Backend::BackendModel>().HasConnection.SetValue(isUp); }
    // Visible alone is not enough: the window must also be enabled before a tap is sent. Gives up
    // after 1200 frames, which is 20 seconds.
    template <class Window> void WaitFor()
    {
        for (int frames = 0; !(ui.IsWindowVisible<Window>() && ui.FindWindow<Window>()->IsEnabled()); ++frames, Step())
            ASSERT_LT(frames, 1200) << Engine::FullName<Window>();
    }
    template <class Window> Engine::Object& Find(const char* path) { return *ui.FindWindow<Window>()->GetObject().FindChild(path); }
    template <class Window> void TapOn(const char* button) { Tap(*Find<Window>(button).GetTransform().Rect()); }
};

// Paths below the object of a window, to be passed to Find and TapOn along with the window they
// belong to.
constexpr auto pay = "Panel/Buttons/Pay", video = "Panel/Buttons/Video", refuse = "Panel/Refuse";
constexpr auto goOn = "Rewards/Rise/Strip/Buttons/Right/ContinueButton";

// One way to answer the offer, with the player's state before it and the gems and extra time
// expected afterwards.
struct Offer {
    const char* name;
    bool hadFreeExtraTime;
    int gems;
    const char* button;
    bool isVideoWatched;
    bool isGranted;
    int gemsLeft;
};

TEST_F(MatchSummaryTest, OffersExtraTimeForAPriceOrAVideo)
{
    std::vector<bool> heard;
    ui.FindWindow<MatchSummaryWindow>()->OnExtraTimeProposed().Subscribe([&](const bool& isGranted) { heard.push_back(isGranted); });
    // Extra time costs 20 gems: 25 leave 5, while 5 are too few and stay untouched. The first one
    // is free, and a video costs no gems, whether it is watched to the end or not.
    for (auto& offer : std::vector<Offer>{{"free", false, 5, pay, false, true, 5},
                                          {"affordable", true, 25, pay, false, true, 5},
                                          {"too dear", true, 5, pay, false, false, 5},
                                          {"video", true, 25, video, true, true, 25},
                                          {"video that is not watched", true, 25, video, false, false, 25},
                                          {"refused", true, 25, refuse, false, false, 25}}) {
        SCOPED_TRACE(offer.name);
        heard.clear();
        Prepare(offer.hadFreeExtraTime, offer.gems);
        neighbours.isVideoWatched = offer.isVideoWatched;
        Lose();
        WaitFor<ExtraTimePropositionPopupWindow>();
        // The video is offered only once the free extra time has been used.
        EXPECT_EQ(Find<ExtraTimePropositionPopupWindow>(video).IsActive(), offer.hadFreeExtraTime);
        EXPECT_FALSE(Rules().IsGameFinished().Value());
        TapOn<ExtraTimePropositionPopupWindow>(offer.button);
        for (int frames = 0; heard.empty() && frames < 900; ++frames) Step();  // if it cannot be paid, the clock runs out
        // Half a second more, so that an answer given twice would be heard: the list must hold
        // exactly one.
        Step(30);
        EXPECT_THAT(heard, ElementsAre(offer.isGranted));
        EXPECT_EQ(Gems(), offer.gemsLeft);
        EXPECT_EQ(Rules().IsExtraTimeStarted().Value(), offer.isGranted);
        EXPECT_EQ(Rules().IsGameFinished().Value(), !offer.isGranted);
        EXPECT_EQ(ui.IsWindowVisible<MatchSummaryWindow>(), !offer.isGranted);
        // Starts the next match, so the following row finds the start picture that Lose waits for.
        OfMatch<CurrentMatch>().OnEnterToIngame.Fire();
    }
}

TEST_F(MatchSummaryTest, WaitsForAVideoThatIsNotLoadedYet)
{
    Prepare(true, 5);
    neighbours.hasVideo = false;
    Lose();
    WaitFor<ExtraTimePropositionPopupWindow>();
    TapOn<ExtraTimePropositionPopupWindow>(video);
    Step(60);
    ASSERT_TRUE(ui.IsWindowVisible<ExtraTimePropositionPopupWindow>()) << "nobody has refused";
    // The same window must take a second tap once the video is there, after a frame in which it
    // can notice the change.
    neighbours.hasVideo = true;
    Step();
    TapOn<ExtraTimePropositionPopupWindow>(video);
    Step(60);
    EXPECT_TRUE(Rules().IsExtraTimeStarted().Value());
}

TEST_F(MatchSummaryTest, ShowsTheRewardsOnceTheConnectionIsBack)
{
    // A reference, so the count read at the end includes what was won in between.
    auto& won = Get<Tournament::TournamentFacade>().CurrentTournamentProvidedRewards();
    Win();
    // The connection goes down after the result is forced, so the failure meets the summary's own
    // requests. It has to be up again before the button is tapped.
    SetConnection(false);
    WaitFor<BackendErrorWindow>();
    SetConnection(true);
    TapOn<BackendErrorWindow>("Panel/Content/Buttons/TryAgainButton");
    for (int frames = 0; !Find<MatchSummaryWindow>(goOn).IsActive(); ++frames, Step()) ASSERT_LT(frames, 600);
    EXPECT_GT(won.Count(), 0);
    EXPECT_TRUE(Find<MatchSummaryWindow>("Won").IsActive());
    EXPECT_FALSE(Find<MatchSummaryWindow>("Lost").IsActive() || Find<MatchSummaryWindow>("DrawnWord").IsActive());
    auto& coins = *Get<Inventory::InventoryFacade>().TryGetInventoryItem(SoftCurrencyId);
    // The amount owned has already grown, while the visible one is held back for the counters to
    // catch up later.
    EXPECT_LT(coins.Quantity().VisualQty().Value(), coins.Amount()) << "the counters rise in the menu";
}

// Unloads the scene at stages from the last picture to the rewards, then loads it again for the
// next. No window and no modal lock may survive.
TEST_F(MatchSummaryTest, CanBeLeftAtAnyTime)
{
    struct Moment {
        const char* name;
        void (*bring)(MatchSummaryTest&);
    };
    // The generic lambdas turn into plain function pointers, and because the type of test is
    // deduced, calls with explicit template arguments need the word template. The order matters
    // too: the entry that cuts the connection is followed by one that restores it first.
    for (auto& moment : std::vector<Moment>{
             {"the last picture", [](auto& test) { test.Lose(), test.Step(40); }},
             {"its own", [](auto& test) { test.Lose(), test.Step(150); }},
             {"the offer", [](auto& test) { test.Lose(), test.template WaitFor<ExtraTimePropositionPopupWindow>(); }},
             {"the payment",
              [](auto& test) {
                  test.Lose();
                  test.template WaitFor<ExtraTimePropositionPopupWindow>();
                  test.template TapOn<ExtraTimePropositionPopupWindow>(pay);
              }},
             {"the rules", [](auto& test) { test.Win(), test.SetConnection(false), test.template WaitFor<BackendErrorWindow>(); }},
             {"the rewards", [](auto& test) { test.SetConnection(true), test.Win(), test.Step(330); }}}) {
        SCOPED_TRACE(moment.name);
        moment.bring(*this);
        Wait(world.scenes.Unload("Match"));
        Settle();
        EXPECT_FALSE(ui.HasWindow<MatchSummaryWindow>() || ui.HasWindow<ExtraTimePropositionPopupWindow>());
        EXPECT_FALSE(ui.IsWindowVisible<BackendErrorWindow>());
        EXPECT_FALSE(windows.IsLockedByModal());
        Wait(world.scenes.Load("Match"));
    }
}

}  // namespace
