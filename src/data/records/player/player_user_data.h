// Who the player is and how far they have come.
#pragma once
#include "engine/description/fields.h"
#include "engine/time/clock.h"

#include <optional>
#include <string>
#include <vector>

namespace Tarnwick::BackendModel::Player {

namespace PlayerConstants {
inline constexpr char DefaultNick[] = "Guest";
inline constexpr char ClaimLevelUpRewardsMethodName[] = "PlayerClaimLevelUpRewards";
inline constexpr char SetNickAndIconMethodName[] = "PlayerSetNickAndIcon";
}  // namespace PlayerConstants

struct PlayerUserData {
    int Level = 0;
    std::optional<std::vector<int>> PendingLevelsToReward = std::vector<int>{};  // reached, not yet claimed; absent only in a diff
    std::string Nick = PlayerConstants::DefaultNick;
    int IconIndex = 0;
    Engine::Ticks LoginTicks = 0;
    bool IsTutorialDisabled = false;             // never in a diff
    bool IsAdsLadderAlternativeRewards = false;  // never in a diff

    std::optional<PlayerUserData> CreateDiff(const PlayerUserData& previous) const;
    FIELDS(PlayerUserData, Level, PendingLevelsToReward, Nick, IconIndex, LoginTicks, IsTutorialDisabled, IsAdsLadderAlternativeRewards)
};

}  // namespace Tarnwick::BackendModel::Player
