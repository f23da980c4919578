#pragma once
#include "meta/characters/cards/characters_facade.h"
#include "meta/characters/team/team_model.h"
#include "toolkit/storage/storage_facade.h"

namespace Tarnwick::Pellaro::Team {

struct SavedLineup : SaveDataBase {
    struct Slot {
        Characters::CharacterType CharacterType{};
        int ItemIndex = CharacterItemFacade::NotOwned;  // of the card
        FIELDS(Slot, CharacterType, ItemIndex)
    };
    std::vector<Slot> TeamSlots;  // only those with a card
    FIELDS_OF(SaveDataBase, SavedLineup, TeamSlots)
};

// Fills and clears the team's positions. The lineup is saved on this device only: the backend rules don't know it. A card that is merged
// away leaves its position empty.
class TeamLineup : public Engine::IInitializable {
public:
    static constexpr auto SaveKey = "TeamModel";

    TeamLineup(TeamModel& model, const Characters::CharactersFacade& characters, StorageFacade& storage)
        : model_(model),
          characters_(characters),
          storage_(storage)
    {
    }
    void Initialize() override;

    TeamSlot* FindSlot(CharacterType type) const;  // null, and an error in the log, if there is no such position
    void Assign(const CharacterItem& card);
    void Clear(CharacterType type);

private:
    bool IsOwned(const CharacterItem& card) const { return characters_.TryGetCharacterItem(card->Index()) == card; }
    void Load();
    void Put(TeamSlot& slot, const CharacterItem& card);
    void Remove(const CharacterItem& card);
    void Save();

    TeamModel& model_;
    const Characters::CharactersFacade& characters_;
    StorageFacade& storage_;
};

}  // namespace Tarnwick::Pellaro::Team
