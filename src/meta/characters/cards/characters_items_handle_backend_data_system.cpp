/*
 * Keeps the model's map of cards in step with the backend's record. Begin adds the cards that the
 * map lacks without firing events; Take applies changes, removes cards that have left the record,
 * and then reports both. Known cards are updated in place, so anyone holding one sees its new
 * level and rarity.
 */
#include "meta/characters/cards/characters_items_handle_backend_data_system.h"

#include "framework/log/log.h"

#include <ranges>

namespace Tarnwick::Pellaro::Characters {

namespace {
// Rarity goes first, because listeners to the level may ask for the highest level, which depends
// on it.
void Follow(CharacterItemFacade& card, const BackendModel::Characters::CharacterItemUserData& entry)
{
    card.ChangeRarity(entry.Rarity);
    Engine::Guarded([&] { card.SetLevel(entry.Level); });  // this notifies screens, which may throw
}
}  // namespace

void CharactersItemsHandleBackendDataSystem::Begin(const Data& whole)
{
    for (auto& entry : whole.Data)
        if (!model_.AllCharacterItems.contains(entry.ItemIndex)) Create(entry);
}

// Fires the model's events last, when all cards are up to date.
void CharactersItemsHandleBackendDataSystem::Take(const Data& changed)
{
    std::vector<CharacterItem> created;
    // A changed entry merely names an index; the values come from the whole record.
    for (auto& entry : changed.Data) {
        auto* now = Whole().TryGetCharacterByIndex(entry.ItemIndex);  // null if it has been merged since
        if (!now) continue;
        auto owned = model_.AllCharacterItems.find(now->ItemIndex);
        if (owned != model_.AllCharacterItems.end()) Follow(*owned->second, *now);
        else if (auto card = Create(*now)) created.push_back(std::move(card));
    }
    // Runs before the events, so listeners find neither a missing new card nor a leftover merged
    // one.
    auto removed = RemoveMerged();
    for (auto& card : created) Engine::Guarded([&] { model_.OnNewItemCreated.Fire(card); });
    for (auto& card : removed) Engine::Guarded([&] { model_.OnItemRemoved.Fire(card); });
}

// Returns null, and leaves the map alone, if the character is unknown or building the card throws.
CharacterItem CharactersItemsHandleBackendDataSystem::Create(const Entry& entry)
{
    CharacterItem card;
    if (auto* character = model_.Tables->FindCharacter(entry.CharacterId))
        Engine::Guarded([&] { card = std::make_shared<CharacterItemFacade>(model_.Tables, *character, entry.ItemIndex); });
    else {
        bool isSetUp = std::ranges::count(catalog_.Characters, entry.CharacterId, &CharacterSettings::Id) > 0;
        Halvene::Log::ErrorFormat("CharacterItem with id {0} is not present in the {1}.", entry.CharacterId,
                                  isSetUp ? "balancing" : "catalog");
    }
    if (!card) return nullptr;
    Follow(*card, entry);
    // The card enters the map only once it has its rarity and level.
    return model_.AllCharacterItems[entry.ItemIndex] = card;
}

std::vector<CharacterItem> CharactersItemsHandleBackendDataSystem::RemoveMerged()
{
    // The keys are copied because the loop below takes entries out of the map.
    std::vector<int> indexes;
    std::ranges::copy(std::views::keys(model_.AllCharacterItems), std::back_inserter(indexes));
    std::vector<CharacterItem> removed;
    // With cards 1, 2 and 5 and a record of 1 and 5, card 2 is taken out. Moving its pointer keeps
    // it alive for OnItemRemoved.
    for (int index : KeysThatLeft(std::move(indexes), Whole().Data, &Entry::ItemIndex))
        removed.push_back(std::move(model_.AllCharacterItems.extract(index).mapped()));
    return removed;
}

}  // namespace Tarnwick::Pellaro::Characters
