// The player's character cards: new ones, upgrades and merges.
#pragma once
#include "backend_rules/player_state/player_store.h"
#include "data/records/characters/characters_balancing.h"
#include "data/records/characters/characters_messages.h"
#include "data/records/general/backend_response.h"
#include "data/records/rewards/typed_rewards.h"

namespace Tarnwick::Pellaro::BackendLogic {
// Declared by name only, because this header needs no more than a reference to it.
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::Characters {

// Holds no player data of its own. The adding methods and most helpers work on the
// UserDataResource they are handed, while the three public calls that answer with a
// BackendResponse receive only parameters and have to obtain the player's data themselves.
class CharacterItemsService {
public:
    explicit CharacterItemsService(BackendRules& rules);

    Backend::BackendResponse<BackendModel::Characters::CharacterUpgradeResponseData>
    UpgradeCharacterItem(const BackendModel::Characters::CharacterItemUpgradeParameters& parameters);
    Backend::BackendResponse<BackendModel::Characters::CharacterItemMergeResponseData>
    MergeCharacterItems(const BackendModel::Characters::CharacterItemMergeParameters& parameters);
    Backend::BackendResponse<BackendModel::Characters::CharacterItemUserData>
    Debug_CharacterItemAddNewCharacterItem(const BackendModel::Characters::NewCharacterItemParameters& parameters);

    // These return one entry for each new card.
    std::vector<BackendModel::Rewards::RewardData> AddNewCharacterItems(UserDataResource& userData,
                                                                        const BackendModel::Rewards::CharacterItemReward& reward);
    // The static type of the reward picks the overload, so a caller that holds a more general
    // reward must find its concrete type first.
    std::vector<BackendModel::Rewards::RewardData> AddNewCharacterItems(UserDataResource& userData,
                                                                        const BackendModel::Rewards::CharacterRandomReward& reward);
    std::vector<BackendModel::Rewards::RewardData> AddNewCharacterItems(UserDataResource& userData,
                                                                        const BackendModel::Rewards::CharacterItemAtPositionReward& reward);

private:
    using Card = BackendModel::Characters::CharacterItemUserData;
    using Character = BackendModel::Characters::CharacterBalancingData;
    using Level = BackendModel::Characters::CharacterLevelBalancingData;

    void OnNewUserCreated(UserDataResource& userData);
    // Draws characters at random and adds a few cards of each.
    std::vector<BackendModel::Rewards::RewardData>
    AddCardsOfAny(UserDataResource& userData, std::optional<BackendModel::Characters::CharacterType> type, RarityType rarity, int amount);
    // Takes the card by mutable reference and answers with a response, so a refusal can carry its
    // error back to the caller.
    Backend::BackendResponse<> RaiseOneLevel(UserDataResource& userData, Card& card);
    // Answers only yes or no, so the reason for a refusal does not reach the caller.
    bool CanMerge(const UserDataResource& userData, const BackendModel::Characters::CharacterItemMergeParameters& parameters) const;
    // The card is read-only here, so a refund cannot reset its level; that is left to the caller.
    void RefundUpgrades(UserDataResource& userData, const Card& card);

    // Both lookups return a pointer, so test it for null before reading. The caller does not own
    // the row.
    const Character* FindCharacter(const std::string& characterId) const;
    const Level* FindLevel(int level) const;  // with the cost of reaching the next one

    // A reference, so the rules object must outlive this service.
    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::Characters
