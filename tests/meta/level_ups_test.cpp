/*
 * Follows experience into level-ups and checks the real level against the displayed one.
 * Experience raises the real level at once, while the displayed level, the counters and the bar
 * wait until ShowLevelUp has run its screen. The neighbours of the fixture stand in for that
 * screen: a test opens one, looks at the state in between and then completes it. The connection
 * can be cut to see that a failed payment leaves the level-up pending.
 */
#include "tests/meta/player_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::BackendModel::Inventory::InventoryConstants;
using Player::PlayerExperience;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

struct LevelUpsTest : PlayerTest {
    using Levels = std::pair<int, int>;  // the real one and the displayed one
    Levels Level() { return {player->Level().QtyValue(), player->Level().VisualQty().Value()}; }
    void SetConnection(bool isUp) { game.Resolve<Backend::BackendModel>().HasConnection.SetValue(isUp); }

    // A pointer, so that it can be set again after NextRun has replaced the facade.
    Player::PlayerFacade* player = &Get<Player::PlayerFacade>();
};

TEST_F(LevelUpsTest, ArePaidAtOnceAndShownInOrder)
{
    std::vector<int> seen;
    player->Level().VisualQty().Subscribe([&](const int& level) { seen.push_back(level); });
    // The first three levels cost 65, 70 and 75, so 240 points reach level 3 with 30 left over.
    Win(RewardId::Exp, 65 + 70 + 75 + 30);
    EXPECT_EQ(Level(), Levels(3, 0));
    EXPECT_EQ(player->PlayerData().Level(), 3);
    EXPECT_EQ(player->PendingLevelUps(), 3);

    auto before = Has();
    auto screen = neighbours.openScreen.emplace();
    // The second call waits behind the open screen, yet its rewards are paid already: 20 for each
    // of the two levels makes 40. The counters stay as they were.
    auto first = player->ShowLevelUp(), second = player->ShowLevelUp();
    EXPECT_EQ(Has()[SoftCurrencyId], before[SoftCurrencyId] + 40);
    EXPECT_EQ(Sees(), before);
    EXPECT_THAT(neighbours.shownLevels, ElementsAre(1));
    EXPECT_THAT(neighbours.levelUpRewards->Rewards, testing::SizeIs(3));

    // The second level-up opens its screen as soon as the first completes, so the new one has to
    // be in place before that.
    auto next = neighbours.openScreen.emplace();
    screen.Complete();
    EXPECT_TRUE(first.IsCompleted());
    EXPECT_EQ(Level(), Levels(3, 1));
    EXPECT_EQ(Sees()[SoftCurrencyId], before[SoftCurrencyId] + 20);

    auto third = player->ShowLevelUp();
    // Loading releases the waiting calls. Level 3 never gets a screen of its own, but it is still
    // displayed and paid, so nothing stays locked.
    neighbours.loadingShown.Fire();  // the screens are gone without having completed
    EXPECT_TRUE(second.IsCompleted() && third.IsCompleted());
    EXPECT_THAT(neighbours.shownLevels, ElementsAre(1, 2));
    EXPECT_THAT(seen, ElementsAre(1, 2, 3));
    EXPECT_EQ(Sees(), Has());
    // The list must exist and be empty; a missing list would not match.
    EXPECT_THAT(Player().PlayerUserData->PendingLevelsToReward, testing::Optional(IsEmpty()));
    EXPECT_THAT(complaints, IsEmpty());

    Wait(player->ShowLevelUp());
    EXPECT_THAT(complaints, ElementsAre(HasSubstr("No pending level ups")));
}

TEST_F(LevelUpsTest, WaitForTheConnection)
{
    Win(RewardId::Exp, 65 + 70);
    auto before = Has();
    SetConnection(false);
    // Without a connection the screen appears, but its rewards are marked as failed and the level
    // stays pending, so the same call can be made again.
    Wait(player->ShowLevelUp());
    EXPECT_TRUE(neighbours.levelUpRewards->HasFailed);
    EXPECT_EQ(Has(), before);
    EXPECT_EQ(Level(), Levels(2, 0));
    EXPECT_EQ(player->PendingLevelUps(), 2);

    auto screen = neighbours.openScreen.emplace();
    auto shown = player->ShowLevelUp();
    EXPECT_EQ(neighbours.shownLevels.back(), 1) << "the same level-up must be shown again";
    SetConnection(true);
    auto rewards = neighbours.levelUpRewards;
    // Claiming twice, as with two quick taps, must pay only once: 20 and not 40.
    for (int tap = 0; tap < 2; ++tap) Wait(player->ClaimRewardsForLevel(1, rewards, Backend::BackendCallLockUiType::None));
    EXPECT_FALSE(rewards->HasFailed);
    EXPECT_EQ(Sees(), before);
    screen.Complete();
    EXPECT_EQ(Has()[SoftCurrencyId], before[SoftCurrencyId] + 20);
    EXPECT_EQ(Sees(), Has());
    EXPECT_EQ(Level(), Levels(2, 1));

    NextRun();
    Start();
    player = &Get<Player::PlayerFacade>();
    // The displayed level is kept between runs, so the level-up already seen does not come back
    // and only one of the two is left.
    EXPECT_EQ(Level(), Levels(2, 1));
    EXPECT_EQ(player->PendingLevelUps(), 1);
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(LevelUpsTest, FillTheBarOfExperience)
{
    auto& bar = player->DisplayExp();
    auto& rewards = Get<Rewards::RewardsFacade>();
    Win(RewardId::Exp, 40);
    EXPECT_EQ(bar.Value(), (PlayerExperience{40, 65}));
    // The 30 points are in the inventory now, 70 in all, but the bar holds them back until the
    // result is unlocked. Its upper end is already that of the next level, 70 instead of 65.
    auto won = rewards.ProvideAllRewards(Win(RewardId::Exp, 30), "match_end", Rewards::AccrualType::Earned);
    EXPECT_EQ(bar.Value(), (PlayerExperience{40, 70}));
    won[0].UnlockVisualQty(10);
    EXPECT_EQ(bar.Value(), (PlayerExperience{50, 70}));
    won[0].UnlockVisualQty(true);
    // Unlocking the rest would give 70 of 70, so the bar stops one short. Showing the level-up
    // then takes off the 65 that the level cost and leaves 5.
    EXPECT_EQ(bar.Value(), (PlayerExperience{69, 70})) << "never full before the level-up is shown";
    Wait(player->ShowLevelUp());
    EXPECT_EQ(bar.Value(), (PlayerExperience{5, 70}));
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(LevelUpsTest, CountAlsoWhenTheBarCannotBeShown)
{
    // The bar's subscriber throws on every change. Neither the level nor the payment may depend on
    // it.
    player->DisplayExp().Subscribe([] { throw std::runtime_error("no bar"); });
    Win(RewardId::Exp, 65 + 70);
    EXPECT_EQ(Level(), Levels(2, 0));
    EXPECT_EQ(player->PendingLevelUps(), 2);
    Wait(player->ShowLevelUp());
    EXPECT_EQ(Level(), Levels(2, 1));
    EXPECT_EQ(Sees(), Has());
}

}  // namespace
