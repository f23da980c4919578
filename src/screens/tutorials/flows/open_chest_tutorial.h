#pragma once
#include "meta/shop/shop_facade.h"
#include "screens/tutorials/flows/tutorial_flow_handler.h"

namespace Tarnwick::Pellaro::Tutorial {

// The player opens a chest with his first golden key.
class OpenChestTutorial final : public TutorialFlowHandler {
public:
    OpenChestTutorial(TutorialFacade& tutorials, UI::UiFacade& ui, Shop::ShopFacade& shop)
        : TutorialFlowHandler(TutorialId::OpenChest, tutorials),
          ui_(ui),
          shop_(shop)
    {
    }

private:
    Engine::Task<> Run() override;
    bool HasKey() const;

    UI::UiFacade& ui_;
    Shop::ShopFacade& shop_;
};

}  // namespace Tarnwick::Pellaro::Tutorial
