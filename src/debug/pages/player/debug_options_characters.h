/*
 * Creates either the one card described by the fields or one for each character in the catalog,
 * using the same rarity field for both.
 */
#pragma once
#include "debug/pages/player/card_maker.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Gives the player cards.
class DebugOptions_Characters final : public CardMaker {
public:
    DebugOptions_Characters() : CardMaker("Characters", In<Game::MenuState>())
    {
        Value("CharacterId", characterId_);
        Value("RarityType", rarity_);
        Button("UnlockAllCharacters", this, &DebugOptions_Characters::UnlockAll);
        Button("CreateCharacterItem", [this] { CreateCharacterItem(characterId_, rarity_).Forget(); });
    }

private:
    Engine::Task<> UnlockAll()  // a card of each
    {
        auto* characters = Resolve<Characters::CharactersFacade>();
        if (!characters) co_return;
        std::vector<std::string> ids;
        // The IDs are copied first, so no iteration over the catalog is open while a call is
        // awaited.
        for (auto& character : characters->CharacterDataCatalog()) ids.push_back(character.BalancingData.Id);
        // One call at a time, since each takes its index from the cards present when it starts.
        // The first error ends the run, and cards already made remain.
        for (auto& id : ids)
            if ((co_await CreateCharacterItem(id, rarity_)).IsError) co_return;
    }

    std::string characterId_ = "ch_01";
    RarityType rarity_ = RarityType::Common;
};

}  // namespace Tarnwick::Pellaro::DebugOptions
