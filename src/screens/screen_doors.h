/*
 * Joins three interfaces of lower layers to the windows: one object implements them all and works
 * through a single UiFacade. Code below needs only the interfaces and no window class.
 */
#pragma once
#include "meta/economy/rewards/reward_screens.h"
#include "meta/player/profile/level_up_screen.h"
#include "meta/shop/shop_screens.h"
#include "screens/common/ui_facade.h"

namespace Tarnwick::Pellaro::UI {

// Opens the windows that lower layers ask for.
class ScreenDoors final : public Engine::Kernel, public Rewards::IRewardScreens, public Player::ILevelUpScreen, public Shop::IShopScreens {
public:
    ScreenDoors(Engine::Container& module, UiFacade& ui) : Kernel(module), ui_(ui) {}

    Engine::Task<> Show(std::vector<Rewards::RewardResult> rewards, Rewards::RewardsOpenStrategy strategy) override;
    Engine::Task<> Show(int level, std::shared_ptr<Player::RewardsProvider> rewards) override;
    bool TryOpenShop(BackendModel::Shop::ShopGroup group) override;

private:
    // Not owned; it has to outlive this object.
    UiFacade& ui_;
};

}  // namespace Tarnwick::Pellaro::UI
