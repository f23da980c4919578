#include "tests/backend_rules/rules_test.h"

#include <set>

namespace {
template <class Entry, class Key> void ExpectUnique(const std::vector<Entry>& entries, Key Entry::* key)
{
    std::set<Key> keys;
    for (auto& entry : entries) EXPECT_TRUE(keys.insert(entry.*key).second) << "twice in the player's state: " << entry.*key;
}
}  // namespace

void RulesTest::CheckState(const UserData& before, const BackendResponse<>& answer)
{
    if (!store.live) return;
    auto& state = State();
    EXPECT_EQ(Engine::ToJson(state), store.saved) << "the live state is not the saved one";
    if (answer.UserDataDiff) {
        auto changes = Tarnwick::Pellaro::BackendLogic::UserDataHelper::CreateDiff(before, state);
        EXPECT_EQ(Engine::ToJson(*answer.UserDataDiff), Engine::ToJson(changes)) << "the answer tells other changes than were made";
    }
    ExpectUnique(state.InventoryUserData->ItemsData, &Tarnwick::BackendModel::Inventory::InventoryItemData::Id);
    ExpectUnique(state.CharacterItemsUserData->Data, &Tarnwick::BackendModel::Characters::CharacterItemUserData::ItemIndex);
    ExpectUnique(state.VanityItemsUserData->ItemsData, &Tarnwick::BackendModel::VanityItems::VanityItemData::Id);
    ExpectUnique(state.DailyQuestsUserData->Quests, &Tarnwick::BackendModel::DailyQuests::DailyQuestUserData::QuestId);
    for (auto& item : state.InventoryUserData->ItemsData) EXPECT_GE(item.Amount, 0) << item.Id;
    EXPECT_LE(state.RewardsUserData->LastRewards.size(), 5);
}
