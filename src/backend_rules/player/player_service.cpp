/*
 * Turns experience into levels, and keeps the rewards of each level reached until the player
 * claims them. Levelling up consumes experience and puts the new level on a pending list;
 * ClaimLevelUpRewards takes it off again and gives the rewards. Claims and profile changes run in
 * their own state steps, whereas the levelling methods work on state that the caller has already
 * opened.
 */
#include "backend_rules/player/player_service.h"

#include "backend_rules/backend_rules.h"

#include <algorithm>

namespace Tarnwick::Pellaro::BackendLogic::Player {

using namespace BackendModel::Player;
using Backend::BackendResponse;
using BackendModel::Inventory::InventoryConstants::PlayerExpId;

PlayerService::PlayerService(BackendRules& rules) : rules_(rules)
{
    rules.hooks.Add(Application::OnLogin::Player, {this, &PlayerService::OnUserLogged});
    rules.functions.Add(PlayerConstants::ClaimLevelUpRewardsMethodName, this, &PlayerService::ClaimLevelUpRewards);
    rules.functions.Add(PlayerConstants::SetNickAndIconMethodName, this, &PlayerService::SetNickAndIcon);
}

bool PlayerService::TryLevelUp(UserDataResource& userData)
{
    if (!rules_.inventory.TryConsumeAmount(userData, PlayerExpId, GetExpForLevelUp(userData))) return false;
    auto& player = *userData->PlayerUserData;
    // The level rises first, so the list holds the level reached, not the one left.
    player.PendingLevelsToReward->push_back(++player.Level);
    return true;
}

// Each pass asks for the price of the level just reached. With prices of 100 and then 150, 270
// experience gives two levels and leaves 20.
void PlayerService::UpdatePlayerLevelState(UserDataResource& userData) { while (TryLevelUp(userData)); }

int PlayerService::GetExpForLevelUp(const UserDataResource& userData) const
{
    return GetLevelData(userData->PlayerUserData->Level).ExpToLevelUp;
}

const PlayerBalancingData& PlayerService::GetLevelData(int level) const
{
    auto& levels = rules_.tables.player.Value();
    // Rows are found by their Level value, not by position. The table must not be empty, as the
    // fallback is its last row.
    auto found = std::ranges::find(levels, level, &PlayerBalancingData::Level);
    return found == levels.end() ? levels.back() : *found;
}

BackendResponse<ClaimLevelUpRewardsResponse> PlayerService::ClaimLevelUpRewards(const ClaimLevelUpRewardsParameters& parameters)
{
    constexpr int refusedCode = 2;
    auto allRewards = std::make_shared<BackendModel::Rewards::AllRewardsData>();
    auto answer = rules_.state.ReadAndWriteUserData([&](UserDataResource& userData) {
        // Erasing the level is also the check that it is pending, so a second claim finds nothing
        // and is refused before any reward is given.
        if (std::erase(*userData->PlayerUserData->PendingLevelsToReward, parameters.Level) == 0)
            return BackendResponse<>::Fail("There is no level: " + std::to_string(parameters.Level) + " to claim", refusedCode);
        rules_.rewards.ProvideRewards(userData, GetLevelData(parameters.Level).LevelUpRewards, allRewards, true);
        return BackendResponse<>::Ok();
    });
    return {answer, ClaimLevelUpRewardsResponse{allRewards}};
}

BackendResponse<> PlayerService::SetNickAndIcon(const PlayerSetNickAndIconParameters& parameters)
{
    auto answer = rules_.state.ReadAndWriteUserData([&](UserDataResource& userData) {
        userData->PlayerUserData->Nick = parameters.Nick;
        userData->PlayerUserData->IconIndex = parameters.IconIndex;
        return BackendResponse<>::Ok();
    });
    answer.UserDataDiff.reset();  // the client updates its own model if this succeeds
    return answer;
}

void PlayerService::OnUserLogged(UserDataResource& userData) const { userData->PlayerUserData->LoginTicks = rules_.Now(); }

}  // namespace Tarnwick::Pellaro::BackendLogic::Player
