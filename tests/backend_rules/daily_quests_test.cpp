/*
 * Tests the life of a daily quest: events advance it, a claim pays it out and puts a locked quest
 * in its place, and a refill brings openings forward. The tests write quests straight into the
 * state, send requests or report events to rules.dailyQuests, and read back progress and opening
 * hours.
 */
#include "data/records/daily_quests/daily_quests_helper.h"
#include "tests/backend_rules/rules_test.h"

#include <map>

using namespace Tarnwick;
using namespace Tarnwick::BackendModel::DailyQuests;
using testing::ElementsAre;

namespace {

struct DailyQuestsTest : RulesTest {
    DailyQuestsTest()
    {
        StartNewPlayer();
        State().PlayerUserData->IsTutorialDisabled = true;
    }
    std::vector<DailyQuestUserData>& Quests() { return State().DailyQuestsUserData->Quests; }
    std::vector<int> Progress()
    {
        std::vector<int> progress;
        for (auto& quest : Quests()) progress.push_back(quest.QuestProgress);
        return progress;
    }
    // Hours count from the midnight in today, not from now, so results stay comparable after a
    // test moves the clock. An open quest gives 0, and parts of an hour are cut off.
    std::vector<Engine::Ticks> HoursUntilOpen()
    {
        std::vector<Engine::Ticks> hours;
        for (auto& quest : Quests()) hours.push_back(quest.QuestUnlockTicks ? (quest.QuestUnlockTicks - today) / hour : 0);
        return hours;
    }
    auto Claim(int id) { return Call<DailyQuestClaimResponse>("DailyQuestClaim", DailyQuestClaimParameters(id)); }
    auto Refill(bool adWatched) { return Call<DailyQuestRefillResponse>("DailyQuestRefill", DailyQuestRefillParameters(adWatched)); }

