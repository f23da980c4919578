#pragma once
#include "data/records/player/player_balancing.h"
#include "meta/game/balancing/balancing_provider.h"
#include "meta/player/profile/player_data.h"
#include "toolkit/observable/observable_list.h"
#include "toolkit/quantities/quantity.h"

namespace Tarnwick::Pellaro::Player {

// The experience that each level takes, and the rewards for reaching it.
struct PlayerBalancingProvider : BalancingProviderBase<BackendModel::Player::PlayerBalancingData> {
    static constexpr std::string_view Key = "Player";
    void Check(TableCheck& check) const;
};

// A level that was reached, but whose rewards have not been shown yet.
struct PendingLevelUpData {
    int PendingLevel = 0;
    std::string UniqueLock;  // keeps the displayed level below it
    bool operator==(const PendingLevelUpData&) const = default;
};

// The bar below the player's level.
struct PlayerExperience {
    int VisualQty = 0;
    int ExpToLevelUp = 1;  // a full bar
    bool operator==(const PlayerExperience&) const = default;
};

struct PlayerModel {
    Player::PlayerData PlayerData;
    Quantity Level;                                      // counts from 0
    ObservableList<PendingLevelUpData> PendingLevelUps;  // oldest first
    ObservableProperty<PlayerExperience> DisplayExperience;
    ObservableEvent<> OnHudAvatarClicked;
};

}  // namespace Tarnwick::Pellaro::Player
