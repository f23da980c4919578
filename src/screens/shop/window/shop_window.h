#pragma once
#include "engine/flows/cancellation.h"
#include "meta/shop/shop_facade.h"
#include "screens/common/main_screen_window.h"
#include "screens/shop/window/shop_group_controller_base.h"
#include "toolkit/canvas/scrolling.h"

namespace Tarnwick::Pellaro::UI {

// All offers, in sections one below the other. Players who can't pay are led to where they can get what is missing.
class ShopWindow final : public MainScreenWindow {
public:
    void Inject(UiFacade& ui, Shop::ShopFacade& shop)
    {
        MainScreenWindow::Inject(ui);
        shop_ = &shop;
    }
    MainScreenType Type() const override { return MainScreenType::Shop; }

    void ScrollToShopGroup(Shop::ShopGroup group, bool withAnimation);  // before it shows: it opens there

private:
    void Initialize() override;
    void OnWillShow() override;
    void OnWillHide() override;
    void OnResumed() override { SetupGroups(); }

    void SetupGroups();
    void HandlePurchaseAttemptWithoutResources(const Shop::ShopCost& cost);

    Shop::ShopFacade* shop_ = nullptr;
    Shop::ShopGroup wanted_{};  // where it opens; None: at the top
    Engine::CancellationSource gliding_;
    Engine::Subscriptions shown_;

    std::vector<Engine::Handle<ShopGroupControllerBase>> _groupControllers;
    Engine::Handle<Engine::ScrollView> _scroll;
    float _autoScrollDuration = 0.5f;  // seconds

public:
    FIELDS_OF(MainScreenWindow, ShopWindow, _groupControllers, _scroll, _autoScrollDuration)
};

}  // namespace Tarnwick::Pellaro::UI
