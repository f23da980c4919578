/*
 * Plays one player's story through backend calls and checks after each that three views agree: the
 * live state, the JSON last given to SaveUserData, and a client copy built from the start response
 * and the diffs heard since. StartGame has to come first because it fills that copy. Later
 * requests go through Call, which removes from the copy what the request used up and then
 * compares. The test is one long sequence, so each step depends on the cards, coins and rounds
 * left by those before it.
 */
#include "data/records/general/random_helper.h"
#include "tests/backend/backend_test.h"
#include "tests/support/sound_state.h"

using namespace Tarnwick;
using namespace Tarnwick::BackendModel;
using namespace Tarnwick::BackendModel::Characters;

namespace {

using UserData = Tarnwick::BackendModel::UserData::UserData;

// The player's lists as known to a client that received the first response and, since then, only the changes.
struct Listener {
    // Lists are merged entry by entry, while match and tournament data replace the old record, so
    // a diff must carry those two complete.
    void Hear(const UserData& diff)
    {
        Take(diff, &UserData::InventoryUserData, &Inventory::InventoryUserData::ItemsData, &Inventory::InventoryItemData::Id);
        Take(diff, &UserData::CharacterItemsUserData, &CharacterItemsUserData::Data, &CharacterItemUserData::ItemIndex);
        Take(diff, &UserData::VanityItemsUserData, &VanityItems::VanityItemsUserData::ItemsData, &VanityItems::VanityItemData::Id);
        Take(diff, &UserData::DailyQuestsUserData, &DailyQuests::DailyQuestsUserData::Quests, &DailyQuests::DailyQuestUserData::QuestId);
        if (diff.MatchUserData) known.MatchUserData = diff.MatchUserData;
        if (diff.TournamentUserData) known.TournamentUserData = diff.TournamentUserData;
    }
    // A diff does not show what leaves a list. The client knows it from its own request.
    void Forget(const RequestParameters&) {}
    // Runs after the diff of the same call was merged, so the quest that takes the free place must
    // have another id or it would be erased here too.
    void Forget(const DailyQuests::DailyQuestClaimParameters& claim)
    {
        std::erase_if(known.DailyQuestsUserData->Quests, [&](auto& quest) { return quest.QuestId == claim.QuestId; });
    }
    void Forget(const CharacterItemMergeParameters& merge)
    {
        for (int index : merge.OtherItemIndexes)
            std::erase_if(known.CharacterItemsUserData->Data, [&](auto& card) { return card.ItemIndex == index; });
    }
    // Comparing as JSON makes the order of entries count as well. Take appends what is new, so the
    // real state must also hold new entries at the end.
    void ExpectToKnow(const UserData& state) const
    {
        auto compare = [](auto& heard, auto& real) { EXPECT_EQ(Engine::ToJson(heard), Engine::ToJson(real)); };
        compare(known.InventoryUserData, state.InventoryUserData);
        compare(known.CharacterItemsUserData, state.CharacterItemsUserData);
        compare(known.VanityItemsUserData, state.VanityItemsUserData);
        compare(known.DailyQuestsUserData->Quests, state.DailyQuestsUserData->Quests);
        compare(known.MatchUserData, state.MatchUserData);
        compare(known.TournamentUserData, state.TournamentUserData);
    }
    UserData known;

private:
    // Replaces entries with the same key and appends the rest: known A, B and a diff of B, C give
    // A, the new B, C. The known record is dereferenced unchecked, so it must exist before a diff
    // touches it.
    template <class Record, class Entry, class Key>
    void Take(const UserData& diff, std::optional<Record> UserData::* record, std::vector<Entry> Record::* list, Key Entry::* key)
    {
        if (!(diff.*record)) return;
        auto& entries = (*(known.*record)).*list;
        for (auto& changed : (*(diff.*record)).*list) {
            auto found = std::ranges::find(entries, changed.*key, key);
            if (found == entries.end()) entries.push_back(changed);
            else *found = changed;
        }
    }
};

// One player, who reaches the rules only through calls.
struct PlayerLifeTest : BackendTest {
    PlayerLifeTest()
    {
        RandomHelper::Seed(1);
        backend.OnNewUserDataDiff().Subscribe([this](const UserData& diff) { client.Hear(diff); });
    }
    // Keeps text rather than the pointer, so a change made to the state after the save shows up as
    // a difference in Call.
    void SaveUserData(const std::shared_ptr<UserData>& state) override { saved = Engine::ToJson(*state); }
    const UserData& State() { return *model.UserData.Value(); }

