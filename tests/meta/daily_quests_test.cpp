/*
 * Plays the daily quests against the backend rules and checks unlocking, claiming, progress,
 * refills and the wait for new quests. A test changes the stored player with Change or lets time
 * pass with Step, then compares what the quests facade reports. Amounts are compared twice: Has()
 * is what the player owns, Sees() is what the counters show. The fixture starts the feature while
 * its members are built, so a test begins with a running game, and events keeps the facade's
 * signals in their order.
 */
#include "engine/templates/data_files.h"
#include "meta/daily_quests/daily_quests_installer.h"
#include "meta/game/time/time_installer.h"
#include "tests/meta/player_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::BackendModel::Inventory::InventoryConstants;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct DailyQuestsTest : PlayerTest {
    // In ticks, like time.start, while Step takes seconds.
    static constexpr auto hour = 3600 * Engine::ticksPerSecond;

    // Members are built before this body runs, so the facade is running and the list exists before
    // a handler writes to it.
    DailyQuestsTest()
    {
        quests.OnQuestChanged().Subscribe([this] { events.push_back("changed"); });
        quests.OnQuestClaimed().Subscribe([this](const DailyQuests::DailyQuest&) { events.push_back("claimed"); });
        quests.OnQuestCompleted().Subscribe([this](const DailyQuests::DailyQuest&) { events.push_back("completed"); });
    }
    // Called by the initializer of quests. Time and quests are both installed before the game
    // begins.
    DailyQuests::DailyQuestsFacade& StartQuests()
    {
        Install<TimeInstaller>();
        return GameTest::Begin(Install<DailyQuests::DailyQuestsInstaller>());
    }
    void SetConnection(bool isUp) { game.Resolve<Backend::BackendModel>().HasConnection.SetValue(isUp); }
    std::vector<int> Ids()
    {
        std::vector<int> ids;
        for (auto& quest : quests.GetCurrentlyAvailableQuests()) ids.push_back(quest->Id());
        return ids;
    }
    // True pays with a video, false with hard currency.
    bool Refill(bool forVideo) { return Wait(quests.TryRefillQuestsAsync(forVideo)); }
    // Takes the last quest of the list, because completed quests are sorted to the end. The list
    // must not be empty.
    bool ClaimFirst() { return Wait(quests.ClaimQuestAsync(quests.GetCurrentlyAvailableQuests().back())).has_value(); }

    DailyQuests::DailyQuestsFacade& quests = StartQuests();
    std::vector<std::string> events;
};

TEST_F(DailyQuestsTest, OpenWithTheFifthCup)
{
    // Three played cups keep the quests locked and the fourth opens them, in time for the fifth.
    for (int played : {3, 4}) {
        Change([=](UserData& player) { player.TournamentUserData->PlayedTournamentsCount = played; });
        EXPECT_EQ(quests.AreQuestsUnlocked(), played == 4);
    }
    Change([](UserData& player) { player.TournamentUserData->PlayedTournamentsCount = 0; });
    neighbours.areTutorialsDisabled = true;
    EXPECT_TRUE(quests.AreQuestsUnlocked());
}

