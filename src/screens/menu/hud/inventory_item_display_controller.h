#pragma once
#include "engine/canvas/graphics/image.h"
#include "meta/economy/inventory/inventory_facade.h"
#include "screens/common/views/counting_number.h"

namespace Tarnwick::Pellaro::UI {

// Shows how many of one item the player has, without those that a presentation still holds back. Belongs on a Widgets/Counter.
class InventoryItemDisplayController : public Engine::Component {
public:
    void Inject(const Inventory::InventoryFacade& inventory) { inventory_ = &inventory; }

    void OnEnabled() override;
    void OnDisabled() override { shown_.End(); }

protected:
    virtual int Amount() const { return item_->Quantity().VisualQty().Value(); }
    virtual void Refresh();
    CountingNumber& Number() const { return GetObject().Get<CountingNumber>(); }

    Inventory::InventoryItemFacade* item_ = nullptr;
    Engine::Subscriptions shown_;

private:
    const Inventory::InventoryFacade* inventory_ = nullptr;
    int amount_ = 0, owned_ = 0;  // amount_ is what is shown

    std::string _itemId;
    Engine::Handle<Engine::Image> _icon;
    std::string _spending;  // the sound when some are spent

public:
    FIELDS(InventoryItemDisplayController, _itemId, _icon, _spending)
};

}  // namespace Tarnwick::Pellaro::UI
