/*
 * Checks how named calls reach the rules and what happens to the player's document around them. A
 * call runs a rule on the live document; success saves it and may answer with a diff, while a
 * refusal or an exception must leave both the live document and the saved text as they were.
 * Further tests start players from incomplete saves or after a wrong clock, and try the limits of
 * inventory amounts.
 */
#include "tests/backend_rules/rules_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro::BackendLogic;
using BackendModel::Inventory::InventorySetItemQuantityParameter;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

TEST_F(RulesTest, ANewPlayerStartsWithTheFirstItems)
{
    auto answer = Call<BackendModel::StartClientResponse>("ApplicationStartClient");
    ASSERT_FALSE(answer.IsError);
    // The first start answers with the whole document, so it carries no diff beside it.
    EXPECT_FALSE(answer.UserDataDiff);
    EXPECT_EQ(Engine::ToJson(*answer.Data->UserData), store.saved);
    EXPECT_EQ(Amount("SoftCurrency"), 50);
    EXPECT_TRUE(rules.inventory.HasItem(Document(), "LeaguePoints"));

    State().InventoryUserData->ItemsData[0].Amount = 7;  // the next start does not give the items again
    Call("ApplicationStartClient");
    EXPECT_EQ(Amount("SoftCurrency"), 7);
}

TEST_F(RulesTest, ResponsesContainOnlyChangedRecords)
{
    StartNewPlayer();
    auto answer = Call("Debug_SetItemQuantity", InventorySetItemQuantityParameter({"KeyRare", 3}));
    ASSERT_TRUE(answer.UserDataDiff);
    ASSERT_EQ(answer.UserDataDiff->InventoryUserData->ItemsData.size(), 1);
    EXPECT_EQ(answer.UserDataDiff->InventoryUserData->ItemsData[0].Id, "KeyRare");
    EXPECT_FALSE(answer.UserDataDiff->PlayerUserData);
    // After the restart the amount has to come from the save, which shows that the change was
    // written and not just answered.
    store.Restart();
    EXPECT_EQ(Amount("KeyRare"), 3);
}

// A rule that fails half-way.
struct Failing {
    enum class Way { Refuse, Throw } way;
    BackendRules& rules;

    // Changes a plain amount and a nested bundle before it fails, so a rollback that restored the
    // top level alone would be noticed.
    BackendResponse<> Run()
    {
        return rules.state.ReadAndWriteUserData([this](UserDataResource& userData) {
            rules.inventory.SetAmount(userData, "SoftCurrency", 999);
            userData->MatchUserData->ProvidedRewards->PlainRewards.clear();  // a bundle that others share
            if (way == Way::Throw) throw std::runtime_error("broken row");
            return BackendResponse<>::Fail("Not enough currency.", 1);
        });
    }
};

TEST_F(RulesTest, AFailedRuleLeavesTheStateAsItWas)
{
    StartRichPlayer();
    auto* instance = store.live.get();
    auto before = store.saved;
    Failing refusing{Failing::Way::Refuse, rules}, throwing{Failing::Way::Throw, rules};
    rules.functions.Add("Refuse", &refusing, &Failing::Run);
    rules.functions.Add("Throw", &throwing, &Failing::Run);

    EXPECT_EQ(Call("Refuse").Message, "Not enough currency.");
    EXPECT_EQ(store.saved, before);
    // A refusal is an ordinary answer and is not logged; the exception further down leaves exactly
    // one complaint with its text.
    EXPECT_THAT(complaints, IsEmpty());
    EXPECT_TRUE(Call("Throw").IsError);
    EXPECT_EQ(store.saved, before);
    EXPECT_EQ(Engine::ToJson(State()), before);
    // The document is restored in place, so pointers to it that were taken before the failure
    // still hold.
    EXPECT_EQ(store.live.get(), instance);
    EXPECT_THAT(complaints, ElementsAre(HasSubstr("broken row")));
}

TEST_F(RulesTest, AFailedStartLeavesTheStateAsItWas)
{
    using enum Application::OnLogin;
    bool isBroken = true;
    // The flag is captured by reference, so the same hook can fail, pass and fail again as the
    // test switches it.
    rules.hooks.Add(Tournament, [&](UserDataResource&) {  // the last one
        if (isBroken) throw std::runtime_error("broken row");
    });
    EXPECT_TRUE(Call("ApplicationStartClient").IsError);
    EXPECT_FALSE(store.live);  // so the next try gives a new player's items

    isBroken = false;
    StartNewPlayer();
    isBroken = true;
    now += 24 * 3600 * Engine::ticksPerSecond;
    auto before = store.saved;
    EXPECT_TRUE(Call("ApplicationStartClient").IsError);
    EXPECT_EQ(Engine::ToJson(State()), before);
}

