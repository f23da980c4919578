// What the player does while the backend is slow to respond.
#include "meta/ads_ladder/ads_ladder_installer.h"
#include "meta/daily_quests/daily_quests_installer.h"
#include "meta/game/time/time_installer.h"
#include "meta/season_pass/season_pass_installer.h"
#include "meta/shop/shop_installer.h"
#include "tests/meta/player_test.h"
#include "tests/support/slow_host.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::BackendModel::Inventory::InventoryConstants;

namespace {

// Gives the player levels, hard currency and season points, then starts a run whose backend
// responds only when a test calls Answer. Between a call and its answer, a test can repeat the
// action, start another or end the run.
struct LateAnswersTest : PlayerTest {
    LateAnswersTest()
    {
        Player().PlayerUserData->Level = 2;
        Player().PlayerUserData->PendingLevelsToReward = {1, 2};
        Have(HardCurrencyId, 650);
        Have(SeasonPointsId, 50);
        // The new run reads the state written above. The slow host is bound before Start, so the
        // features of this run use it.
        NextRun();
        SlowHost::Bind(scene->GetContainer());
        Start();
    }
    // Writes to the stored player without telling any feature, so it is of use only before a new
    // run begins. The item must exist already.
    void Have(const char* item, int amount)
    {
        std::ranges::find(Player().InventoryUserData->ItemsData, item, &BackendModel::Inventory::InventoryItemData::Id)->Amount = amount;
    }
    // The five frames give the waiting tasks time to go on after the response.
    void Answer()
    {
        Get<SlowHost>().Answer();
        Step(5);
    }
};

TEST_F(LateAnswersTest, PayALevelOnce)
{
    auto& player = Get<Player::PlayerFacade>();
    auto before = Has();
    auto first = player.ShowLevelUp(), second = player.ShowLevelUp();  // whose screens close before the backend responds
    // Asks a third time for level 2, which the calls above already cover. All three tasks have to
    // finish, but the coins for both levels together, 40, are paid once.
    auto again = player.ClaimRewardsForLevel(2, neighbours.levelUpRewards, Backend::BackendCallLockUiType::None);
    Answer();
    EXPECT_TRUE(first.IsCompleted() && second.IsCompleted() && again.IsCompleted());
    EXPECT_EQ(Has()[SoftCurrencyId], before[SoftCurrencyId] + 40);
    EXPECT_EQ(Sees(), Has());
    EXPECT_EQ(player.Level().VisualQty().Value(), 2);
    EXPECT_EQ(player.PendingLevelUps(), 0);
}

TEST_F(LateAnswersTest, CountAMatchOnce)
{
    auto& matches = Get<Match::MatchFacade>();
    const Match::HandleResultParameters won{0, BackendModel::MatchResult::Win, 5, {}};
    // The same round reported twice counts as one match, and both callers get to an end.
    auto first = matches.HandleMatchResultAsync(won), second = matches.HandleMatchResultAsync(won);
    EXPECT_TRUE(matches.IsFetchingResult());
    Answer();
    EXPECT_TRUE(first.IsCompleted() && second.IsCompleted());
    EXPECT_TRUE(matches.LastProvidedRewards());
    EXPECT_EQ(matches.PlayedMatchesCount(), 1);

    // These are different rounds, so both count and make three with the one before. Each needs its
    // own response.
    for (int round : {1, 2}) matches.HandleMatchResultAsync({round, BackendModel::MatchResult::Win, 5, {}}).Forget();
    for (int answers = 0; answers < 2; ++answers) Answer();
    EXPECT_FALSE(matches.IsFetchingResult());
    EXPECT_EQ(matches.PlayedMatchesCount(), 3) << "a round may end before the response for the last one arrives";

    // A run that ends takes its waiting calls along: the task stays open and nothing may complain.
    auto last = matches.HandleMatchResultAsync(won);
    NextRun();  // no listener is left for the response
    EXPECT_FALSE(last.IsCompleted());
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(LateAnswersTest, BuyOneTalentAfterTheOther)
{
    auto& talents = Get<Talents::TalentsFacade>();
    talents.TryPurchasePerkAsync(talents.AllPerks()[0]).Forget();  // it is free
    Answer();
    auto& perk = talents.AllPerks()[1];
    auto before = Has();
    // What the player should have after paying for one perk. The counters show it at once, while
    // the owned amount follows with the response.
    auto left = before;
    left[SoftCurrencyId] -= perk.UnlockCostAmount();

    auto first = talents.TryPurchasePerkAsync(perk), second = talents.TryPurchasePerkAsync(perk);
    // A different talent is refused as well while the perk's purchase is under way.
    auto skill = talents.TryPurchaseSkillAsync(talents.AllSkills()[0]);
    EXPECT_TRUE(second.IsCompleted() && skill.IsCompleted()) << "one at a time";
    EXPECT_EQ(Has(), before);
    EXPECT_EQ(Sees(), left);
    Answer();
    // Both tasks are completed, so await_resume just fetches their results: the first bought the
    // perk, the second did not.
    EXPECT_TRUE(first.await_resume() && !second.await_resume());
    EXPECT_EQ(Has(), left);
    EXPECT_EQ(Sees(), left);

    auto last = talents.TryPurchasePerkAsync(talents.AllPerks()[2]);
    NextRun();  // no listener is left for the response
    EXPECT_FALSE(last.IsCompleted());
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(LateAnswersTest, GiveClaimedRewardsOnce)
{
    Install<TimeInstaller>();
    Install<DailyQuests::DailyQuestsInstaller>();
    Install<SeasonPass::SeasonPassInstaller>();
    Install<AdsLadder::AdsLadderInstaller>();
    Begin();
    // Starts the same action twice before the backend responds. The second must end at once
    // without success, and the first succeeds after the answer. The result can be a bool or an
    // optional, as only its truth is used.
    auto claim = [&](auto act) {
        auto first = act(), second = act();
        EXPECT_TRUE(second.IsCompleted() && !second.await_resume());
        Answer();
        EXPECT_TRUE(first.IsCompleted() && first.await_resume());
    };
    auto& quests = Get<DailyQuests::DailyQuestsFacade>();
    auto& season = Get<SeasonPass::SeasonPassFacade>();
    auto& ladder = Get<AdsLadder::AdsLadderFacade>();
    // The quest is picked once and kept by the lambda. Picking it again inside could give the
    // second call another quest.
    claim([&, quest = quests.GetCurrentlyAvailableQuests().back()] { return quests.ClaimQuestAsync(quest); });
    claim([&] { return season.TryCollectRewardAsync(0); });
    claim([&] { return ladder.TryClaimRewardAsync(0); });
    // Comes after the claim of a quest, which made room for a refill.
    claim([&] { return quests.TryRefillQuestsAsync(true); });

    Step(1, 180);
    // Three different features wait at the same time when the run ends, and none may finish or
    // complain.
    auto collecting = season.TryCollectRewardAsync(1);
    auto climbing = ladder.TryClaimRewardAsync(1);
    auto refilling = quests.TryRefillQuestsAsync(false);
    NextRun();  // no listener is left for the responses
    EXPECT_FALSE(collecting.IsCompleted() || climbing.IsCompleted() || refilling.IsCompleted());
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(LateAnswersTest, BuyOneOfferAfterTheOther)
{
    Install<TimeInstaller>();
    auto& shop = GameTest::Begin(Install<Shop::ShopInstaller>());
    auto buy = [&](std::size_t pack) { return shop.PurchaseRegularOffer(*shop.GetOffers(Shop::ShopGroup::ScPacks)[pack]); };
    auto paid = Has();
    // The first pack costs 100 of the 650. The counters show 550 as soon as the purchase starts,
    // but 650 are owned until the response arrives.
    paid[HardCurrencyId] = 550;

    // The same pack and another one are both refused while the first purchase waits.
    auto first = buy(0), second = buy(0), other = buy(1);
    EXPECT_TRUE(second.IsCompleted() && other.IsCompleted()) << "one at a time";
    EXPECT_EQ(Has()[HardCurrencyId], 650);
    EXPECT_EQ(Sees(), paid);
    Answer();
    EXPECT_TRUE(first.await_resume());
    paid[SoftCurrencyId] += 20'000;
    EXPECT_EQ(Has(), paid);
    EXPECT_EQ(Sees(), paid);

    auto last = buy(1);
    // With the first purchase done, a new one is accepted: it waits for the backend and is not
    // refused at once.
    EXPECT_FALSE(last.IsCompleted());
    NextRun();  // no listener is left for the response
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace
