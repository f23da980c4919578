/*
 * Opens the boost window during a running match and checks what a tap does at each stage: nothing
 * while cards spin, a final choice once they rest, an explanation when it lands on a card's About
 * button. The fixture kicks off in its constructor, so a test begins in play and needs just Offer.
 * Cards are looked up in the window on each call, so Offer has to come first.
 */
#include "screens/match/boosts/match_boosts_owned_display_controller.h"
#include "screens/match/boosts/match_boosts_window.h"
#include "screens/match/hud/match_hud_window.h"
#include "tests/support/match_screens_test.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;

namespace {

struct MatchBoostsTest : MatchScreensTest {
    MatchBoostsTest()
    {
        OfMatch<CurrentMatch>().tournamentIndex = 1;
        KickOff();
    }
    Ingame::IngameBoostsFacade& Boosts() { return OfMatch<Ingame::IngameBoostsFacade>(); }
    void Offer() { ui.ShowWindow<MatchBoostsWindow>({false}); }
    std::vector<MatchBoostController*> Cards()
    {
        std::vector<MatchBoostController*> cards;
        for (auto* card : ui.FindWindow<MatchBoostsWindow>()->GetObject().FindAllBelow<MatchBoostController>()) cards.push_back(card);
        return cards;
    }
    void TapCard(int place) { Tap(*Cards().at(place)->GetObject().FindChild("Body")->GetTransform().Rect()); }
    // Counts 60 frames as a second, so Seconds(3) runs 180 frames.
    void Seconds(double seconds) { Step(static_cast<int>(seconds * 60)); }
};

TEST_F(MatchBoostsTest, TheTeamGetsTheCardChosenAfterTheSpin)
{
    std::vector<Boosts::BoostType> offered;
    Offer();
    Seconds(1);
    ASSERT_EQ(Cards().size(), 3u);
    TapCard(0);
    EXPECT_TRUE(ui.LockUiSilentKeys().empty()) << "the others still spin";
    Seconds(3);
    BoostSelectData heard;
    // Declared after heard, so the subscription list is destroyed before the variable its callback
    // writes to.
    Engine::Subscriptions listening;
    ui.FindWindow<MatchBoostsWindow>()->OnBoostSelected().Subscribe({listening, [&](const BoostSelectData& data) { heard = data; }});
    TapCard(1);
    // This second tap must not replace the first: the choice has to stay the card at place 1, and
    // the team must end with a single boost.
    TapCard(2);
    Settle();
    Seconds(4);
    ASSERT_EQ(Boosts().BoostsOf(TeamId::TeamA).size(), 1u);
    EXPECT_EQ(Boosts().BoostsOf(TeamId::TeamA).front()->BoostType, heard.SelectedBoost);
    EXPECT_EQ(heard.PossibleBoosts.at(1), heard.SelectedBoost);
    EXPECT_FALSE(ui.IsWindowVisible<MatchBoostsWindow>());
    EXPECT_TRUE(ui.LockUiSilentKeys().empty());

    auto* tile = ui.FindWindow<MatchHudWindow>()->GetObject().FindBelow<TournamentBoostView>();
    ASSERT_TRUE(tile) << "the team's boosts are seen during the match";
}

TEST_F(MatchBoostsTest, ExplainsACardUntilASecondTap)
{
    Offer();
    Seconds(4);
    auto& card = Cards().front()->GetObject();
    auto& question = *card.FindChild("Body/About")->GetTransform().Rect();
    // The third tap opens the text again, so that the tap on the last card has something to close.
    for (bool isExplained : {true, false, true}) {
        Tap(question);
        EXPECT_EQ(card.FindChild("Body/Description")->IsActive(), isExplained);
    }
    Tap(*Cards().back()->GetObject().FindChild("Body/About")->GetTransform().Rect());
    EXPECT_FALSE(card.FindChild("Body/Description")->IsActive()) << "one at a time";
    EXPECT_TRUE(ui.LockUiSilentKeys().empty()) << "nothing is chosen";
}

TEST_F(MatchBoostsTest, ClosesWhenNoBoostIsLeft)
{
    // Takes the first boost still possible until none is left, which relies on AddBoost shrinking
    // that list.
    while (true) {
        auto possible = Boosts().GetBoostsPossibleToSelect(TeamId::TeamA, true);
        if (possible.empty()) break;
        Boosts().AddBoost(TeamId::TeamA, possible.front()->BoostType);
    }
    Offer();
    Settle();
    EXPECT_TRUE(ui.FindWindow<MatchBoostsWindow>()->IsHidden());
}

}  // namespace
