/*
 * Changes the player's name or face by asking the backend first and updating the local profile
 * after the answer. One backend method takes both values together, so each setter sends the
 * current value of the other along.
 */
#include "meta/player/profile/player_facade.h"

#include "data/records/player/player_messages.h"
#include "meta/economy/purchase_flow.h"

namespace Tarnwick::Pellaro::Player {

Engine::Task<> PlayerFacade::SetNickAsync(std::string theName)
{
    // The call gets a copy of the name, as the original is still needed for the model afterwards.
    if (co_await TrySet(theName, PlayerData().IconIndex())) model_.PlayerData.SetNick(std::move(theName));
}

Engine::Task<bool> PlayerFacade::SetAvatarIndexAsync(int iconIndex)
{
    bool isSet = co_await TrySet(PlayerData().Nick(), iconIndex);
    model_.PlayerData.SetIconIndex(isSet ? iconIndex : PlayerData().IconIndex());  // if it failed, views that show the new one revert
    co_return isSet;
}

Engine::Task<bool> PlayerFacade::TrySet(std::string nick, int iconIndex)
{
    using namespace BackendModel::Player;
    auto answer =
        co_await backend_.CallMethod(PlayerConstants::SetNickAndIconMethodName, PlayerSetNickAndIconParameters(std::move(nick), iconIndex),
                                     Backend::BackendCallLockUiType::Visible);
    co_return Inventory::Succeeded(answer, backend_);
}

Player::PlayerData PlayerFacade::CreateMock(const PlayerMockProperties& properties) const
{
    // The number of icons bounds the face that is drawn: 10 icons allow 0 to 9.
    return mocks_.CreateMock(properties, static_cast<int>(data_.GetIcons().size()));
}

}  // namespace Tarnwick::Pellaro::Player
