/*
 * Checks which sprite the dots on the navigation bar's tabs show, or that they are hidden, as the
 * player's data change. Tests alter cards, items, quests or played cups and then read a dot
 * through DotOf, which lets frames pass before it looks. Where a tab has to be unlocked first,
 * ComeBack shows the bar anew before the next look. The last test drives one IndicatorView
 * directly, without any player data.
 */
#include "screens/common/views/indicator_view.h"
#include "screens/menu/navigation_bar_window.h"
#include "tests/screens/menu/menu_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;

namespace {

struct IndicatorsTest : MenuTest {
    // The bar is already open once the menu has loaded, so it is shown again after the Quests
    // screen has been added.
    IndicatorsTest()
    {
        Add<TabScreen<MainScreenType::Quests>>();
        ComeBack();
    }
    void ComeBack()  // to the menu
    {
        ui.HideWindow<NavigationBarWindow>();
        Settle();
        ui.ShowWindow<NavigationBarWindow>();
        Settle();
    }
    // The sprite of a tab's dot; empty while it is hidden.
    std::string DotOf(const std::string& tab)
    {
        Step(30);
        auto& dot = Part<NavigationBarWindow>(("Bar/Buttons/" + tab + "/Indicator").c_str()).GetObject();
        // A dot that is switched on may still be scaled down to nothing, so both count: active at
        // scale 0 gives "".
        bool isSeen = dot.IsActive() && dot.GetTransform().LocalScale().x > 0.5f;
        return isSeen ? dot.Find<Engine::Image>()->GetSprite().Name() : "";
    }
};

TEST_F(IndicatorsTest, TellOfCardsThatCanPlayOrBeTrained)
{
    EXPECT_EQ(DotOf("Team"), "Dot");

    auto& team = Get<Team::TeamFacade>();
    auto& cards = Get<Characters::CharactersFacade>();
    auto card = cards.TryGetCharacterItem(0);
    team.AssignItemToSlot(card);
    team.AssignItemToSlot(cards.TryGetCharacterItem(1));
    EXPECT_EQ(DotOf("Team"), "");

    // Have replaces the amount, so this is just the price of one level, and the dot has to go once
    // that level is bought.
    Have("SoftCurrency", card->LevelUpScCost());
    Have(card->GetTrainingBookId(), card->LevelUpTrainingBookCost());
    EXPECT_EQ(DotOf("Team"), "DotUp");
    EXPECT_TRUE(Wait(cards.TryUpgradeAsync(card, 1)));
    EXPECT_EQ(DotOf("Team"), "");
}

TEST_F(IndicatorsTest, TellOfACardThatCanBeTrainedSinceItsMerge)
{
    Change([](UserData& player) {
        player.CharacterItemsUserData->Data.clear();
        // Three cards alike but for their index, since the merge below keeps number 10 and takes
        // the other two for it.
        for (int index = 10; index < 13; ++index) player.CharacterItemsUserData->Data.push_back({index, "ch_04", RarityType::Common, 4});
    });
    // Money and books are plentiful from the start, so it is the merge and not the price that
    // brings the dot.
    Have("SoftCurrency", 100'000);
    Have("TrainingBookDef", 1'000);
    auto& cards = Get<Characters::CharactersFacade>();
    auto card = [&](int index) { return cards.TryGetCharacterItem(index); };
    Get<Team::TeamFacade>().AssignItemToSlot(card(10));
    EXPECT_EQ(DotOf("Team"), "");
    EXPECT_TRUE(Wait(cards.TryMergeCharacters(card(10), {card(11), card(12)})));
    EXPECT_EQ(DotOf("Team"), "DotUp");
}

TEST_F(IndicatorsTest, TellOfAffordableTalents)
{
    Have("SkillTokens", 9);
    EXPECT_EQ(DotOf("Talents"), "") << "it is too early";
    Change([](UserData& player) { player.TournamentUserData->PlayedTournamentsCount = 2; });
    ComeBack();
    EXPECT_EQ(DotOf("Talents"), "Dot");

    auto& talents = Get<Talents::TalentsFacade>();
    // Ends when nothing is locked or a purchase is refused; without the break, a refused perk
    // would come up again and again.
    while (auto* perk = talents.TryGetFirstLockedPerk())
        if (!Wait(talents.TryPurchasePerkAsync(*perk))) break;
    while (auto* skill = talents.TryGetFirstLockedSkill())
        if (!Wait(talents.TryPurchaseSkillAsync(*skill))) break;
    EXPECT_EQ(DotOf("Talents"), "");
}

TEST_F(IndicatorsTest, TellOfRewardsInShopAndQuests)
{
    Change([](UserData& player) {
        for (auto& quest : player.DailyQuestsUserData->Quests) quest.QuestProgress = 1000;
    });
    EXPECT_EQ(DotOf("Shop"), "");
    EXPECT_EQ(DotOf("Quests"), "");
    neighbours.areTutorialsDisabled = true;  // which unlocks both
    ComeBack();
    EXPECT_EQ(DotOf("Shop"), "Dot") << "a video pays";
    EXPECT_EQ(DotOf("Quests"), "Dot");
    Change([](UserData& player) {
        // The bar is not reopened here, as the dot must follow the quests while it is visible.
        for (auto& quest : player.DailyQuestsUserData->Quests) quest.QuestProgress = 0;
    });
    EXPECT_EQ(DotOf("Quests"), "");
}

// A dot is reset with its screen, and shows again when there is a new reason.
TEST_F(IndicatorsTest, AreResetWithTheirScreen)
{
    auto& dot = Part<NavigationBarWindow>("Bar/Buttons/MainMenu/Indicator").GetObject();
    auto& view = *dot.Find<IndicatorView>();
    auto size = [&] {
        Step(30);
        return dot.GetTransform().LocalScale().x;
    };
    EXPECT_EQ(size(), 0);
    view.SetAnimated(true);
    EXPECT_GT(size(), 0.9f);
    view.SetInstant(false);
    EXPECT_EQ(size(), 0);
    // Switching the object off and on drops a dot that was shown before.
    view.SetInstant(true);
    dot.SetActive(false);
    dot.SetActive(true);
    EXPECT_EQ(size(), 0);
    // A dot asked for while its object is off must appear once the object is on.
    dot.SetActive(false);
    view.SetAnimated(true);
    dot.SetActive(true);
    EXPECT_GT(size(), 0.9f);
}

}  // namespace
