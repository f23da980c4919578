/*
 * Checks the player's balancing table: each row's level must occur exactly once, as the experience
 * bar finds its row by level alone.
 */
#include "meta/player/profile/player_model.h"

#include "meta/game/balancing/table_check.h"

namespace Tarnwick::Pellaro::Player {

void PlayerBalancingProvider::Check(TableCheck& check) const
{
    for (auto& row : *this)
        check.Expect(std::ranges::count(*this, row.Level, &BackendModel::Player::PlayerBalancingData::Level) == 1,
                     fmt::format("More than one entry has Level set to {}", row.Level));
}

}  // namespace Tarnwick::Pellaro::Player
