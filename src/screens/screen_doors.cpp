/*
 * Opens reward, level-up and shop screens through UiFacade. Both Show methods end only when their
 * window has closed, so callers can wait for the player.
 */
#include "screens/screen_doors.h"

#include "screens/menu/navigation_bar_window.h"
#include "screens/popup_queue/level_up_window.h"
#include "screens/rewards/rewards_window.h"
#include "screens/shop/window/shop_window.h"

namespace Tarnwick::Pellaro::UI {

Engine::Task<> ScreenDoors::Show(std::vector<Rewards::RewardResult> rewards, Rewards::RewardsOpenStrategy strategy)
{
    // Lets a rewards window that is already open finish before this one is shown.
    co_await ui_.WaitUntilClosed<RewardsWindow>();
    ui_.ShowWindow<RewardsWindow>({std::move(strategy), std::move(rewards)});
    co_await ui_.WaitUntilClosed<RewardsWindow>();
}

Engine::Task<> ScreenDoors::Show(int level, std::shared_ptr<Player::RewardsProvider> rewards)
{
    ui_.ShowWindow<LevelUpWindow>({level, std::move(rewards)});
    co_await ui_.WaitUntilClosed<LevelUpWindow>();
}

bool ScreenDoors::TryOpenShop(BackendModel::Shop::ShopGroup group)
{
    if (auto* popup = dynamic_cast<ModalWindow*>(ui_.GetCurrentFocusedWindow())) {
        // A popup that handles back requests itself isn't closed from here. RewardsWindow is one,
        // so the shop can't interrupt a presentation.
        if (dynamic_cast<IBackRequestHandler*>(popup)) return false;
        popup->Hide().Forget();
    }
    auto* tabs = ui_.FindWindow<NavigationBarWindow>();
    auto* shop = ui_.FindWindow<ShopWindow>();
    if (!tabs || !shop) return false;
    // The type is read again afterwards, because the switch may not have happened.
    if (tabs->GetCurrentType() != MainScreenType::Shop) tabs->ShowMenuWindow(MainScreenType::Shop, true);
    if (tabs->GetCurrentType() == MainScreenType::Shop) shop->ScrollToShopGroup(group, false);  // otherwise another screen is just opening
    return true;
}

}  // namespace Tarnwick::Pellaro::UI
