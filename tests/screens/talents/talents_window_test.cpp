/*
 * Checks the window of perks and skills through taps: buying in order, the notices for what is too
 * dear or too early, the details, the progress bars, and the return from other screens. Come
 * writes the player's level, talents and balances and then opens the window anew, so most tests
 * begin with it. Slots are addressed by a path and a place, scrolled into view before they are
 * tapped, and judged by which of their parts are active. The last test checks the heights of
 * levels without a window.
 */
#include "screens/menu/navigation_bar_window.h"
#include "screens/outfits/character_customization_window.h"
#include "screens/talents/skill_details_window.h"
#include "screens/talents/talents_details_window.h"
#include "screens/talents/talents_window.h"
#include "tests/screens/menu/menu_test.h"
#include "toolkit/canvas/scrolling.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;

namespace {

constexpr auto perkSlots = "WindowScroll/Viewport/Content/Way/Perks/Slots", skillSlots = "WindowScroll/Viewport/Content/Way/Skills/Slots";
constexpr auto details = "WindowScroll/Viewport/Content/Way/Perks/Details";
constexpr auto buyPerk = "WindowScroll/Viewport/Content/Way/Perks/Details/Panel/BuyButton";
constexpr auto learn = "Panel/Content/Buttons/BuyButtonPrice", practice = "Panel/Content/Buttons/PracticeButton";

struct TalentsWindowTest : MenuTest {
    // Opens the window for a player of this level (from 0) who has learned so many perks and skills.
    void Come(int level, int perks, int skills, int coins, int tokens)
    {
        // The data store the index of the last talent learned, not a number of talents, so 0
        // learned becomes -1 and 3 learned becomes 2.
        Change([&](UserData& player) {
            player.TournamentUserData->PlayedTournamentsCount = 2;
            player.PlayerUserData->Level = level;
            *player.TalentsUserData = {static_cast<std::int16_t>(perks - 1), static_cast<std::int16_t>(skills - 1)};
        });
        Have("SoftCurrency", coins);
        Have("SkillTokens", tokens);
        ComeBack();
    }
    // Leaves for the main menu first, because a window that is already open would not be opened
    // anew with the changed data.
    void ComeBack()
    {
        Go("MainMenu");
        Go("Talents");
    }
    void Go(const std::string& tab)
    {
        Tap(Part<NavigationBarWindow>(("Bar/Buttons/" + tab).c_str()));
        Settle();
    }
    TalentSlotController& Slot(const char* slots, int place)
    {
        return *Part<TalentsWindow>(slots).GetObject().Children().at(static_cast<std::size_t>(place))->Find<TalentSlotController>();
    }
    // The list is much longer than the screen, so the slot is brought to the middle first. The
    // step lets the new position take effect before the tap is aimed.
    void TapTalent(const char* slots, int place)
    {
        SetScrollToMiddle(*Part<TalentsWindow>("WindowScroll").GetObject().Find<Engine::ScrollView>(),
                          *Slot(slots, place).GetTransform().Rect());
        Step();
        Tap(Slot(slots, place));
        Settle();
    }
    // Tells only whether the object is active, not whether it is scrolled into view.
    template <class Window> bool IsSeen(const char* path) { return Part<Window>(path).GetObject().IsActive(); }
    // "learned", "next", "open" or "shut", judging by its look.
    std::string LookOf(const char* slots, int place)
    {
        auto isSeen = [&](const char* part) { return Slot(slots, place).GetObject().FindChild(part)->IsActive(); };
        // "torn" means that parts of both states are shown together. No test expects it, so it
        // fails whichever comparison meets it.
        if (isSeen("UnlockedElement")) return isSeen("LockedElement") || isSeen("LockElement") ? "torn" : "learned";
        if (isSeen("LockElement")) return "shut";
        // The indicator tells "next" from "open". It needs both the right order and enough money:
        // a perk whose turn has come but which costs 10 is "open" for a player with 7 coins.
        return Slot(slots, place).GetObject().FindChild("ToUnlockIndicator")->Find<IndicatorView>()->IsShowing() ? "next" : "open";
    }
    std::vector<std::string> LooksOf(const char* slots, int count)
    {
        std::vector<std::string> looks;
        for (int place = 0; place < count; ++place) looks.push_back(LookOf(slots, place));
        return looks;
    }
};

TEST_F(TalentsWindowTest, SellsOnePerkAfterTheOther)
{
    // The first two perks cost 5 together, which leaves 7 of the 12 coins, too few for the third
    // at 10. The fourth needs a higher level.
    Come(0, 0, 0, 12, 0);
    EXPECT_THAT(LooksOf(perkSlots, 4), testing::ElementsAre("next", "open", "open", "shut"));
    EXPECT_EQ(Part<TalentsWindow>(perkSlots).GetObject().Children().size(), 54u);

    int damage = Get<Hero::HeroFacade>().GetHeroDamage(), explained = 0;
    ui.FindWindow<TalentsWindow>()->OnPerkDetailsShown().Subscribe([&] { ++explained; });
    for (int perk : {0, 1}) {
        TapTalent(perkSlots, perk);
        EXPECT_TRUE(IsSeen<TalentsWindow>(details));
        Tap(Part<TalentsWindow>(buyPerk));
        // Long enough for the details to close and the celebration to appear, but not for it to
        // end. After another 150 frames it must be gone.
        Step(30);
        EXPECT_FALSE(IsSeen<TalentsWindow>(details));
        EXPECT_EQ(Player().TalentsUserData->LastUnlockedPerkIndex, perk);
        EXPECT_TRUE(IsSeen<TalentsWindow>("Bought/Container"));
        Step(150);
        EXPECT_FALSE(IsSeen<TalentsWindow>("Bought/Container"));
    }
    // The whole gain of both purchases equals the +5 announced for the second, so the first perk
    // raised something other than damage.
    EXPECT_EQ(Get<Hero::HeroFacade>().GetHeroDamage(), damage + 5);
    EXPECT_EQ(TextOf<TalentsWindow>("Bought/Container/Panel/BeforeUpgradeValueText"), "45");
    EXPECT_EQ(TextOf<TalentsWindow>("Bought/Container/Panel/ChangeText"), "+5");
    EXPECT_EQ(TextOf<TalentsWindow>("Bought/Container/Panel/AfterUpgradeValueText"), "50");
    EXPECT_THAT(LooksOf(perkSlots, 4), testing::ElementsAre("learned", "learned", "open", "shut")) << "7 coins are left, and it costs 10";

    TapTalent(perkSlots, 2);
    Tap(Part<TalentsWindow>(buyPerk));
    Settle();
    EXPECT_EQ(Notice(), "Not enough coins!");
    TapTalent(perkSlots, 3);
    EXPECT_EQ(Notice(), "Reach required level");
    EXPECT_FALSE(IsSeen<TalentsWindow>(details));
    // Perks 0, 1 and 2 opened their details. Perk 3 is shut and gave only a notice.
    EXPECT_EQ(explained, 3);
    EXPECT_EQ(Player().TalentsUserData->LastUnlockedPerkIndex, 1);
}

TEST_F(TalentsWindowTest, TellsAboutEachPerk)
{
    // Perks 0 to 2 are learned, so the cases are a learned perk, the next one, and one whose turn
    // comes later. Coins are plentiful, so only the order can prevent a purchase.
    Come(2, 3, 0, 1000, 0);
    struct {
        int perk;
        const char* description;
        bool isLearned, comesLater;
    } cases[] = {{2, "Runs faster: +<color=yes-edge>2</color>", true, false},
                 {3, "Shoots harder: +<color=yes-edge>2</color>", false, false},
                 {5, "Finds teammates: +<color=yes-edge>2</color>", false, true}};
    for (auto& [perk, description, isLearned, comesLater] : cases) {
        SCOPED_TRACE(perk);
        TapTalent(perkSlots, perk);
        EXPECT_EQ(TextOf<TalentsWindow>("WindowScroll/Viewport/Content/Way/Perks/Details/Panel/DescriptionText"), description);
        EXPECT_EQ(IsSeen<TalentsWindow>("WindowScroll/Viewport/Content/Way/Perks/Details/Panel/UnlockedPart"), isLearned);
        EXPECT_EQ(IsSeen<TalentsWindow>("WindowScroll/Viewport/Content/Way/Perks/Details/Panel/NotAllowedToUnlockInfo"), comesLater);
        EXPECT_EQ(IsSeen<TalentsWindow>(buyPerk), !isLearned);
        // The button is visible for a later perk too, but tapping it must neither buy nor close
        // the details.
        if (comesLater) Tap(Part<TalentsWindow>(buyPerk));
        EXPECT_EQ(Player().TalentsUserData->LastUnlockedPerkIndex, 2);
        EXPECT_TRUE(IsSeen<TalentsWindow>(details));
        // While closing is locked, a press on the background does nothing. The finger stays down,
        // so the details close in the first frame after unlocking.
        ui.FindWindow<TalentsWindow>()->SetPerkDetailsBgCloseLocked(true);
        Press(Part<TalentsWindow>("DetailsButton"));
        EXPECT_TRUE(IsSeen<TalentsWindow>(details));
        ui.FindWindow<TalentsWindow>()->SetPerkDetailsBgCloseLocked(false);
        Step();
        EXPECT_FALSE(IsSeen<TalentsWindow>(details));
        // Lifts the finger, or it would still be down when the next case taps its slot.
        world.input.Report(0, {0, 0}, false);
        Step();
    }
}

TEST_F(TalentsWindowTest, SellsSkills)
{
    // Two tokens pay for exactly the first two skills.
    Come(3, 10, 0, 0, 2);
    EXPECT_THAT(LooksOf(skillSlots, 4), testing::ElementsAre("next", "open", "open", "shut"));
    TapTalent(skillSlots, 3);
    EXPECT_EQ(Notice(), "Reach level 5");
    TapTalent(skillSlots, 2);
    EXPECT_EQ(Notice(), "Learn previous skills first");
    EXPECT_FALSE(ui.IsWindowVisible<SkillDetailsWindow>());

    for (int skill : {0, 1}) {
        TapTalent(skillSlots, skill);
        EXPECT_FALSE(IsSeen<SkillDetailsWindow>(practice));
        Tap(Part<SkillDetailsWindow>(learn));
        // Only a few frames, since the effect has to be seen while it is still playing.
        Step(5);
        EXPECT_TRUE(Part<SkillDetailsWindow>("Panel/Content/BuyEffect").GetObject().Find<VfxEffect>()->IsShown());
        EXPECT_EQ(Player().TalentsUserData->LastUnlockedSkillIndex, skill);
        EXPECT_FALSE(IsSeen<SkillDetailsWindow>(learn));
        Tap(Part<SkillDetailsWindow>("Panel/Content/Buttons/ConfirmButton"));
        Settle();
        EXPECT_EQ(LookOf(skillSlots, skill), "learned");
    }
    // Unlike the first two skills, this one offers practice, which is refused until it is learned.
    TapTalent(skillSlots, 2);  // no tokens are left
    Tap(Part<SkillDetailsWindow>(learn));
    Settle();
    EXPECT_EQ(Notice(), "Not enough tokens!");
    Tap(Part<SkillDetailsWindow>(practice));
    Settle();
    EXPECT_EQ(Notice(), "Learn the skill first!");

    std::string practised;
    auto& window = *ui.FindWindow<SkillDetailsWindow>();
    window.OnStartingSkillPractice().Subscribe([&](const Talents::SkillFacade& skill) { practised += skill.Id(); });
    // The window stays open while the token arrives, so the next tap must use the new balance and
    // not the one from when it was opened.
    Have("SkillTokens", 1);  // a gift
    Tap(Part<SkillDetailsWindow>(learn));
    Settle();
    Tap(Part<SkillDetailsWindow>(practice));
    Settle();
    EXPECT_FALSE(ui.IsWindowVisible<SkillDetailsWindow>());
    // The ids are appended to one another, so a signal sent twice would show as a doubled name.
    EXPECT_EQ(practised, "sliding_tackle");
}

TEST_F(TalentsWindowTest, ShowsHowFarTheHeroHasCome)
{
    Come(2, 0, 0, 0, 0);
    auto& scroll = *Part<TalentsWindow>("WindowScroll").GetObject().Find<Engine::ScrollView>();
    EXPECT_FLOAT_EQ(scroll.NormalizedPosition().y, 0);
    // 54 slots lie 250 apart, which gives 53 gaps, or 13250. With the margins of 760 and 800 the
    // content is 14810 high.
    EXPECT_FLOAT_EQ(scroll.Content()->Size().y, 53 * 250 + 760 + 800);
    auto fill = [&](const char* path) { return Part<TalentsWindow>(path).GetObject().Find<Engine::Image>()->FillAmount(); };
    auto* perks = "WindowScroll/Viewport/Content/Way/Perks/ProgressBar/ProgressImage";
    EXPECT_FLOAT_EQ(fill(perks), 0);
    auto top = [&] {
        return Part<TalentsWindow>("WindowScroll/Viewport/Content/Way/Levels/LevelProgressBg").GetTransform().Rect()->Size().y;
    };
    // Level 2 reaches up to the tenth perk, nine gaps above the first: 800 + 2250 = 3050.
    EXPECT_FLOAT_EQ(top(), 800 + 9 * 250);

    // With 53 of the 54 perks learned the bar is already full, as it spans the gaps up to the slot
    // whose turn is next.
    Come(90, 53, 10, 10000, 0);
    EXPECT_FLOAT_EQ(top(), 800 + 53 * 250);
    EXPECT_FLOAT_EQ(fill(perks), 1);
    EXPECT_FLOAT_EQ(fill("WindowScroll/Viewport/Content/Way/Skills/ProgressBar/ProgressImage"), 1);

    Come(20, 30, 0, 0, 0);
    auto corners = Slot(perkSlots, 29).GetTransform().Rect()->WorldCorners();
    // The last perk learned, at place 29, must be in the middle of the screen. Half the viewport's
    // upper edge is its middle only because its lower edge is taken to be at 0.
    EXPECT_NEAR((corners[0].y + corners[2].y) / 2, scroll.Viewport()->WorldCorners()[2].y / 2, 2);

    Tap(Part<TalentsWindow>("DetailsButton"));
    Settle();
    auto rows = Part<TalentsDetailsWindow>("Panel/Content/Perks").GetObject().FindAllBelow<Engine::Slider>();
    // Must stop the test here, since the next line reads the fifth row.
    ASSERT_EQ(rows.size(), 7u);
    EXPECT_FLOAT_EQ(rows[4]->Value(), static_cast<float>(Get<Hero::HeroFacade>().GetHeroStatValue(Hero::PerkType::Tackles)) / 99);
    Tap(Part<TalentsDetailsWindow>("Panel/CloseButton"));
    Settle();
    EXPECT_FALSE(ui.IsWindowVisible<TalentsDetailsWindow>());
}

TEST_F(TalentsWindowTest, ComesBackAsItWas)
{
    Come(4, 14, 2, 0, 0);
    auto& scroll = *Part<TalentsWindow>("WindowScroll").GetObject().Find<Engine::ScrollView>();
    // A position that neither the start nor a jump to the last perk would give, so it proves that
    // the scroll was kept.
    scroll.SetNormalizedPosition({0, 0.5f});
    ui.ShowWindow<CharacterCustomizationWindow>();
    Settle();
    EXPECT_FALSE(IsSeen<TalentsWindow>("WindowScroll"));
    // Level and coins change while the window is covered. On return the looks must follow them
    // although the list stays where it was.
    Change([](UserData& player) { player.PlayerUserData->Level = 6; });
    Have("SoftCurrency", 1000);
    ui.HideWindow<CharacterCustomizationWindow>();
    Settle();
    EXPECT_FLOAT_EQ(scroll.NormalizedPosition().y, 0.5f);
    EXPECT_EQ(LookOf(perkSlots, 14), "next");
    EXPECT_EQ(LookOf(perkSlots, 19), "open");

    // Short pauses make taps hit windows that are still opening or closing; the longer ones let
    // them get further.
    for (int frames : {1, 3, 8, 20, 1}) {  // between two taps
        for (auto* tab : {"Team", "Talents", "MainMenu", "Talents"}) {
            Tap(Part<NavigationBarWindow>(("Bar/Buttons/" + std::string(tab)).c_str()));
            Step(frames);
        }
    }
    Settle();
    Go("Talents");
    EXPECT_TRUE(ui.IsWindowVisible<TalentsWindow>());
    EXPECT_EQ(Part<TalentsWindow>(perkSlots).GetObject().Children().size(), 54u);
    EXPECT_EQ(LookOf(perkSlots, 13), "learned");
}

TEST(LevelHeights, FollowTheirLastPerk)
{
    // A level's height is the place of the last perk it allows, times 250. In the first case level
    // 1 allows places 0 to 6, so 6 * 250 = 1500, and level 3 adds none and stays at 2250. Levels
    // before the first perk, and an empty list, give 0.
    struct {
        std::vector<int> perks;
        std::vector<float> heights;  // of levels 0 to 3
    } cases[] = {{{0, 0, 0, 1, 1, 1, 1, 2, 2, 2}, {500, 1500, 2250, 2250}}, {{1, 3}, {0, 0, 0, 250}}, {{}, {0, 0, 0, 0}}};
    for (auto& [perks, heights] : cases)
        for (int level = 0; level < std::ssize(heights); ++level)
            EXPECT_EQ(HeightOf(FindLevelHeights(perks, 250), level), heights[static_cast<std::size_t>(level)])
                << perks.size() << " " << level;
}

}  // namespace
