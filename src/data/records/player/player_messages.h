// Backend functions of the player.
#pragma once
#include "data/records/general/request_parameters.h"
#include "data/records/player/player_user_data.h"
#include "data/records/rewards/all_rewards_data.h"

namespace Tarnwick::BackendModel::Player {

struct ClaimLevelUpRewardsParameters : RequestParameters {
    int Level = 0;

    // One level is claimed per request. The default argument makes this the default constructor as
    // well, and explicit prevents a bare number from converting into a request.
    explicit ClaimLevelUpRewardsParameters(int level = 0) : Level(level) {}
    FIELDS_OF(RequestParameters, ClaimLevelUpRewardsParameters, Level)
};
struct ClaimLevelUpRewardsResponse {
    // Null until a bundle is assigned, so check before reading.
    std::shared_ptr<Rewards::AllRewardsData> ProvidedAllRewards;
    FIELDS(ClaimLevelUpRewardsResponse, ProvidedAllRewards)
};

struct PlayerSetNickAndIconParameters : RequestParameters {
    // Does not start as DefaultNick, unlike the nick in PlayerUserData; a request has to bring its
    // own.
    std::string Nick;
    int IconIndex = 0;

    PlayerSetNickAndIconParameters() = default;
    PlayerSetNickAndIconParameters(std::string nick, int iconIndex) : Nick(std::move(nick)), IconIndex(iconIndex) {}
    FIELDS_OF(RequestParameters, PlayerSetNickAndIconParameters, Nick, IconIndex)
};

}  // namespace Tarnwick::BackendModel::Player
