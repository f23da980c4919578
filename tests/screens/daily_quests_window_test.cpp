/*
 * Opens the daily quests window for a new player and checks rows, amount and coins after taps on
 * rows and on the refill button. Rows are read from the active objects of the window and compared
 * as quest ids, so one list covers both the order and the empty places. Progress is changed
 * directly in the player data, and a claim gets many frames to play before its result is read.
 */
#include "screens/daily_quests/daily_quests_window.h"
#include "screens/menu/main_menu_window.h"
#include "screens/season_pass/season_pass_window.h"
#include "tests/screens/menu/menu_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;
using Tarnwick::BackendModel::Inventory::InventoryConstants::HardCurrencyId;
using Tarnwick::BackendModel::Inventory::InventoryConstants::SoftCurrencyId;
using testing::ElementsAre;

namespace {

struct DailyQuestsWindowTest : MenuTest {
    DailyQuestsWindowTest()  // with the quests of a new player, of which the first is completed
    {
        Have(HardCurrencyId, 500);
        Show();
    }
    void Show()
    {
        ui.ShowWindow<DailyQuestsWindow>();
        Settle();
    }
    Engine::Object& List() { return Part<DailyQuestsWindow>("Screen/QuestsHolder").GetObject(); }
    // The pointers hold only until the window rebuilds its rows, so they are fetched afresh for
    // each use.
    std::vector<Engine::Object*> Shown()
    {
        std::vector<Engine::Object*> shown;
        for (auto& row : List().Children())
            if (row->IsActive()) shown.push_back(row.get());
        return shown;
    }
    std::vector<int> Rows()  // from the top; 0: an empty place
    {
        std::vector<int> rows;
        for (auto* row : Shown()) {
            auto* quest = row->Find<DailyQuestController>();
            // An empty place is an active row without a DailyQuestController.
            rows.push_back(quest ? quest->Quest()->Id() : 0);
        }
        return rows;
    }
    std::string Amount() { return TextOf<DailyQuestsWindow>("Screen/Amount/AmountText"); }
    void Finish(int id)
    {
        // The id must be among the player's quests, since the result of find is used unchecked.
        Change([=](UserData& player) {
            std::ranges::find(player.DailyQuestsUserData->Quests, id, &BackendModel::DailyQuests::DailyQuestUserData::QuestId)
                ->QuestProgress = 1000;
        });
    }
    void TapRow(int index)
    {
        // The index counts active rows from the top; at throws if there are fewer.
        Tap(*Shown().at(static_cast<std::size_t>(index))->GetTransform().Rect());
        Settle();
    }
};

TEST_F(DailyQuestsWindowTest, PaysFinishedQuestsAndRemovesThem)
{
    EXPECT_EQ(Amount(), "6/6");
    EXPECT_THAT(Rows(), ElementsAre(-1, -6, -5, -4, -3, -2));
    // Row 1 holds -6, which is unfinished: the tap brings a notice and leaves the amount alone.
    TapRow(1);
    EXPECT_EQ(Notice(), "Reach required goal to collect");
    EXPECT_EQ(Amount(), "6/6");

    auto& coins = *Get<Inventory::InventoryFacade>().TryGetInventoryItem(SoftCurrencyId);
    int before = coins.Amount();
    TapRow(0);
    Step(200);
    EXPECT_EQ(Amount(), "5/6");
    // The lower rows move up and an empty place closes the list, so there are still six rows.
    EXPECT_THAT(Rows(), ElementsAre(-6, -5, -4, -3, -2, 0));
    EXPECT_EQ(coins.Amount(), before + 25);
    EXPECT_EQ(coins.Quantity().VisualQty().Value(), coins.Amount()) << "nothing is held back";
}

TEST_F(DailyQuestsWindowTest, PutsNewQuestsWhereThereIsRoom)
{
    TapRow(0);
    Step(200);
    Tap(Part<DailyQuestsWindow>("Screen/Refill/Buttons/RefillButton"));
    Step(200);
    auto rows = Rows();
    EXPECT_EQ(Amount(), "6/6");
    // The starting quests have negative ids, so a positive one in the last place is a new quest,
    // not the 0 of an empty place.
    EXPECT_GT(rows[5], 0);

    ui.HideWindow<DailyQuestsWindow>();
    Settle();
    Show();
    // Opening again must not add rows to the existing ones.
    EXPECT_EQ(Rows().size(), 6u);
}

// The rows have been rebuilt by then.
TEST_F(DailyQuestsWindowTest, IsCompleteAfterItWasLeftDuringAClaim)
{
    auto& coins = *Get<Inventory::InventoryFacade>().TryGetInventoryItem(SoftCurrencyId);
    int before = coins.Amount();
    Tap(*Shown().front()->GetTransform().Rect());
    // Five frames leave the claim under way. Hiding and showing then follow without a frame
    // between them.
    Step(5);
    ui.HideWindow<DailyQuestsWindow>();
    ui.ShowWindow<DailyQuestsWindow>();
    Settle();
    Step(200);
    EXPECT_THAT(Rows(), ElementsAre(-6, -5, -4, -3, -2, 0));
    EXPECT_EQ(coins.Quantity().VisualQty().Value(), before + 25);
}

// A chest opened in the meantime may have counted for a quest.
TEST_F(DailyQuestsWindowTest, PaysQuestsFinishedWhileItIsOpen)
{
    Finish(-5);
    // Finishing -5 has not moved it, so it is still at index 2, after -1 and -6.
    TapRow(2);
    Step(200);
    EXPECT_THAT(Rows(), ElementsAre(-1, -6, -4, -3, -2, 0));

    ui.ShowWindow<SeasonPassWindow>();
    Settle();
    Finish(-3);
    ui.HideWindow<SeasonPassWindow>();
    Settle();
    // Coming back from the other window sorts the rows again: -3 rises to the top, above -1, which
    // is finished too.
    EXPECT_THAT(Rows(), ElementsAre(-3, -1, -6, -4, -2, 0));
    for (auto* row : Shown()) EXPECT_GT(row->GetTransform().Rect()->Size().y, 200) << "none is still closed";
}

}  // namespace