TEST_F(DailyQuestsTest, AreClaimedOnceAndReplaced)
{
    EXPECT_THAT(Ids(), ElementsAre(-2, -3, -4, -5, -6, -1)) << "completed quests come last";
    auto done = quests.GetCurrentlyAvailableQuests().back();
    // Neither a lost connection nor an attempt on the incomplete quest at the front may use up the
    // reward: the completed quest can still be claimed afterwards.
    SetConnection(false);
    EXPECT_FALSE(Wait(quests.ClaimQuestAsync(done)));
    SetConnection(true);
    EXPECT_FALSE(Wait(quests.ClaimQuestAsync(quests.GetCurrentlyAvailableQuests().front())));
    EXPECT_TRUE(quests.HasQuestToClaim());

    auto before = Has();
    auto rewards = Wait(quests.ClaimQuestAsync(done));
    ASSERT_TRUE(rewards);
    EXPECT_EQ(Has()[SoftCurrencyId], before[SoftCurrencyId] + 25);
    EXPECT_EQ(Has()[SeasonPointsId], 15);
    // The rewards are owned at once, but the counters stay at the old amounts until each reward is
    // unlocked.
    EXPECT_EQ(Sees(), before);
    for (auto& reward : *rewards) reward.UnlockVisualQty(false);
    EXPECT_EQ(Sees(), Has());
    EXPECT_THAT(events, ElementsAre("changed", "claimed", "changed"));

    EXPECT_FALSE(Wait(quests.ClaimQuestAsync(done)));
    EXPECT_TRUE(backend.HasConnection().Value()) << "a refused claim must not count as a lost connection";
    EXPECT_FALSE(quests.HasQuestToClaim());
    EXPECT_THAT(Ids(), ElementsAre(-2, -3, -4, -5, -6)) << "the new quest is not available yet";
    // Turns the remaining ticks into seconds and adds one, so that the step ends after the refill
    // is due.
    Step(1, double(quests.GetLeftTicksToNextRefill()) / Engine::ticksPerSecond + 1);
    EXPECT_THAT(Ids(), testing::SizeIs(6));
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(DailyQuestsTest, FollowThePlayersProgress)
{
    // Writes to the stored list, where this quest has index 2. Among the available quests it has
    // index 1, as the completed quest has moved to the end there.
    auto progress = [&](int amount) { Change([=](UserData& player) { player.DailyQuestsUserData->Quests[2].QuestProgress = amount; }); };
    auto passes = quests.GetCurrentlyAvailableQuests()[1];
    progress(9);
    EXPECT_EQ(passes->Progress(), 9);
    EXPECT_FALSE(passes->IsCompleted());
    progress(12);
    EXPECT_TRUE(passes->IsCompleted());
    EXPECT_THAT(events, ElementsAre("changed", "completed", "changed"));
}

TEST_F(DailyQuestsTest, AreRefilledWhenThereIsRoom)
{
    Win(RewardId::CurrencyHc, 90);  // now the player has 100
    // All six places are taken, so neither refill is offered until a quest has been claimed.
    EXPECT_FALSE(quests.IsAdRefillInteractable() || quests.IsHcRefillAvailable());
    ClaimFirst();
    EXPECT_TRUE(quests.IsAdRefillInteractable() && quests.IsHcRefillAvailable());
    neighbours.isVideoWatched = false;
    EXPECT_FALSE(Refill(true));
    neighbours.isVideoWatched = true;
    EXPECT_TRUE(Refill(true));
    EXPECT_EQ(Has()[HardCurrencyId], 100);
    EXPECT_THAT(Ids(), testing::SizeIs(6));

    // The video has been used for today and the price stands at 60. A day later the video is back
    // and the price is down to 20.
    EXPECT_FALSE(quests.IsAdRefillAvailable());
    EXPECT_EQ(quests.GetRefillPrice().Amount, 60);
    Step(1, 86'400);
    EXPECT_TRUE(quests.IsAdRefillAvailable());
    EXPECT_EQ(quests.GetRefillPrice().Amount, 20);

    SetConnection(false);
    // The first refill returns false, so the second is tried as well, and each shows a tooltip.
    // The two videos counted below were played before the connection was lost, and the counter
    // must not keep showing a price as paid.
    EXPECT_FALSE(Refill(false) || Refill(true));
    EXPECT_EQ(neighbours.tooltips.size(), 2u);
    EXPECT_EQ(neighbours.playedVideos.size(), 2u) << "no video may be played without a connection";
    EXPECT_EQ(Sees()[HardCurrencyId], 100);
    SetConnection(true);
    EXPECT_TRUE(Refill(false));
    EXPECT_EQ(Has()[HardCurrencyId], 80);
    EXPECT_EQ(Sees()[HardCurrencyId], 80);
}

// The backend rules use the device's clock, which is changed while the game runs.
TEST_F(DailyQuestsTest, WaitAsLongWhenTheDevicesClockChanges)
{
    // Three days forward, then six back from there, so the second round runs three days before the
    // original start.
    for (Engine::Ticks jump : {3 * 24 * hour, -6 * 24 * hour}) {
        SCOPED_TRACE(jump);
        time.start += jump;
        Change([](UserData& player) { player.DailyQuestsUserData->Quests[0].QuestProgress = 5; });
        EXPECT_TRUE(ClaimFirst());
        EXPECT_THAT(Ids(), testing::SizeIs(5));
        // A claimed quest is replaced after six hours; the extra second gets past the limit. The
        // wait must be the same after both jumps.
        Step(1, 6 * 3600 + 1);
        EXPECT_THAT(Ids(), testing::SizeIs(6));
        Change([](UserData& player) { player.DailyQuestsUserData->Quests[0].QuestProgress = 100; });
    }
}

TEST_F(DailyQuestsTest, AreSkippedWhenTheyAreNotInTheTables)
{
    Change([](UserData& player) { player.DailyQuestsUserData->Quests.push_back({777, 1, 0}); });
    // One complaint names the unknown quest, and the six known ones stay available.
    EXPECT_THAT(complaints, ElementsAre(testing::HasSubstr("777")));
    EXPECT_THAT(Ids(), testing::SizeIs(6));
}

TEST_F(DailyQuestsTest, NameTheRequiredAmount)
{
    auto settings = Engine::DataFiles::Current().Load<DailyQuests::DailyQuestsSettings>("Quests/Catalog");
    for (auto& row : rules.tables.dailyQuests.Value()) {
        // A name needs a place for the amount exactly when its row has one: with a Parameter of 0
        // the name must not contain {0}, with 10 it must.
        auto& name = EntryOf(settings->QuestsCatalog, &DailyQuests::DailyQuestData::QuestType, row.Type).DisplayName;
        EXPECT_EQ(name.find("{0}") != std::string::npos, row.Parameter > 0) << name;
    }
}

}  // namespace