TEST_F(RulesTest, ARecordThatASaveLacksStartsAnew)
{
    StartNewPlayer();
    const auto whole = store.saved;
    UserData lacking;
    Engine::ForEachField(lacking, [&](const auto& field, auto&) {
        SCOPED_TRACE(field.name);
        // Each round begins from the whole save, so exactly one record is missing at a time.
        store.saved = whole;
        store.Restart();
        (State().*(field.member)).reset();
        ASSERT_FALSE(Call<BackendModel::StartClientResponse>("ApplicationStartClient").IsError);
        // A match result follows the start because it works on several records, which must be
        // usable again by then.
        EXPECT_FALSE(
            Call("MatchHandleResult", BackendModel::Match::HandleResultParameters(0, BackendModel::MatchResult::Win, 5, {})).IsError);
    });
}

TEST_F(RulesTest, NothingWaitsLongerAfterTheClockWasAhead)
{
    const auto realTime = now;
    for (auto error : {hour, 30 * 24 * hour}) {
        SCOPED_TRACE(error / hour);
        now = realTime + error;
        // Without a live document the next start makes a new player, whose times are all set by
        // the clock that runs ahead.
        store.live = nullptr;
        StartNewPlayer();
        State().TournamentUserData->CurrentTournamentId = "tournament_2";
        Call("LeaguesRefreshLeagueStatus");
        Call("DailyQuestClaim", BackendModel::DailyQuests::DailyQuestClaimParameters(-1));
        Call("AdsLadderClaim", Backend::Shared::AdsLadder::AdsLadderClaimParameters(0));
        SetAmount("SeasonPoints", 300);

        // The clock goes back, so the times stored above now lie up to 30 days in the future. The
        // next start must cut such waits to their normal length.
        now = realTime;
        State().AdsLadderUserData->NextRefreshTicks = now + hour;
        StartNewPlayer();
        auto league = Call<BackendModel::League::RefreshLeagueStatusResponse>("LeaguesRefreshLeagueStatus");
        EXPECT_EQ(league.Data->StatusData->TicksLeft, 72 * hour);
        EXPECT_EQ(State().SeasonPassUserData->CurrentSeasonId, "seasonPass_0");
        EXPECT_EQ(State().SeasonPassUserData->SeasonStartTicks, now);
        EXPECT_EQ(Amount("SeasonPoints"), 300);
        for (auto& quest : State().DailyQuestsUserData->Quests) EXPECT_LE(quest.QuestUnlockTicks, now + 6 * hour);
        EXPECT_EQ(State().AdsLadderUserData->ClaimCooldownEndTicks, now + 180 * Engine::ticksPerSecond);
    }
}

TEST_F(RulesTest, CallsWithoutAMatchingRuleAreRefused)
{
    StartNewPlayer();
    EXPECT_TRUE(Call("Ping").IsError);
    EXPECT_EQ(Call("Debug_SetItemQuantity").ErrorCode, 201);  // not the parameters that the rule expects

    rules.functions.SetDebugTooling(false);
    // The same call is well formed, so the refusal comes from the debug switch alone.
    EXPECT_EQ(Call("Debug_SetItemQuantity", InventorySetItemQuantityParameter({"KeyRare", 3})).ErrorCode, 1);
    EXPECT_EQ(Amount("KeyRare"), 0);
}

TEST_F(RulesTest, InventoryAmounts)
{
    StartNewPlayer();
    auto& inventory = rules.inventory;
    auto player = Document();
    EXPECT_FALSE(inventory.TryConsumeAmount(player, "SoftCurrency", 51));
    EXPECT_TRUE(inventory.TryConsumeAmount(player, "SoftCurrency", 50));
    EXPECT_EQ(Amount("SoftCurrency"), 0);
    // Consuming more than there is stops at zero, whereas TryConsumeAmount refuses and takes
    // nothing.
    inventory.ConsumeAmount(player, "HardCurrency", 100);
    EXPECT_EQ(Amount("HardCurrency"), 0);
    inventory.ProvideAmount(player, "HardCurrency", 2'000'000'000);
    inventory.ProvideAmount(player, "HardCurrency", 2'000'000'000);
    // The sum of 4,000,000,000 does not fit an int, so the amount stays at the largest one instead
    // of wrapping round.
    EXPECT_EQ(Amount("HardCurrency"), 2'147'483'647);
    inventory.SetAmount(player, "HardCurrency", std::numeric_limits<int>::min());  // as a damaged save may hold it
    // Subtracting 1 from the smallest int would overflow, so a negative amount has to be brought
    // to zero without that subtraction.
    inventory.ConsumeAmount(player, "HardCurrency", 1);
    EXPECT_EQ(Amount("HardCurrency"), 0);
    inventory.ConsumeAmount(player, "Unknown", 1);
    // Consuming an item that the player lacks must not create an entry for it.
    EXPECT_FALSE(inventory.HasItem(player, "Unknown"));
}

}  // namespace
