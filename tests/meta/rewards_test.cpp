/*
 * Checks how won rewards are stored, presented, doubled and named. Win raises the stored amounts,
 * read with Has, and Give then hands the same rewards to the facade to be presented. While a
 * screen is open, the amounts that the player sees, read with Sees, are held back, and they catch
 * up when the screen completes. The neighbours object plays the screens: it records the shown
 * rewards, and its openScreen decides how long a presentation lasts.
 */
#include "tests/meta/player_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::BackendModel::Inventory::InventoryConstants;
using Rewards::AccrualType;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

struct RewardsTest : PlayerTest {
    Rewards::RewardsFacade& rewards = Get<Rewards::RewardsFacade>();

    // The source "shop" and the accrual type come back in the notice to listeners, so the expected
    // text "50 SoftCurrency shop Bought" depends on these two arguments.
    Engine::Task<> Give(const AllRewardsData& given) { return rewards.ProvideRewardsWithView(given, "shop", AccrualType::Bought); }
};

TEST_F(RewardsTest, ShowOnceThePlayerHasSeenThem)
{
    std::vector<std::string> told;
    rewards.OnRewardProvided().Subscribe([&](const Rewards::ProvidedRewardData& provided) {
        told.push_back(fmt::format("{} {} {} {}", provided.Amount, provided.ItemId, provided.Source, Engine::NameOf(provided.AccrualType)));
        // Thrown after the text is recorded, so the test can show that a failing listener stops
        // neither the later notices nor the presentation. The error must end up among the
        // complaints.
        throw std::runtime_error("a listener fails");
    });
    auto before = Has();
    // Has to be there before Give, since it keeps the task pending until Complete is called.
    // Without an open screen Give finishes at once.
    auto screen = neighbours.openScreen.emplace();
    auto given = Win({{RewardId::CurrencySc, 50, {}, {}},
                      {RewardId::CurrencySc, 7, {}, {}},
                      {RewardId::TrainingBookRandom, 9, {}, {}},
                      {RewardId::CharacterRandom, 1, "Epic", {}},
                      {RewardId::VanityItem, 1, "headwear_e_07", {}},
                      {RewardId::LootBoxRare, 2, {}, {}}});
    auto after = Has();
    // Two entries of the same currency add up: 50 + 7 = 57.
    EXPECT_EQ(after[SoftCurrencyId], before[SoftCurrencyId] + 57);
    auto shown = Give(given);
    EXPECT_EQ(Sees(), before);
    // PlainRewards does not contain the loot boxes, so the two of LootBoxRare add one card each.
    EXPECT_EQ(neighbours.shownRewards.size(), given.PlainRewards.size() + 2) << "a card from each box";
    EXPECT_THAT(told, testing::IsSupersetOf({"50 SoftCurrency shop Bought", "7 SoftCurrency shop Bought"}));

    neighbours.shownRewards[0].UnlockVisualQty(30);  // on their way to the counter
    // The stored amount is already 57 higher, so 27 coins are still held back at this point.
    EXPECT_EQ(Sees()[SoftCurrencyId], before[SoftCurrencyId] + 30);
    // Alters a stored amount behind the open screen. The later comparison of Sees with Has fails
    // if the end of the presentation restores an older figure instead of the current one.
    Change([](UserData& player) { player.InventoryUserData->ItemsData.front().Amount += 1; });
    EXPECT_FALSE(shown.IsCompleted());
    screen.Complete();
    EXPECT_TRUE(shown.IsCompleted());
    EXPECT_EQ(Sees(), Has());
    EXPECT_THAT(complaints, testing::Each(HasSubstr("a listener fails")));
}

