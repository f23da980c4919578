/*
 * Registers the shop's settings, model, offers and systems in the module's container, from which
 * the shop's parts are supplied.
 */
#pragma once
#include "meta/shop/shop_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Shop {

class ShopInstaller : public SceneInstaller<ShopFacade> {
    void Install(Engine::Container& module) override
    {
        // The settings are bound as the existing object from the installer's field, unlike the
        // types below.
        module.Bind<ShopSettings>().FromInstance(_settings);
        module.Bind<ShopModel>();
        module.Bind<ShopOffers>();
        module.Bind<ShopLimitedOffersSystem>();
        module.Bind<ShopHandleBackendDataSystem>();
        module.Bind<ShopObserveUnlockSystem>();
        module.Bind<ShopUnlockSpecialOffersSystem>();
    }

    std::shared_ptr<ShopSettings> _settings;

public:
    FIELDS_OF(SceneInstaller, ShopInstaller, _settings)
};

}  // namespace Tarnwick::Pellaro::Shop