    // Midnight of the day on which the test begins; it is fixed at construction and does not
    // follow later changes of now.
    Engine::Ticks today = now - now % (24 * hour);
};

TEST_F(DailyQuestsTest, ANewPlayerCanClaimTheFirstQuest)
{
    ASSERT_EQ(Quests().size(), 6);
    auto money = Amount("SoftCurrency");
    auto answer = Claim(-1);
    ASSERT_FALSE(answer.IsError);
    EXPECT_EQ(answer.Data->RewardsData->PlainRewards.size(), 2);
    EXPECT_EQ(Amount("SoftCurrency"), money + 25);
    EXPECT_EQ(Amount("SeasonPoints"), 15);
    EXPECT_EQ(State().RewardsUserData->LastRewards.size(), 1);
    // Still six, because a new quest has taken the place of the claimed one.
    EXPECT_EQ(Quests().size(), 6);

    EXPECT_EQ(Claim(-1).Message, "tried to claim wrong quest (-1)");
    EXPECT_EQ(Claim(-2).Message, "tried to claim not completed quest (0/2 (-2)");
    EXPECT_EQ(Claim(-2).ErrorCode, 500);
}

TEST_F(DailyQuestsTest, AClaimedQuestIsFollowedByOneOfTheNextFreeSlot)
{
    struct Case {
        double time;
        std::size_t waiting;
        int opensAt;
    };
    // Slots open every six hours and take two quests each. At 13.5 hours the next is 18: with none
    // or one waiting the new quest goes there, with two it moves to 24, with four to 30. At
    // exactly 0 the slot is 6, not the one just beginning.
    for (auto& [time, waiting, opensAt] :
         std::initializer_list<Case>{{13.5, 0, 18}, {13.5, 1, 18}, {13.5, 2, 24}, {13.5, 4, 30}, {19, 0, 24}, {0, 0, 6}}) {
        now = today + static_cast<Engine::Ticks>(time * hour);
        Quests() = {{1, 3, 0}, {2, 0, 0}, {3, 0, 0}, {4, 0, 0}, {9, 0, 0}, {10, 0, 0}};
        // Starts at 1 because quest 0 is the one being claimed. One tick ahead is enough to count
        // as waiting, as the number of locked quests decides the slot here and not their times.
        for (std::size_t i = 1; i <= waiting; ++i) Quests()[i].QuestUnlockTicks = now + 1;
        ASSERT_FALSE(Claim(1).IsError);
        EXPECT_EQ(HoursUntilOpen().back(), opensAt) << time << " with " << waiting;
    }
}

TEST_F(DailyQuestsTest, NewQuestsAreMixedAndNotTheOneJustClaimed)
{
    std::map<DailyQuestDifficulty, int> drawn;
    for (int i = 0; i < 150; ++i) {
        auto& oldest = Quests().front();
        // Copied before the claim, which removes the quest and leaves the reference invalid.
        auto id = oldest.QuestId;
        // High enough to complete the quest. The clock stands still in this loop, so the later
        // passes claim quests that have not opened yet; progress alone decides.
        oldest.QuestProgress = 1000;
        ASSERT_FALSE(Claim(id).IsError);
        EXPECT_NE(Quests().back().QuestId, id);
        std::map<DailyQuestDifficulty, int> held;
        for (auto& quest : Quests())
            ++held[DailyQuestHelper::GetQuestBalancing(quest.QuestId, rules.tables.dailyQuests.Value())->Difficulty];
        EXPECT_LE(held[DailyQuestDifficulty::Medium], 2);
        EXPECT_LE(held[DailyQuestDifficulty::Hard], 1);
        EXPECT_LE(held[DailyQuestDifficulty::Ultra], 1);
        ++drawn[DailyQuestHelper::GetQuestBalancing(Quests().back().QuestId, rules.tables.dailyQuests.Value())->Difficulty];
    }
    // Has to come before the next check, since reading a map with brackets would add a missing
    // difficulty and change the size.
    EXPECT_EQ(drawn.size(), 4);
    EXPECT_GT(drawn[DailyQuestDifficulty::Easy], drawn[DailyQuestDifficulty::Ultra]);
}

TEST_F(DailyQuestsTest, TheFirstRefillOfADayIsCheaper)
{
    // Pays for 20 and then 60, which leaves 59, one short of another 60.
    SetAmount("HardCurrency", 139);
    EXPECT_FALSE(Refill(false).IsError);
    EXPECT_EQ(Amount("HardCurrency"), 119);
    EXPECT_FALSE(Refill(false).IsError);
    EXPECT_EQ(Amount("HardCurrency"), 59);
    EXPECT_EQ(Refill(false).Message, "not enough hc amount 60 in inventory");
    // The ad is refused although only paid refills came before it; the next day it works again and
    // costs nothing.
    EXPECT_EQ(Refill(true).Message, "player already used ad to refill missions today, returns error");

    now = today + 24 * hour;
    EXPECT_FALSE(Refill(true).IsError);
    EXPECT_EQ(Amount("HardCurrency"), 59);
}

TEST_F(DailyQuestsTest, ARefillOpensWaitingQuestsAndFillsFreePlaces)
{
    auto noon = today + 12 * hour;
    Quests() = {{1, 0, 0}, {2, 0, noon + 12 * hour}, {3, 0, noon}, {4, 0, noon + 6 * hour}, {9, 0, noon}, {10, 0, noon + 6 * hour}};
    ASSERT_FALSE(Refill(true).IsError);
    // The quests of the earliest slot, at 12, open at once, and the others move up by one slot: 24
    // becomes 18 and 18 becomes 12.
    EXPECT_THAT(HoursUntilOpen(), ElementsAre(0, 18, 0, 12, 0, 12));

    // A day later, because a refill by ad is not granted twice in one day. This time nothing
    // waits, and the missing sixth quest is added already open.
    now += 24 * hour;
    Quests().pop_back();
    for (auto& quest : Quests()) quest.QuestUnlockTicks = 0;
    ASSERT_FALSE(Refill(true).IsError);
    EXPECT_THAT(HoursUntilOpen(), ElementsAre(0, 0, 0, 0, 0, 0));
}

TEST_F(DailyQuestsTest, EventsAdvanceTheQuestsOfTheirType)
{
    using enum BackendModel::MatchResult;
    auto player = Document();
    auto hold = [&](std::initializer_list<int> ids) {
        Quests().clear();
        for (auto id : ids) Quests().push_back({id, 0, 0});
    };
    // The counts differ from each other so that the progress shows which one a quest follows: 7
    // can only be the passes, 4 the scored goals.
    BackendModel::Match::MatchDetailedResults details{
        .TeamGoalScored = 2, .Passes = 7, .KickOuts = 3, .MatchDuration = 100, .Ko = true, .ScoredGoals = 4};
    const std::initializer_list<int> matchQuests{1, 9, 13, 17, 21, 25, 43, 47, 48, 29};

    hold(matchQuests);
    // The first match played does not advance any quest; the second does.
    State().MatchUserData->PlayedMatchesCount = 1;
    rules.dailyQuests.UpdateMatchQuests(player, {0, Win, 0, details});
    EXPECT_THAT(Progress(), testing::Each(0));
    State().MatchUserData->PlayedMatchesCount = 2;
    rules.dailyQuests.UpdateMatchQuests(player, {0, Win, 0, details});
    EXPECT_THAT(Progress(), ElementsAre(3, 7, 1, 4, 2, 1, 1, 1, 0, 0));  // 100 seconds are not below 100
    hold(matchQuests);
    rules.dailyQuests.UpdateMatchQuests(player, {0, Walkover, 0, details});
    // A walkover still counts what was done on the pitch, but the three quests that had gained 1
    // from the win after those stay at 0.
    EXPECT_THAT(Progress(), ElementsAre(3, 7, 1, 4, 2, 0, 0, 0, 0, 0));

    hold({29, 777, 41, 42, 33, 37, 30});  // one that no table has
    Quests().back().QuestUnlockTicks = now + 1;
    for (auto* box : {"Common", "Rare", "Epic"}) rules.dailyQuests.UpdateLootBoxQuests(player, box);
    rules.dailyQuests.UpdateCharacterMergeQuests(player);
    // Quest 29 counts all three boxes, 41 and 42 one each. The unknown 777 is passed over without
    // harm to those after it, and 30 stays at 0 because it is still locked.
    EXPECT_THAT(Progress(), ElementsAre(3, 0, 1, 1, 1, 0, 0));

    // With the tutorial in force, quests count only from the fourth tournament played; until here
    // the flag had lifted that limit. Position 5 is quest 37, which follows upgrades.
    State().PlayerUserData->IsTutorialDisabled = false;
    State().TournamentUserData->PlayedTournamentsCount = 3;
    rules.dailyQuests.UpdateCharacterUpgradeQuests(player);
    EXPECT_EQ(Progress()[5], 0);
    State().TournamentUserData->PlayedTournamentsCount = 4;
    rules.dailyQuests.UpdateCharacterUpgradeQuests(player);
    EXPECT_EQ(Progress()[5], 1);
}

}  // namespace
