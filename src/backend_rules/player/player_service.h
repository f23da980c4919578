// The player's level, which rises with experience; its rewards; nick and avatar.
#pragma once
#include "backend_rules/player_state/player_store.h"
#include "data/records/general/backend_response.h"
#include "data/records/player/player_balancing.h"
#include "data/records/player/player_messages.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::Player {

class PlayerService {
public:
    explicit PlayerService(BackendRules& rules);

    Backend::BackendResponse<BackendModel::Player::ClaimLevelUpRewardsResponse>
    ClaimLevelUpRewards(const BackendModel::Player::ClaimLevelUpRewardsParameters& parameters);
    Backend::BackendResponse<> SetNickAndIcon(const BackendModel::Player::PlayerSetNickAndIconParameters& parameters);

    bool TryLevelUp(UserDataResource& userData);              // one level, if the experience suffices
    void UpdatePlayerLevelState(UserDataResource& userData);  // as many levels as it suffices for
    int GetExpForLevelUp(const UserDataResource& userData) const;
    const BackendModel::Player::PlayerBalancingData& GetLevelData(int level) const;  // the last row also applies to all higher levels

private:
    void OnUserLogged(UserDataResource& userData) const;

    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::Player
