/*
 * Keeps the cards in the team's slots and the saved lineup in step. Initialize restores the save
 * and then listens for removed cards. Later changes, whether from Assign, Clear or a removal, go
 * through Put, which sets the card, saves and notifies.
 */
#include "meta/characters/team/team_lineup.h"

#include "framework/log/log.h"

namespace Tarnwick::Pellaro::Team {

void TeamLineup::Initialize()
{
    Load();
    characters_.OnItemRemoved().Subscribe({this, &TeamLineup::Remove});
}

// A saved card may be gone, and its index reused. Such entries are removed from the save at once, before a new card gets the index.
void TeamLineup::Load()
{
    auto saved = storage_.GetData<SavedLineup>(SaveKey);
    if (!saved) return;
    for (auto& [type, index] : saved->TeamSlots) {
        auto slot = std::ranges::find(model_.Slots, type, &TeamSlot::CharacterType);
        auto card = characters_.TryGetCharacterItem(index);
        // An entry counts only if its slot still exists, the index leads to a card, and that card
        // has the slot's type.
        if (slot != model_.Slots.end() && card && card->CharacterType() == type) slot->Card.SetValue(card);
    }
    // Fewer filled slots than saved entries means that some were dropped: with 4 saved and 3
    // restored, the lineup is written again without the fourth.
    auto taken = std::ranges::count_if(model_.Slots, [](auto& slot) { return slot.Card.Value() != nullptr; });
    if (taken != std::ssize(saved->TeamSlots)) Save();
}

void TeamLineup::Save()
{
    SavedLineup lineup;
    for (auto& slot : model_.Slots)
        if (auto& card = slot.Card.Value()) lineup.TeamSlots.push_back({slot.CharacterType, card->Index()});
    storage_.SaveData(SaveKey, lineup);
}

TeamSlot* TeamLineup::FindSlot(CharacterType type) const
{
    auto found = std::ranges::find(model_.Slots, type, &TeamSlot::CharacterType);
    if (found != model_.Slots.end()) return &*found;
    Halvene::Log::ErrorFormat("There is no slot defined for slot type: {0}", Engine::TextOf(type));
    return nullptr;
}

void TeamLineup::Assign(const CharacterItem& card)
{
    auto* slot = IsOwned(card) ? FindSlot(card->CharacterType()) : nullptr;  // a screen may still show a card that has been merged away
    if (!slot) return;
    // Put comes first, so listeners to the event below find the card in its slot and already
    // saved.
    Put(*slot, card);
    Engine::Guarded([&] { model_.OnCharacterAssignedToSlot.Fire(card); });
}

void TeamLineup::Clear(CharacterType type)
{
    if (auto* slot = FindSlot(type)) Put(*slot, nullptr);
}

void TeamLineup::Remove(const CharacterItem& card)
{
    for (auto& slot : model_.Slots)
        if (slot.Card.Value() == card) Put(slot, nullptr);
}

void TeamLineup::Put(TeamSlot& slot, const CharacterItem& card)
{
    // Save reads the slots, so the card must be set before it; the event comes last, when model
    // and storage agree.
    SetSafely(slot.Card, card);
    Save();
    Engine::Guarded([&] { model_.OnSlotsContentChanged.Fire(); });
}

}  // namespace Tarnwick::Pellaro::Team
