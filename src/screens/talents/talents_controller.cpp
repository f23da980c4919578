/*
 * Keeps a column of talent slots in step with the player's progress. A derived class adds the
 * slots and then places the bar. Each enabling refreshes the column and subscribes to what can
 * change a state, until the next disabling. Refresh works out the state of every slot anew, since
 * learning one talent can open another.
 */
#include "screens/talents/talents_controller.h"

#include "engine/templates/instantiate.h"

namespace Tarnwick::Pellaro::UI {

void TalentsController::Inject(const Talents::TalentsFacade& talents, const Player::PlayerFacade& player,
                               const Inventory::InventoryFacade& inventory)
{
    talents_ = &talents;
    player_ = &player;
    inventory_ = &inventory;
}

// Slots have to be added in rising height: the bar and its fill take the first as the lowest and
// the last as the highest.
TalentSlotController& TalentsController::AddSlot(const Talents::TalentFacade& talent, float height)
{
    auto& slot = Engine::Instantiate(*_slotTemplate, _slots.Get());
    slot.GetTransform().Rect()->SetAnchoredPosition({0, height});
    slot.Setup(talent);
    slot.GetObject().SetActive(true);
    slots_.emplace_back(slot);
    return slot;
}

void TalentsController::PlaceProgressBar()
{
    _progressBar->GetObject().SetActive(!slots_.empty());
    if (slots_.empty()) return;
    auto& bar = _progressBar->GetRect();
    bar.SetAnchoredPosition({0, slots_.front()->Height()});
    bar.SetSize(Engine::Axis::Vertical, slots_.back()->Height() - slots_.front()->Height());
}

TalentSlotController* TalentsController::FindSlot(const Talents::TalentFacade& talent) const
{
    // Compares addresses, so a copy of a talent finds nothing.
    auto found = std::ranges::find(slots_, &talent, [](auto& slot) { return &slot->Talent(); });
    return found == slots_.end() ? nullptr : found->Get();
}

void TalentsController::OnEnabled()
{
    Refresh();
    inventory_->OnChanged().Subscribe({shown_, this, &TalentsController::RefreshLater});
    player_->Level().Qty().Subscribe({shown_, this, &TalentsController::RefreshLater});
    for (auto& slot : slots_) slot->Talent().IsUnlocked().Subscribe({shown_, this, &TalentsController::RefreshLater});
    talents_->OnTalentUnlocked().Subscribe({shown_, this, &TalentsController::Celebrate});
}

void TalentsController::Celebrate(const Talents::TalentFacade& learned)
{
    if (auto* slot = FindSlot(learned)) slot->ShowUnlock();
}

void TalentsController::Refresh()
{
    if (slots_.empty()) return;
    float lowest = slots_.front()->Height(), highest = slots_.back()->Height(), reached = lowest;
    for (auto& slot : slots_) {
        auto state = StateOf(slot->Talent());
        slot->Show(state);
        if (state == TalentState::Learned || state == TalentState::Next) reached = slot->Height();
    }
    // With slots at 0, 250 and 500 and the one at 250 next, the fill is 250 / 500 = 0.5. A single
    // slot leaves no distance to divide by and gives 0.
    _progressImage->SetFillAmount(highest > lowest ? (reached - lowest) / (highest - lowest) : 0);
}

TalentState TalentsController::StateOf(const Talents::TalentFacade& talent) const
{
    // Checked first, so a learned talent stays learned whatever the level check says.
    if (talent.IsUnlocked().Value()) return TalentState::Learned;
    if (!talents_->IsRequiredLevelReached(talent)) return TalentState::Shut;
    return talents_->CanBeUnlocked(talent) ? TalentState::Next : TalentState::Open;
}

}  // namespace Tarnwick::Pellaro::UI
