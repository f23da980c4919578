#include "data/records/characters/character_items_user_data.h"

#include "data/records/player_state/changed_entries.h"

#include <algorithm>
#include <utility>

namespace Tarnwick::BackendModel::Characters {

const CharacterItemUserData* CharacterItemsUserData::TryGetCharacterByIndex(int index) const
{
    auto found = std::ranges::find(Data, index, &CharacterItemUserData::ItemIndex);
    return found == Data.end() ? nullptr : &*found;
}

CharacterItemUserData* CharacterItemsUserData::TryGetCharacterByIndex(int index)
{
    return const_cast<CharacterItemUserData*>(std::as_const(*this).TryGetCharacterByIndex(index));
}

std::optional<CharacterItemsUserData> CharacterItemsUserData::CreateDiff(const CharacterItemsUserData& previous) const
{
    auto changed = ChangedEntries(previous.Data, Data, &CharacterItemUserData::ItemIndex,
                                  [](auto& before, auto& now) { return before.Level != now.Level || before.Rarity != now.Rarity; });
    if (changed.empty()) return std::nullopt;
    return CharacterItemsUserData{std::move(changed)};
}

}  // namespace Tarnwick::BackendModel::Characters
