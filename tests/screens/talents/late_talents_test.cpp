// How the screens of talents behave while the backend takes its time.
#include "screens/talents/skill_details_window.h"
#include "screens/talents/talents_window.h"
#include "tests/support/player_modules.h"
#include "tests/support/screen_test.h"
#include "tests/support/slow_host.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;

namespace {

// Buys talents from a host that replies only when Answer is called, so that a test can change the
// player's data or the windows between a request and its result.
struct LateTalentsTest : ScreenTest {
    LateTalentsTest()
    {
        Player().InventoryUserData->ItemsData = {{"SoftCurrency", 100}, {"SkillTokens", 100}};
        // Bound before the player's modules are installed and the window is shown.
        SlowHost::Bind(scene->GetContainer());
        InstallPlayer(*this);
        ui.ShowWindow<TalentsWindow>();
        Settle();
    }
    template <class Window> Engine::Object& Part(const char* path) { return *ui.FindWindow<Window>()->GetObject().FindChild(path); }
    Engine::Object& Column(const char* part) { return *Part<TalentsWindow>("WindowScroll/Viewport/Content/Way/Perks").FindChild(part); }
    Engine::Object& FirstPerk() { return *Column("Slots").Children().front(); }
    // Taps the button twice without a step between, and returns while the purchase is still
    // unanswered.
    void BuyFirstPerk()
    {
        Tap(*FirstPerk().GetTransform().Rect());
        Settle();
        auto& buy = *Column("Details/Panel/BuyButton").GetTransform().Rect();
        Tap(buy);
        Tap(buy);
    }
    void Answer()
    {
        Get<SlowHost>().Answer();
        Step(5);
    }
};

TEST_F(LateTalentsTest, CelebrateOnlySuccessfulPurchases)
{
    auto& talents = Get<Talents::TalentsFacade>();
    BuyFirstPerk();
    // The finger stays down until the report below lifts it.
    Press(*Part<TalentsWindow>("DetailsButton").GetTransform().Rect());  // without effect
    Step(30);
    EXPECT_TRUE(Column("Details").IsActive());
    EXPECT_FALSE(Part<TalentsWindow>("Bought/Container").IsActive());
    world.input.Report(0, {0, 0}, false);
    // The data now contradict the pending request for perk 0, so the answer is a refusal. The
    // details must stay open, without a celebration.
    Player().TalentsUserData->LastUnlockedPerkIndex = 5;  // on another device
    Answer();
    EXPECT_TRUE(Column("Details").IsActive());
    EXPECT_FALSE(Part<TalentsWindow>("Bought/Container").IsActive());
    EXPECT_FALSE(talents.AllPerks()[0].IsUnlocked().Value());

    auto& window = *ui.ShowWindow<SkillDetailsWindow>({.Skill = &talents.AllSkills()[0]});
    Settle();
    auto& learn = Part<SkillDetailsWindow>("Panel/Content/Buttons/BuyButtonPrice");
    auto& bits = *Part<SkillDetailsWindow>("Panel/Content/BuyEffect").Find<VfxEffect>();
    Tap(*learn.GetTransform().Rect());
    Player().TalentsUserData->LastUnlockedSkillIndex = 5;
    Answer();
    EXPECT_FALSE(bits.IsShown());
    EXPECT_TRUE(learn.IsActive());

    // -1 means that no skill is learned, which makes skill 0 the next one again.
    Player().TalentsUserData->LastUnlockedSkillIndex = -1;
    Tap(*learn.GetTransform().Rect());
    // The answer for skill 0 arrives while the window shows skill 1. Skill 0 must be learned, but
    // the effect and the hidden button would belong to the wrong skill.
    ui.ShowWindow<SkillDetailsWindow>({.Skill = &talents.AllSkills()[1]});  // as a lesson might
    Answer();
    EXPECT_TRUE(talents.AllSkills()[0].IsUnlocked().Value());
    EXPECT_FALSE(bits.IsShown());
    EXPECT_TRUE(learn.IsActive());
    EXPECT_TRUE(window.IsVisible());
    // One refusal for the perk and one for the skill. The second tap in BuyFirstPerk must not have
    // caused a third.
    EXPECT_EQ(std::exchange(complaints, {}), std::vector<std::string>(2, "Wrong order of unlocking"));
}

TEST_F(LateTalentsTest, ShowNoRemainsWhenThePlayerComesBack)
{
    auto& window = *ui.FindWindow<TalentsWindow>();
    // Hides and shows the window without waiting for either to finish; framesAway decides how far
    // the hiding gets. The number of slots reveals a list that was filled twice.
    auto leaveAndComeBack = [&](int framesAway) {
        window.Hide().Forget();
        Step(framesAway);
        window.Show().Forget();
        Settle();
        EXPECT_FALSE(Column("Details").IsActive());
        EXPECT_FALSE(Part<TalentsWindow>("Bought/Container").IsActive());
        EXPECT_FALSE(FirstPerk().FindChild("Rays")->IsActive());
        EXPECT_EQ(Column("Slots").Children().size(), 54u);
    };
    BuyFirstPerk();
    // The purchase is still unanswered here. Next, the answer arrives while the window is hidden,
    // and the perk must look learned on return.
    leaveAndComeBack(60);
    window.Hide().Forget();
    Step(60);
    Answer();
    window.Show().Forget();
    Settle();
    EXPECT_TRUE(FirstPerk().FindChild("UnlockedElement")->IsActive());
    EXPECT_EQ(Player().TalentsUserData->LastUnlockedPerkIndex, 0);

    Tap(*Column("Slots").Children()[1]->GetTransform().Rect());
    Step(30);
    Tap(*Column("Details/Panel/BuyButton").GetTransform().Rect());
    Answer();
    // The celebration is running now, so leaving has to cut it short, even if the player returns
    // after a single frame.
    EXPECT_TRUE(Part<TalentsWindow>("Bought/Container").IsActive());
    leaveAndComeBack(60);
    leaveAndComeBack(1);
}

TEST_F(LateTalentsTest, DoNothingAfterTheirSceneIsUnloaded)
{
    BuyFirstPerk();
    // The purchase is left unanswered, and the many steps give leftover animations or tasks the
    // time to touch destroyed objects.
    NextRun();
    Step(200);
    EXPECT_FALSE(ui.HasWindow<TalentsWindow>());
}

}  // namespace
