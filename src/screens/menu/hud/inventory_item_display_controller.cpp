/*
 * Keeps a counter in step with one inventory item by following two numbers: the visible amount
 * drives the count and the gain animation, the owned one the spending sound.
 */
#include "screens/menu/hud/inventory_item_display_controller.h"

#include "engine/animation/animation.h"
#include "toolkit/audio/audio_facade.h"

namespace Tarnwick::Pellaro::UI {

void InventoryItemDisplayController::OnEnabled()
{
    item_ = inventory_->TryGetInventoryItem(_itemId);
    if (!item_) return;
    _icon->SetSprite(item_->Settings().Icon);
    Number().Show(amount_ = Amount());
    owned_ = item_->Quantity().QtyValue();
    // Refresh is virtual, so this calls a subclass's override.
    item_->Quantity().VisualQty().Subscribe({shown_, this, &InventoryItemDisplayController::Refresh}, false);
}

void InventoryItemDisplayController::Refresh()
{
    int before = std::exchange(amount_, Amount());
    if (amount_ > before) GetObject().Get<Engine::Animation>().Restart("Gain");
    int owned = std::exchange(owned_, item_->Quantity().QtyValue());
    auto* audio = AudioFacade::Instance();
    // Here owned is the value before: from 10 to 7 the sound plays, from 7 to 10 it stays silent.
    if (owned_ < owned && !_spending.empty() && audio) audio->Play(_spending, &GetObject());
    Number().CountTo(amount_);
}

}  // namespace Tarnwick::Pellaro::UI