    // With a save at hand, the user data is rebuilt from its text under the new id, so the second
    // start sees only what was saved.
    void StartGame(const std::string& playerId)
    {
        model.PlayerId = playerId;
        if (!saved.empty()) model.UserData.SetValue(std::make_shared<UserData>(Engine::FromJson<UserData>(saved)));
        auto start = calls.CallMethod<StartClientResponse>("ApplicationStartClient", std::make_shared<StartClientParameters>());
        auto answer = start.await_resume();
        ASSERT_FALSE(answer.IsError);
        model.UserData.SetValue(answer.Data->UserData);
        client.known = State();
        Call("BackendSetClientConfig", BackendSetClientConfigParameters());
    }
    // The answer is read without suspending, so the call must have finished by then. A failed
    // check does not stop the caller, who gets a default Data if there is none. Forget is chosen
    // by the static type of the parameters; requests without an overload of their own reach the
    // empty one.
    template <class Data = EmptyParameters, class Parameters> Data Call(const std::string& name, const Parameters& parameters)
    {
        auto call = backend.CallMethod<Data>(name, parameters, Backend::BackendCallLockUiType::Silent);
        auto answer = call.await_resume();
        EXPECT_FALSE(answer.IsError) << name << ": " << answer.Message.value_or("");
        client.Forget(parameters);
        client.ExpectToKnow(State());
        SoundState::Expect(State());
        EXPECT_EQ(Engine::ToJson(State()), saved);
        return answer.Data.value_or(Data());
    }
    Match::HandleResultResponse Win(int round)
    {
        Match::MatchDetailedResults details{.MatchDuration = 90, .ScoredGoals = 3};
        return Call<Match::HandleResultResponse>("MatchHandleResult", Match::HandleResultParameters(round, MatchResult::Win, 5, details));
    }
    void Buy(const std::string& offer, Shop::ShopCostType cost)
    {
        Call<Shop::PurchaseOfferResponse>("ShopPurchaseOffer", Shop::PurchaseOfferParameters(offer, cost, Shop::ShopOfferType::Regular));
    }
    void CollectOfSeason(int reward)
    {
        Call<SeasonPass::SeasonPassCollectRewardResponse>("SeasonPassCollectReward", SeasonPass::SeasonPassCollectRewardParameters(reward));
    }

    int Amount(std::string_view id)
    {
        for (auto& item : State().InventoryUserData->ItemsData)
            if (item.Id == id) return item.Amount;
        return 0;
    }
    std::vector<int> CardsOf(std::string_view characterId)
    {
        std::vector<int> indexes;
        for (auto& card : State().CharacterItemsUserData->Data)
            if (card.CharacterId == characterId) indexes.push_back(card.ItemIndex);
        return indexes;
    }

    Listener client;
    std::string saved;
};

TEST_F(PlayerLifeTest, FromTheFirstMatchToALeagueAndToAnotherAccount)
{
    StartGame("first");
    Call<DailyQuests::DailyQuestClaimResponse>("DailyQuestClaim", DailyQuests::DailyQuestClaimParameters(-1));

    Match::HandleResultResponse last;
    // Three tournaments of one, two and three rounds make six wins, with the round counted from
    // zero in each.
    for (int rounds : {1, 2, 3})
        for (int round = 0; round < rounds; ++round) last = Win(round);
    EXPECT_EQ(State().TournamentUserData->CurrentTournamentId, "tournament_3");
    EXPECT_EQ(Amount("KeyRare"), 1);
    ASSERT_TRUE(last.StatusData);
    // Three wins at 3 points each; the end of the test sees the same 3 for a single win.
    EXPECT_EQ(last.StatusData->CurrentPoints, 9);  // the league began after the second tournament
    EXPECT_EQ(Amount("LeaguePoints"), 9);

    int round = 0;
    // The value of round is needed after the loop: the win after the second start has to go on in
    // this tournament where these wins stopped.
    for (; State().PlayerUserData->Level == 0 && round < 2; ++round) Win(round);
    ASSERT_EQ(State().PlayerUserData->Level, 1);
    Call<Player::ClaimLevelUpRewardsResponse>("PlayerClaimLevelUpRewards", Player::ClaimLevelUpRewardsParameters(1));
    EXPECT_EQ(Amount("SkillTokens"), 2);  // one for the second tournament

    CollectOfSeason(3);
    auto merged = CardsOf("ch_07").at(0);  // won with the second tournament
    auto others = CardsOf("ch_03");
    ASSERT_EQ(others.size(), 3);
    // One of the cards to be used up is raised first, so that the merge has a level to refund. The
    // coins are read after this payment, which is why the refund shows as exactly one more.
    Call<CharacterUpgradeResponseData>("CharacterItemUpgrade", CharacterItemUpgradeParameters(others[0], 1));
    int coins = Amount("SoftCurrency");
    Call<CharacterItemMergeResponseData>("CharacterItemsMerge", CharacterItemMergeParameters(merged, {others[0], others[1]}));
    EXPECT_EQ(Amount("SoftCurrency"), coins + 1);
    EXPECT_EQ(State().CharacterItemsUserData->TryGetCharacterByIndex(merged)->Rarity, Pellaro::RarityType::Rare);

    auto cards = State().CharacterItemsUserData->Data.size();
    Buy("hc_pack_0", Shop::ShopCostType::Free);
    Buy("lootbox_0", Shop::ShopCostType::Hc);
    EXPECT_EQ(State().CharacterItemsUserData->Data.size(), cards + 1);

    int points = Amount("LeaguePoints");
    StartGame("second");
    last = Win(round);
    ASSERT_TRUE(last.StatusData);
    EXPECT_EQ(last.StatusData->CurrentPoints, points + 3);
    // CurrentPlace is a zero-based position in Entries, and the entry there must carry the new id
    // although the points were won under the old one.
    EXPECT_EQ(last.StatusData->Entries.at(static_cast<std::size_t>(last.StatusData->CurrentPlace)).Id, "second");
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace
