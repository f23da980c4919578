/*
 * Drives the bracket window with simulated frames and touches, and checks its layout arithmetic
 * separately without a window. The fixture prepares a player and a tournament first. A test then
 * advances the rounds it needs, opens the window, lets seconds pass and reads labels or positions.
 * Order matters: the window must be open before its parts are looked up, and it reacts to a tap
 * only after some time.
 */
#include "screens/tournament/bracket/tournament_tree_window.h"
#include "tests/support/player_modules.h"
#include "tests/support/screen_test.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;

namespace {

struct TournamentTreeTest : ScreenTest {
    TournamentTreeTest()
    {
        Player().TournamentUserData->CurrentTournamentId = "tournament_4";
        InstallPlayer(*this);
        Cups().SetupNewTournamentToStart();
    }
    Tournament::TournamentFacade& Cups() { return Get<Tournament::TournamentFacade>(); }
    TournamentTreeWindow& Open()
    {
        auto& window = *ui.ShowWindowWithoutTransition<TournamentTreeWindow>();
        Step();
        return window;
    }
    // Has no check of its own: the window must have been opened and the path must exist, because
    // both results are dereferenced.
    Engine::Object& Part(const char* path) { return *ui.FindWindow<TournamentTreeWindow>()->GetObject().FindChild(path); }
    std::string TextOf(const char* path) { return Part(path).Find<UI::Label>()->Shown(); }
    // Counts 60 frames to a second and drops fractions, so 0.5 becomes 30 steps.
    void Seconds(double seconds) { Step(static_cast<int>(seconds * 60)); }
    void TapAnywhere()
    {
        Tap(*Part("CloseButton").GetTransform().Rect());
        Settle();
    }
};

TEST_F(TournamentTreeTest, FindsTheOpponentsAndWaitsForATap)
{
    Open();
    EXPECT_EQ(TextOf("Header/RoundsText/Label"), "Round: 1/4");
    EXPECT_EQ(TextOf("Header/PlayersText/Label"), "Players: 16/16");
    // Only one frame has passed since the window was shown, so this tap must be ignored; the same
    // tap closes it three seconds later.
    TapAnywhere();
    EXPECT_TRUE(ui.IsWindowVisible<TournamentTreeWindow>()) << "the player has seen nothing yet";
    Seconds(3);
    EXPECT_TRUE(Part("TapToContinue").IsActive());
    TapAnywhere();
    EXPECT_FALSE(ui.IsWindowVisible<TournamentTreeWindow>());
}

TEST_F(TournamentTreeTest, ADragDoesNotBeginTheMatch)
{
    Open();
    Seconds(6);
    auto place = Part("Elements/Tree").GetTransform().Position();
    Engine::Vector2 start(Part("CloseButton").GetTransform().Position());
    // One finger stays down over three frames. The comma keeps Step inside the loop, so each
    // position is seen in a frame of its own.
    for (float way : {0.0f, 100.0f, 200.0f}) world.input.Report(0, start - Engine::Vector2(way), true), Step();
    EXPECT_EQ(Part("Elements/Tree").GetTransform().Position(), place);
    // Released where the drag ended. Half a second follows, so that a window closing late would be
    // noticed too.
    world.input.Report(0, start - Engine::Vector2(200), false);
    Seconds(0.5);
    EXPECT_TRUE(ui.IsWindowVisible<TournamentTreeWindow>());
    TapAnywhere();
    EXPECT_FALSE(ui.IsWindowVisible<TournamentTreeWindow>()) << "the tree no longer scrolls, so the tap is not needed to stop it";
}

TEST_F(TournamentTreeTest, ShowsHowThePlayerCameIntoEachRound)
{
    // The setup leaves the tournament in round 1, so one advance per pass gives 2, 3 and 4. The
    // tap at the end closes the window for the next pass.
    for (int round = 2; round <= 4; ++round) {
        Cups().ProceedWithTournament();
        auto& window = Open();
        Seconds(4);
        EXPECT_EQ(TextOf("Header/RoundsText/Label"), fmt::format("Round: {}/4", round));
        EXPECT_EQ(Part("Elements/Tree").GetTransform().Rect()->AnchoredPosition().x, -630);
        int seen = 0;
        for (auto* text : window.GetObject().FindAllBelow<UI::Label>())
            seen += text->GetText() == Get<Player::PlayerFacade>().PlayerData().Nick();
        EXPECT_EQ(seen, 2) << "in the last round and in this one";
        TapAnywhere();
    }
}

TEST_F(TournamentTreeTest, ShowsTheWholeTitleOfTheFinal)
{
    // Two advances lead to round 3 of 4, where the final is still ahead.
    for (int round = 2; round <= 3; ++round) Cups().ProceedWithTournament();
    auto& window = Open();
    Seconds(4);
    auto labels = window.GetObject().FindAllBelow<UI::Label>();
    auto title = std::ranges::find(labels, "Final", &UI::Label::GetText);
    ASSERT_NE(title, labels.end());
    // Corner 0 gives the left edge and corner 2 the right one; the title must lie strictly between
    // those of the visible area.
    auto seen = Part("Elements").GetTransform().Rect()->WorldCorners();
    auto final = (*title)->GetTransform().Rect()->WorldCorners();
    EXPECT_GT(final[0].x, seen[0].x);
    EXPECT_LT(final[2].x, seen[2].x);
}

TEST(BracketLayout, KeepsThePlayerInSight)
{
    const struct {
        int matches, player;
        // The offsets fit matches 300 apart around the middle: number 7 of 16 lies at (7 - 7.5) *
        // 300 = -150. The outermost would need 2250 but stop at 1650, and two matches need no
        // scrolling.
        float offset;
    } cases[] = {{2, 1, 0}, {16, 0, -1650}, {16, 7, -150}, {16, 15, 1650}};
    for (auto& [matches, player, offset] : cases) {
        TournamentTreeColumns columns;
        // Halves down to the final: 16, 8, 4, 2, 1. Even the smallest case has two columns, which
        // the check of columns[1] needs.
        for (int count = matches; count > 0; count /= 2) columns.emplace_back(count);
        TournamentTreeLayout layout;
        EXPECT_EQ(layout.DefineTree(columns, player, {520, 260}, 1600), offset) << matches << ", " << player;
        EXPECT_TRUE(columns.front()[static_cast<std::size_t>(player)].IsVisible);
        EXPECT_EQ(columns.back().front().AnchoredPosition.y, 0);
        EXPECT_EQ(columns[1].front().ConnectorSize.y, 300);
    }
}

}  // namespace
