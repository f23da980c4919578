/*
 * Runs the kiosk's deliveries and sales. An endless loop sets the time of the next delivery,
 * announces the present one, waits and reorders the shelves, while a purchase changes only the
 * coins.
 */
#include "debug/kiosk/kiosk_facade.h"

#include "engine/flows/waits.h"
#include "meta/economy/purchase_flow.h"

#include <algorithm>

namespace Tarnwick::Pellaro::Kiosk {

KioskFacade::KioskFacade(Engine::Container& module, KioskCatalogue& catalogue, Inventory::InventoryFacade& inventory)
    : Kernel(module),
      catalogue_(catalogue),
      coins_(*inventory.TryGetInventoryItem("SoftCurrency"))
{
}

void KioskFacade::Initialize()
{
    Kernel::Initialize();
    Deliver().Forget();
}

Engine::Ticks KioskFacade::TicksUntilDelivery() const
{
    return static_cast<Engine::Ticks>((nextDelivery_ - Engine::Clock::Current().RealSeconds()) * Engine::ticksPerSecond);
}

Engine::Task<> KioskFacade::Deliver()
{
    for (;;) {
        // Set before the event fires, because listeners ask for TicksUntilDelivery when they hear
        // it.
        nextDelivery_ = Engine::Clock::Current().RealSeconds() + catalogue_.DeliveryPeriod;
        delivery_.Fire();
        co_await Engine::Delay(catalogue_.DeliveryPeriod);
        // The last snack moves to the front: A, B, C becomes C, A, B. The next round announces it.
        for (auto* shelf : {&catalogue_.Food, &catalogue_.Drinks}) std::ranges::rotate(*shelf, shelf->end() - 1);
    }
}

// A real feature calls a rule here, which takes the coins.
Engine::Task<bool> KioskFacade::Buy(Snack snack)
{
    Inventory::SpentAmount spent(coins_.Quantity(), snack.Coins, "kiosk");
    co_await Engine::Delay(0.3);
    // Checked after the delay, since coins may go meanwhile. With 50 coins and a price of 30, 20
    // are left.
    if (coins_.Amount() < snack.Coins) co_return false;
    coins_.SetQuantity(coins_.Amount() - snack.Coins);
    co_return true;
}

}  // namespace Tarnwick::Pellaro::Kiosk
