#pragma once
#include "meta/characters/cards/characters_model.h"
#include "meta/game/backend_record.h"

namespace Tarnwick::Pellaro::Characters {

// Keeps the cards in step with the player's state: adds new ones, removes merged ones, and updates level and rarity of the others.
class CharactersItemsHandleBackendDataSystem : public BackendRecordSystem<&Backend::UserData::CharacterItemsUserData> {
public:
    CharactersItemsHandleBackendDataSystem(Backend::BackendFacade& backend, CharactersModel& model, const CharactersCatalog& catalog)
        : BackendRecordSystem(backend),
          model_(model),
          catalog_(catalog)
    {
    }

private:
    using Entry = BackendModel::Characters::CharacterItemUserData;

    void Begin(const Data& whole) override;
    void Take(const Data& changed) override;
    CharacterItem Create(const Entry& entry);  // null, and an error in the log, if there is no such character
    std::vector<CharacterItem> RemoveMerged();

    CharactersModel& model_;
    const CharactersCatalog& catalog_;
};

}  // namespace Tarnwick::Pellaro::Characters
