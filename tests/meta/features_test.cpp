// The building blocks that many features share.
#include "data/records/talents/talents_balancing.h"
#include "meta/economy/purchase_flow.h"
#include "meta/game/backend_record.h"
#include "meta/game/catalogue.h"
#include "tests/support/game_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using testing::ElementsAre;

namespace {

// Keeps the indexes of the player's cards.
class CardsSystem : public BackendRecordSystem<&Backend::UserData::CharacterItemsUserData> {
public:
    explicit CardsSystem(Backend::BackendFacade& backend) : BackendRecordSystem(backend) {}
    // In the order of their arrival, each index once.
    std::vector<int> cards;
    std::vector<int> changes;  // how many cards each change contained

private:
    // The first filling is not noted in changes, which therefore lists later changes only.
    void Begin(const Data& whole) override { TakeNew(whole); }
    // Gets only the entries that are new or different, so cards that have gone must be found by
    // comparing with the whole record. Going from 1, 2, 3 to 1, 3, 4 passes just card 4: the
    // comparison removes 2, then TakeNew appends 4.
    void Take(const Data& changed) override
    {
        changes.push_back(static_cast<int>(changed.Data.size()));
        for (int card : KeysThatLeft(cards, Whole().Data, &Entry::ItemIndex)) std::erase(cards, card);
        TakeNew(changed);
    }
    // A changed card that is already known is not added again. A negative index throws, and
    // entries before it stay in the list.
    void TakeNew(const Data& some)
    {
        for (auto& entry : some.Data) {
            if (entry.ItemIndex < 0) throw std::out_of_range("there is no such card");
            if (std::ranges::find(cards, entry.ItemIndex) == cards.end()) cards.push_back(entry.ItemIndex);
        }
    }
    using Entry = BackendModel::Characters::CharacterItemUserData;
};

struct FeaturesTest : GameTest {};

TEST_F(FeaturesTest, FollowTheirRecordOfThePlayersState)
{
    // Stored before the game begins, so the system meets these cards in Begin and not as a change.
    Player().CharacterItemsUserData->Data = {{1}, {2}, {3}};
    scene->GetContainer().Bind<CardsSystem>();
    Begin();
    auto& system = Get<CardsSystem>();
    EXPECT_THAT(system.cards, ElementsAre(1, 2, 3));

    // This touches another record of the same player, which must not reach the system.
    Change([](UserData& player) { player.EnergyUserData->EnergyData.LastEnergyRestoreAmount += 1; });
    EXPECT_THAT(system.changes, testing::IsEmpty());
    Change([](UserData& player) { player.CharacterItemsUserData->Data = {{1}, {3}, {4}}; });
    EXPECT_THAT(system.changes, ElementsAre(1));
    EXPECT_THAT(system.cards, ElementsAre(1, 3, 4));

    NextRun();
    Change([](UserData& player) { player.CharacterItemsUserData->Data.push_back({5}); });  // no listener is left
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(FeaturesTest, FollowTheirRecordAlsoWhenItWasStoredDamaged)
{
    // The index -1 makes TakeNew throw while the system begins. That costs one complaint, but the
    // system must still be listening when the next change brings card 4.
    Player().CharacterItemsUserData->Data = {{-1}};
    scene->GetContainer().Bind<CardsSystem>();
    Begin();
    EXPECT_THAT(complaints, testing::SizeIs(1));
    Change([](UserData& player) { player.CharacterItemsUserData->Data = {{4}}; });
    EXPECT_THAT(Get<CardsSystem>().cards, ElementsAre(4));
}

TEST_F(FeaturesTest, ShowAPriceAsPaidUntilTheBackendRefuses)
{
    Quantity coins;
    coins.SetValue(100);
    {
        // Takes 30 off the shown amount for as long as it lives. The end of the block gives them
        // back, which is why the block closes before 100 is expected again.
        Inventory::SpentAmount spent(coins, 30, "cost");
        EXPECT_EQ(coins.VisualQty().Value(), 70);
        // The backend knows no quest 999 and refuses. Succeeded then returns false and shows the
        // tooltip, and the lock of the visible call must be gone as well.
        auto answer = Wait(backend.CallMethod("DailyQuestClaim", BackendModel::DailyQuests::DailyQuestClaimParameters(999),
                                              Backend::BackendCallLockUiType::Visible));
        EXPECT_FALSE(Inventory::Succeeded(answer, backend));
    }
    EXPECT_EQ(coins.VisualQty().Value(), 100);
    EXPECT_THAT(neighbours.tooltips, ElementsAre(Backend::BackendConstants::GenericNoConnectionMessage));
    EXPECT_THAT(neighbours.locks, testing::IsEmpty());
}

TEST(Catalogues, KeepTheIndexesOfTheirTable)
{
    struct Settings {
        BackendModel::Talents::PerkType type;
    };
    using enum BackendModel::Talents::PerkType;
    std::vector<BackendModel::Talents::PerkBalancingData> rows(3);
    // Shot, Pass and Sprint have the indexes 0, 1 and 2. Pass has no settings and is left out, but
    // Sprint keeps index 2 and does not move up to 1.
    rows[0].PerkType = Shot, rows[1].PerkType = Pass, rows[2].PerkType = Sprint;
    std::vector<Settings> settings{{Sprint}, {Shot}};
    std::vector<std::pair<int, int>> joined;
    for (auto& [index, row, own] :
         JoinWithSettings(rows, settings, &BackendModel::Talents::PerkBalancingData::PerkType, &Settings::type, "perk of type"))
        joined.emplace_back(index, &own - settings.data());
    EXPECT_THAT(joined, ElementsAre(std::pair(0, 1), std::pair(2, 0)));
}

}  // namespace
