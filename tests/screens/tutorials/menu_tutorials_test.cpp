// The lessons that lead through the menu, followed by tapping where the hand points.
#include "screens/characters/character_details_window.h"
#include "screens/menu/energy_refill_window.h"
#include "screens/menu/exit_popup_window.h"
#include "screens/menu/main_menu_window.h"
#include "screens/menu/navigation_bar_window.h"
#include "screens/talents/talents_window.h"
#include "screens/team/team_window.h"
#include "screens/tutorials/tutorial_facade.h"
#include "screens/tutorials/windows/tutorial_window.h"
#include "tests/screens/menu/menu_test.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;
using testing::ElementsAre;
using Tutorial::TutorialId;

namespace {

// Announce waits until an unlocking lesson is over, PointedAt tells the name of what the hand then
// shows, and Follow taps it. Completed steps are collected in order, so a test can check the path
// as well as where it ends.
struct MenuTutorialsTest : MenuTest {
    MenuTutorialsTest() : MenuTest("", {}, false)
    {
        tutorials.OnTutorialStepCompleted().Subscribe([this](auto& step) { steps.push_back(step.TutorialIndex); });
    }
    void Announce(TutorialId lesson)
    {
        // Gives up after 1200 frames, so a lesson that never completes fails the test instead of
        // hanging it. A failed assertion leaves only this helper; the test itself goes on.
        for (int frames = 0; !tutorials.IsTutorialCompleted(lesson) && frames < 1200; ++frames) Step();
        ASSERT_TRUE(tutorials.IsTutorialCompleted(lesson));
        // Tests read PointedAt right after this, so the hand of the next lesson must have had time
        // to appear.
        Settle();
    }
    // Where the hand points; null if it points nowhere.
    Engine::Component* Pointed()
    {
        // The hand is a direct child of the canvas of its target, so the canvas that holds it is
        // the answer. The first one found wins.
        for (auto* window : windows.GetWindows())
            for (auto* canvas : window->GetObject().FindAllBelow<Engine::Canvas>())
                if (canvas->GetObject().FindChild("PointingHand")) return canvas->GetTransform().Rect();
        return nullptr;
    }
    std::string PointedAt() { return Pointed() ? Pointed()->GetObject().Name() : ""; }
    void Follow()
    {
        // Without a hand there is nothing to tap; this returns before the null pointer is used.
        ASSERT_TRUE(Pointed());
        Tap(*Pointed());
        Settle();
    }