TEST_F(RewardsTest, AreShownOneGiftAfterTheOther)
{
    auto screen = neighbours.openScreen.emplace();
    std::vector<Engine::Task<>> gifts;
    for (int amount : {5, 20, 100}) gifts.push_back(Give(Win(RewardId::CurrencyHc, amount)));
    EXPECT_THAT(neighbours.shownRewards, testing::SizeIs(1));
    // All three gifts are stored at once, so 5 + 20 + 100 = 125 is held back, although only the
    // first gift has a screen.
    EXPECT_EQ(Sees()[HardCurrencyId], Has()[HardCurrencyId] - 125);

    // Replaced before the first screen completes, because the second gift is shown as soon as that
    // happens and must find a screen of its own. The variable screen is a copy and can still
    // complete the first one.
    neighbours.openScreen.emplace();  // of the second
    screen.Complete();
    EXPECT_THAT(neighbours.shownRewards, testing::SizeIs(2));
    // Only the 5 of the first gift has been released: 125 - 5 = 120.
    EXPECT_EQ(Sees()[HardCurrencyId], Has()[HardCurrencyId] - 120);

    neighbours.loadingShown.Fire();  // the screens are gone without having completed
    // The third gift is never shown, yet its amount becomes visible and its task completes, so
    // that no caller waits forever.
    EXPECT_THAT(neighbours.shownRewards, testing::SizeIs(2));
    EXPECT_EQ(Sees(), Has());
    for (auto& gift : gifts) EXPECT_TRUE(gift.IsCompleted());

    neighbours.openScreen.reset();
    // The queue must work again after it was cut short: with no open screen, a new gift is shown
    // and finishes at once.
    EXPECT_TRUE(Give(Win(RewardId::CurrencyHc, 1)).IsCompleted());
    EXPECT_THAT(neighbours.shownRewards, testing::SizeIs(3));
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(RewardsTest, AreDoubledOnce)
{
    auto given = Win({{RewardId::CurrencySc, 100, {}, {}}, {RewardId::SeasonPoints, 4, {}, {}}, {RewardId::LootBoxCommon, 1, {}, {}}});
    auto before = Has();
    auto& model = game.Resolve<Backend::BackendModel>();
    model.HasConnection.SetValue(false);
    // A refusal for want of a connection must not use up the one doubling, since the same id
    // succeeds further down.
    EXPECT_FALSE(Wait(rewards.DoubleRewardsAsync(given.RewardId)));
    EXPECT_EQ(Has(), before);
    model.HasConnection.SetValue(true);

    auto doubled = Wait(rewards.DoubleRewardsAsync(given.RewardId));
    ASSERT_TRUE(doubled);
    // The result holds the new totals, not the additional part: 100 coins become 200, while season
    // points stay at 4. Win had already given the first 100, so the stored amount rises by only
    // 100 more.
    EXPECT_THAT(doubled->PlainRewards,
                ElementsAre(RewardData{RewardId::CurrencySc, 200, "", ""}, RewardData{RewardId::SeasonPoints, 4, "", ""}));
    EXPECT_THAT(doubled->LootBoxes, testing::SizeIs(2));
    before[SoftCurrencyId] += 100;
    EXPECT_EQ(Has(), before);
    EXPECT_EQ(Sees(), before);

    // The doubled rewards have an id of their own, and it is refused like the first one. Otherwise
    // 100 could grow to 200, 400 and so on.
    for (auto id : {given.RewardId, doubled->RewardId}) EXPECT_FALSE(Wait(rewards.DoubleRewardsAsync(id)));
    EXPECT_EQ(Has(), before);
    EXPECT_THAT(complaints, testing::Each(HasSubstr("doubled before")));
}

TEST_F(RewardsTest, HaveANameAndAPicture)
{
    // What the two strings mean depends on the kind. A position with a rarity gives "Epic Keeper",
    // a rarity alone gives "Legendary player".
    std::map<RewardId, std::pair<std::string, std::string>> parameters{{RewardId::Character, {"ch_05", "Rare"}},
                                                                       {RewardId::CharacterAtPosition, {"Goalkeeper", "Epic"}},
                                                                       {RewardId::CharacterRandom, {"Legendary", ""}},
                                                                       {RewardId::VanityItem, {"headwear_e_07", ""}}};
    std::set<std::string> names;
    // Goes through the enumerators themselves, so a new kind of reward is tested without a change
    // here, unless it needs parameters in the map above.
    auto kinds = EnumeratorsOf(RewardId{});
    for (auto& [name, number] : kinds) {
        auto id = static_cast<RewardId>(number);
        if (id == RewardId::None || id == RewardId::ArenaStage) continue;
        SCOPED_TRACE(name);
        // For a kind that is not in the map, operator[] inserts a pair of empty strings, which
        // serves as "no parameters".
        auto& [first, second] = parameters[id];
        RewardData data{id, 1, first, second};
        auto reward = rewards.GetRewardFromData(data);
        names.insert(rewards.GetRewardName(data));
        EXPECT_NE(rewards.GetRewardIcon(*reward), Rewards::RewardIcon());
        EXPECT_GT(rewards.GetFlyingRewardBatchSize(*reward), 0);
    }
    // The set drops duplicates, so two kinds with the same name would make it too small. The 2
    // stands for the skipped None and ArenaStage.
    EXPECT_EQ(names.size(), kinds.size() - 2);
    EXPECT_THAT(names, testing::IsSupersetOf({"Epic Keeper", "Legendary player", "Training books", "Coins", "Magic Chest"}));
}

}  // namespace
