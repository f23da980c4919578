/*
 * Begins once the shop is announced and HasKey() holds, then points the way and watches the
 * windows for the rewards.
 */
#pragma once
#include "meta/shop/shop_facade.h"
#include "screens/tutorials/flows/menu_tutorial.h"

namespace Tarnwick::Pellaro::Tutorial {

// The player opens a chest with the first golden key.
class OpenChestTutorial final : public MenuTutorial {
public:
    OpenChestTutorial(TutorialFacade& tutorials, const TaskScheduler::TaskSchedulerFacade& popups, UI::UiFacade& ui, Shop::ShopFacade& shop)
        : MenuTutorial(TutorialId::OpenChest, tutorials, popups),
          ui_(ui),
          shop_(shop)
    {
    }

private:
    Engine::Task<> Run() override;
    // Asks whether the chest's price can be paid, not for a key as such.
    bool HasKey() const;

    UI::UiFacade& ui_;
    Shop::ShopFacade& shop_;
};

}  // namespace Tarnwick::Pellaro::Tutorial
