// What must be true of every player's state, whatever the rules have done to it.
#pragma once
#include "data/records/player_state/user_data.h"

#include <gtest/gtest.h>

#include <set>

namespace SoundState {

// The key is a pointer to a member, so one function serves entries whose identifiers differ in
// name and type. That type has to be ordered for the set and printable for the message.
template <class Entry, class Key> void ExpectUnique(const std::vector<Entry>& entries, Key Entry::* key)
{
    std::set<Key> keys;
    for (auto& entry : entries) EXPECT_TRUE(keys.insert(entry.*key).second) << "twice in the player's state: " << entry.*key;
}

// Five parts of the state are read through -> without a check, so they must be there before the
// call. The checks are expectations, so one broken rule does not hide the next.
inline void Expect(const Tarnwick::BackendModel::UserData::UserData& state)
{
    namespace Model = Tarnwick::BackendModel;
    ExpectUnique(state.InventoryUserData->ItemsData, &Model::Inventory::InventoryItemData::Id);
    ExpectUnique(state.CharacterItemsUserData->Data, &Model::Characters::CharacterItemUserData::ItemIndex);
    ExpectUnique(state.VanityItemsUserData->ItemsData, &Model::VanityItems::VanityItemData::Id);
    ExpectUnique(state.DailyQuestsUserData->Quests, &Model::DailyQuests::DailyQuestUserData::QuestId);
    for (auto& item : state.InventoryUserData->ItemsData) EXPECT_GE(item.Amount, 0) << item.Id;
    EXPECT_LE(state.RewardsUserData->LastRewards.size(), 5);
}

}  // namespace SoundState
