/*
 * Lets pages ask the backend for a new card with a free index.
 */
#pragma once
#include "data/records/characters/characters_messages.h"
#include "debug/pages/player/player_page.h"
#include "meta/characters/cards/characters_facade.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Base of the pages that give the player new cards.
class CardMaker : public PlayerPage {
public:
    using PlayerPage::PlayerPage;

protected:
    // The ID is taken by value, so it lives in the coroutine while the call is awaited. Without
    // the facade the caller gets a failed response to check.
    Engine::Task<Backend::BackendResponse<>> CreateCharacterItem(std::string characterId, RarityType rarity)
    {
        using namespace BackendModel::Characters;
        auto* characters = Resolve<Characters::CharactersFacade>();
        if (!characters) co_return Backend::BackendResponse<>::Fail("", 0);
        auto& cards = characters->AllCharacterItems();
        // One past the highest key, so gaps are not filled: 0, 1 and 4 give 5.
        int index = cards.empty() ? 0 : cards.rbegin()->first + 1;
        co_return co_await Call(CharacterItemsConstants::Debug_AddNewCharacterItemMethodName,
                                NewCharacterItemParameters({index, std::move(characterId), rarity}), LockUi::Silent);
    }
};

}  // namespace Tarnwick::Pellaro::DebugOptions