    Tutorial::TutorialFacade& tutorials = Get<Tutorial::TutorialFacade>();
    std::vector<int> steps;
};

TEST_F(MenuTutorialsTest, LeadTheFirstCardIntoTheTeamAndThenToAMatch)
{
    EXPECT_FALSE(Get<Tarnwick::RateUs::RateUsFacade>().IsToOffer()) << "the player is still learning";
    Announce(TutorialId::TeamUnlock);
    EXPECT_EQ(PointedAt(), "Team");
    Tap(Part<MainMenuWindow>("Content/Settings"));
    Settle();
    EXPECT_EQ(PointedAt(), "Team") << "nothing else can be touched";
    Follow();
    EXPECT_EQ(PointedAt(), "TeamCharacterItem");
    Follow();
    EXPECT_EQ(PointedAt(), "EquipButton");
    // Going back is blocked at this step, so the details of the character stay open.
    Back();
    EXPECT_TRUE(ui.IsWindowVisible<CharacterDetailsWindow>());
    Follow();
    EXPECT_TRUE(tutorials.IsTutorialCompleted(TutorialId::EquipCharacter));
    EXPECT_EQ(PointedAt(), "MainMenu");
    Follow();
    EXPECT_EQ(PointedAt(), "Play");
    // The hand was followed four times, which gives four steps. Play is only pointed at, so no
    // fifth is reported; a skipped or repeated one would fail here.
    EXPECT_THAT(steps, ElementsAre(12, 13, 14, 15));
}

// A player who leaves the screen of the target is free until they are back.
TEST_F(MenuTutorialsTest, StepBackWhenThePlayerGoesElsewhere)
{
    Announce(TutorialId::TeamUnlock);
    Back();
    ASSERT_TRUE(ui.IsWindowVisible<ExitPopupWindow>());
    EXPECT_EQ(PointedAt(), "");
    EXPECT_FALSE(ui.IsWindowVisible<TutorialWindow>());
    // Closing the popup brings the lesson back at the step where it was left.
    Back();
    EXPECT_EQ(PointedAt(), "Team");
    Follow();
    EXPECT_EQ(PointedAt(), "TeamCharacterItem");
    // The second step has its target on the team screen. Leaving that screen hides the hand but
    // does not return to the first step, so nothing points at the tab.
    Back();
    ASSERT_TRUE(ui.IsWindowVisible<MainMenuWindow>());
    EXPECT_EQ(PointedAt(), "");
    // The player finds the way back without the hand, and the same step goes on.
    Tap(Part<NavigationBarWindow>("Bar/Buttons/Team"));
    Settle();
    EXPECT_EQ(PointedAt(), "TeamCharacterItem");
}

// The hand only shows what to tap. What the tap leads to does not matter.
TEST_F(MenuTutorialsTest, EndOnceTheyHaveBeenFollowed)
{
    Announce(TutorialId::TeamUnlock);
    for (auto* step : {"Team", "TeamCharacterItem", "EquipButton", "MainMenu"}) {
        EXPECT_EQ(PointedAt(), step);
        Follow();
    }
    // Without energy, Play opens the refill window instead of a match. The step must count as
    // followed all the same.
    Have("Energy", 0);
    EXPECT_EQ(PointedAt(), "Play");
    Follow();
    ASSERT_TRUE(ui.IsWindowVisible<EnergyRefillWindow>());
    Back();
    EXPECT_EQ(PointedAt(), "");
    // Shows that other taps work again once the lesson is over.
    Tap(Part<NavigationBarWindow>("Bar/Buttons/Team"));
    Settle();
    EXPECT_TRUE(ui.IsWindowVisible<TeamWindow>());
}

TEST_F(MenuTutorialsTest, WaitForAllAnnouncements)
{
    Announce(TutorialId::TeamUnlock);
    Wait(world.scenes.Unload("Menu"));
    // Changed while the menu is unloaded, so that it finds a second place to announce when it
    // opens.
    Change([](UserData& player) { player.TournamentUserData->PlayedTournamentsCount = 2; });
    Open();
    // Waits for the hand itself and not for a lesson, because the order is what counts: when the
    // hand first appears, the other announcement must already be over.
    for (int frames = 0; !Pointed(); ++frames, Step()) ASSERT_LT(frames, 1200);
    Settle();
    EXPECT_EQ(PointedAt(), "Team");
    EXPECT_TRUE(tutorials.IsTutorialCompleted(TutorialId::TalentsUnlock)) << "another place has opened";
}

TEST_F(MenuTutorialsTest, BeginAnewWithTheMenuUntilTheyAreCompleted)
{
    Announce(TutorialId::TeamUnlock);
    // Follows the hand 0, 1, 2 and then 3 times before the menu is left. Up to two taps, the
    // lesson starts again at Team. The third tap is on EquipButton and completes it, so nothing is
    // pointed at afterwards, although MainMenu was never tapped.
    for (int taps : {0, 1, 2, 3}) {
        SCOPED_TRACE(taps);
        EXPECT_EQ(PointedAt(), "Team");
        for (int tap = 0; tap < taps; ++tap) Follow();
        Wait(world.scenes.Unload("Menu"));
        // The window may be gone or merely hidden; it is looked up only if it exists.
        EXPECT_FALSE(ui.HasWindow<TutorialWindow>() && ui.FindWindow<TutorialWindow>()->IsVisible());
        Open();
    }
    EXPECT_EQ(PointedAt(), "") << "it is completed";
}

TEST_F(MenuTutorialsTest, HighlightTheMenusTabOnlyWhenItCanBeTapped)
{
    Wait(world.scenes.Unload("Menu"));
    for (auto lesson : {TutorialId::TeamUnlock, TutorialId::EquipCharacter}) tutorials.MarkTutorialCompleted(lesson);
    Open();
    // Watches the icon for 40 frames and keeps its largest scale, since a single frame could fall
    // between two blinks. Each call therefore also moves the game on by 40 frames.
    auto blinks = [&] {
        float largest = 1;
        for (int frames = 0; frames < 40; ++frames, Step())
            largest = std::max(largest, Part<NavigationBarWindow>("Bar/Buttons/MainMenu/Icon/UnlockedIcon").GetTransform().LocalScale().x);
        return largest > 1.1f;
    };
    EXPECT_FALSE(blinks()) << "the player is already there";
    Tap(Part<MainMenuWindow>("Content/Settings"));
    Settle();
    EXPECT_FALSE(blinks()) << "a window lies over it";
    Back();
    Tap(Part<NavigationBarWindow>("Bar/Buttons/Team"));
    Settle();
    EXPECT_TRUE(blinks());
}

// Each cup unlocks another part of the menu, and its lesson follows.
TEST_F(MenuTutorialsTest, LeadToTheFirstPerkAndTheFirstChest)
{
    // The earlier lessons are marked as completed, so that the hand is free for the perk once the
    // menu opens again.
    tutorials.MarkTutorialCompleted(TutorialId::TeamUnlock);
    tutorials.MarkTutorialCompleted(TutorialId::EquipCharacter);
    Wait(world.scenes.Unload("Menu"));
    // Enough to pay for the perk, so that only the missing connection can prevent the purchase
    // below.
    Have("SkillTokens", 5);
    Have("SoftCurrency", 1000);
    Change([](UserData& player) { player.TournamentUserData->PlayedTournamentsCount = 2; });
    Open();
    Announce(TutorialId::TalentsUnlock);
    EXPECT_EQ(PointedAt(), "Talents");
    Follow();
    EXPECT_THAT(PointedAt(), testing::HasSubstr("Slot"));
    Follow();
    EXPECT_EQ(PointedAt(), "BuyButton");
    // Another tab is tapped while the lesson holds the player; the hand must not move.
    Tap(Part<NavigationBarWindow>("Bar/Buttons/Team"));
    Settle();
    EXPECT_EQ(PointedAt(), "BuyButton") << "its details stay open";
    auto& hasConnection = game.Resolve<Tarnwick::Backend::BackendModel>().HasConnection;
    hasConnection.SetValue(false);
    // The purchase fails, but the hand was followed, so it disappears.
    Follow();
    EXPECT_THAT(std::exchange(complaints, {}), ElementsAre("no internet connection"));
    hasConnection.SetValue(true);
    EXPECT_EQ(PointedAt(), "");
    // The search includes inactive objects, so the details are found whether or not they are
    // shown. The reference is used again after they have closed.
    auto& details = *ui.FindWindow<TalentsWindow>()->GetObject().FindBelow<PerkDetailsController>(Engine::Inactive::Include);
    // Press and release are separate because the details must close as soon as the finger is down.
    Press(Part<NavigationBarWindow>("Bar/Buttons/Talents"));
    EXPECT_FALSE(details.IsActive()) << "the perk could not be bought, and nothing is blocked any more";
    Release(Part<NavigationBarWindow>("Bar/Buttons/Talents"));
    // Now the perk is chosen and bought without a hand, which must complete the lesson as well.
    Tap(*ui.FindWindow<TalentsWindow>()->GetObject().FindBelow<PerksController>()->GetObject().FindBelow<TalentSlotController>());
    Settle();
    Tap(*details.GetObject().FindBelow<PriceButtonController>());
    Step(60);
    EXPECT_TRUE(tutorials.IsTutorialCompleted(TutorialId::UnlockPerk));
    EXPECT_EQ(PointedAt(), "");

    // The key is there before the menu opens again, so that the chest can be opened when the hand
    // leads to it.
    Have("KeyRare", 1);
    Change([](UserData& player) { player.TournamentUserData->PlayedTournamentsCount = 3; });
    Wait(world.scenes.Unload("Menu"));
    Open();
    Announce(TutorialId::ShopUnlock);
    EXPECT_EQ(PointedAt(), "Shop");
    Follow();
    EXPECT_THAT(PointedAt(), testing::HasSubstr("Price"));
    Follow();
    Step(60);
    EXPECT_TRUE(tutorials.IsTutorialCompleted(TutorialId::OpenChest));
}

TEST_F(MenuTutorialsTest, CanPointAtTheFirstSkill)
{
    Wait(world.scenes.Unload("Menu"));
    using enum TutorialId;
    // With these lessons completed no hand is shown, and the targets can be started directly
    // through their service.
    for (auto lesson : {TeamUnlock, EquipCharacter, TalentsUnlock, UnlockPerk}) tutorials.MarkTutorialCompleted(lesson);
    Change([](UserData& player) { player.TournamentUserData->PlayedTournamentsCount = 2; });
    Open();
    Settle();
    Tap(Part<NavigationBarWindow>("Bar/Buttons/Talents"));
    Settle();
    auto& targets = tutorials.TargetsService();
    targets.StartShowingTarget(Tutorial::TutorialTargetId::SkillToUnlock);
    EXPECT_THAT(PointedAt(), testing::HasSubstr("SkillSlot"));
    Follow();
    targets.StartShowingTarget(Tutorial::TutorialTargetId::UnlockSkillButton);
    EXPECT_EQ(PointedAt(), "BuyButtonPrice");
    // Both targets were started, so both are ended, the later one first. Only then is the absence
    // of a hand checked.
    targets.EndShowingTarget(Tutorial::TutorialTargetId::UnlockSkillButton);
    targets.EndShowingTarget(Tutorial::TutorialTargetId::SkillToUnlock);
    EXPECT_EQ(PointedAt(), "");
}

TEST_F(MenuTutorialsTest, LeadToTheFirstFinishedQuest)
{
    Wait(world.scenes.Unload("Menu"));
    using enum TutorialId;
    for (auto lesson : {TeamUnlock, EquipCharacter, TalentsUnlock, UnlockPerk, ShopUnlock, OpenChest})
        tutorials.MarkTutorialCompleted(lesson);
    // The number of played tournaments decides which part is announced: 2 brings the talents in
    // the tests above, 3 the shop and 4 the quests.
    Change([](UserData& player) { player.TournamentUserData->PlayedTournamentsCount = 4; });
    Open();
    Announce(QuestsUnlock);
    EXPECT_EQ(PointedAt(), "Quests");
    Follow();
    EXPECT_THAT(PointedAt(), testing::HasSubstr("Quest"));
    Follow();
    Step(200);
    EXPECT_TRUE(tutorials.IsTutorialCompleted(ClaimQuest));
}

}  // namespace
