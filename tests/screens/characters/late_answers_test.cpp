// How the screens of cards behave while the backend takes its time.
#include "screens/characters/character_details_window.h"
#include "screens/characters/merge/character_merge_result_window.h"
#include "tests/support/player_modules.h"
#include "tests/support/screen_test.h"
#include "tests/support/slow_host.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;

namespace {

// Gives the player three equal cards and a host whose responses wait until Answer is called, so a
// test can act between a request and its result.
struct LateCardsTest : ScreenTest {
    LateCardsTest()
    {
        auto& player = Player();
        // Plenty of everything, so no upgrade is held up by its cost.
        for (auto& item : player.InventoryUserData->ItemsData) item.Amount = 1000;
        player.CharacterItemsUserData->Data.clear();
        // The index is used as the level too: cards 0, 1 and 2 start at levels 0, 1 and 2, which
        // tells them apart in the checks.
        for (int index : {0, 1, 2}) player.CharacterItemsUserData->Data.push_back({index, "ch_01", RarityType::Common, index});
        SlowHost::Bind(scene->GetContainer());
        InstallPlayer(*this);
    }
    Characters::CharacterItem Card(int index) { return Get<Characters::CharactersFacade>().TryGetCharacterItem(index); }
    template <class Window> Engine::Object& Part(const char* path) { return *ui.FindWindow<Window>()->GetObject().FindChild(path); }
    void Answer()
    {
        Get<SlowHost>().Answer();
        Step(5);
    }
};

TEST_F(LateCardsTest, UpgradeTheRightCard)
{
    auto& window = *ui.ShowWindow<CharacterDetailsWindow>({.Card = Card(0)});
    Settle();
    auto& button = *Part<CharacterDetailsWindow>("Panel/Content/Buttons/UpgradeButton").GetTransform().Rect();
    Tap(button);
    Tap(button);
    // While the response is pending, the back key must not close the window, and the button keeps
    // showing its training state.
    Halvene::Core::RequestBack();
    Step(60);
    EXPECT_TRUE(window.IsVisible());
    EXPECT_TRUE(Part<CharacterDetailsWindow>("Panel/Content/Buttons/UpgradeButton/Training").IsActive());

    window.Hide().Forget();  // as a lesson might
    Settle();
    // The window now shows another card while the upgrade of card 0 is still pending. The training
    // state must not carry over to card 2.
    ui.ShowWindow<CharacterDetailsWindow>({.Card = Card(2)});
    Settle();
    EXPECT_FALSE(Part<CharacterDetailsWindow>("Panel/Content/Buttons/UpgradeButton/Training").IsActive());
    Answer();
    Step(200);
    // The late response goes to the card it was asked for: 0 rises to 1, once for two taps. Card 2
    // stays at level 2, shown as "3".
    EXPECT_EQ(Card(0)->Level().QtyValue(), 1);
    EXPECT_EQ(Card(2)->Level().QtyValue(), 2);
    EXPECT_EQ(Part<CharacterDetailsWindow>("Panel/Content/Level/LevelText").Find<Label>()->Shown(), "3");
    EXPECT_TRUE(ui.LockUiSilentKeys().empty());
}

TEST_F(LateCardsTest, MergeWhenTheResponseArrives)
{
    auto show = [&] {
        ui.ShowWindow<CharacterMergeResultWindow>({.MainCharacter = Card(0), .ExtraCharacters = {Card(1), Card(2)}});
        Step(180);
    };
    show();
    auto& clips = *ui.FindWindow<CharacterMergeResultWindow>()->GetObject().Find<Engine::Animation>();
    // After 180 frames without a response the window has to be in its waiting clip; the merge clip
    // starts within the five frames that Answer steps.
    EXPECT_TRUE(clips.IsPlaying("ThreeCardsWait"));
    Answer();
    EXPECT_TRUE(clips.IsPlaying("ThreeCardsMerge"));
    Step(300);
    EXPECT_TRUE(Part<CharacterMergeResultWindow>("ContinueText").IsActive());
    EXPECT_EQ(Card(0)->Rarity(), RarityType::Rare);
    EXPECT_FALSE(Card(1) || Card(2));
}

TEST_F(LateCardsTest, MergeNothingInAWindowWithoutCards)
{
    // Without parameters there is no main card to merge; the window must still open and stay.
    ui.ShowWindow<CharacterMergeResultWindow>();
    Settle();
    EXPECT_TRUE(ui.IsWindowVisible<CharacterMergeResultWindow>());
}

TEST_F(LateCardsTest, DoNothingAfterTheirSceneIsUnloaded)
{
    ui.ShowWindow<CharacterMergeResultWindow>({.MainCharacter = Card(0), .ExtraCharacters = {Card(1), Card(2)}});
    Step(90);
    // The scene goes away while the merge is unanswered. The 200 frames after it give leftover
    // steps the time to show a window or take a lock again.
    NextRun();
    Step(200);
    EXPECT_FALSE(ui.HasWindow<CharacterMergeResultWindow>());
    EXPECT_TRUE(ui.LockUiSilentKeys().empty());
}

}  // namespace
