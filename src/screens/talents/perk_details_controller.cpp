/*
 * Fills the panel for a perk, keeps it inside the room, and closes it on a touch outside or after
 * the purchase.
 */
#include "screens/talents/perk_details_controller.h"

#include "engine/window/input.h"

namespace Tarnwick::Pellaro::UI {

void PerkDetailsController::Show(const Talents::PerkFacade& perk, float height, const Engine::RectTransform& room)
{
    perk_ = &perk;
    _titleText->SetText(perk.Name());
    _descriptionText->SetText(perk.DescriptionFormat(), fmt::format("<color=yes-edge>{}</color>", perk.BonusAmount()));

    bool isUnlocked = perk.IsUnlocked().Value(), isAllowed = talents_->IsAllowedToUnlock(perk);
    _unlockedPart->SetActive(isUnlocked);
    _notAllowedToUnlockInfo->SetActive(!isUnlocked && !isAllowed);
    _buyButton->SetActive(!isUnlocked);
    _buyButton->SetupPrice(talents_->GetUnlockPrice(perk));
    _buyButton->SetInteractable(isAllowed);

    GetTransform().Rect()->SetAnchoredPosition({0, height});
    // Needs the new position, since it converts the room's edges into this object's coordinates.
    KeepWithin(room);
    GetObject().SetActive(true);
    onShown_.Fire();
}

void PerkDetailsController::KeepWithin(const Engine::RectTransform& room)
{
    auto toOwn = [&](float y) { return GetTransform().ToLocal(room.GetTransform().ToWorld({0, y, 0})).y; };
    float half = _panel->Size().y / 2;
    // With edges at 120 and -300 and a panel 400 high, the top allows -80 and the bottom -100, so
    // the panel moves to -80. If the room is too small, the bottom edge wins.
    float place = std::max(std::min(0.0f, toOwn(room.Area().Top()) - half), toOwn(room.Area().y) + half);
    _panel->SetAnchoredPosition({_panel->AnchoredPosition().x, place});
    // Moved the opposite way, so the tip stays at the perk's height.
    _tip->SetAnchoredPosition({_tip->AnchoredPosition().x, -place});
}

void PerkDetailsController::OnUpdate()
{
    if (isBgCloseLocked_ || buying_.IsRunning()) return;
    if (Engine::Input::Current().Primary().isHeld && !ui_->IsPointerInsideRect(*_panel)) Hide();
}

Engine::Task<> PerkDetailsController::UnlockPerk()
{
    auto* perk = perk_;
    // Another perk may have been opened during the wait, and its details then stay open.
    if (co_await talents_->TryPurchasePerkAsync(*perk) && perk == perk_) Hide();
}

}  // namespace Tarnwick::Pellaro::UI
