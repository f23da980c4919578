/*
 * Fills a tile for one outfit and switches its markers, lock and dot.
 */
#include "screens/outfits/outfit_controller.h"

namespace Tarnwick::Pellaro::UI {

void OutfitController::Setup(const Outfits::OutfitFacade& outfit, Listener clicked)
{
    // Comes first, because IsUnlocked reads outfit_.
    outfit_ = outfit;
    clicked_ = std::move(clicked);
    float grey = IsUnlocked() ? 0 : 1;
    _icon->Take(outfit.Icon());
    _icon->SetGrey(grey);
    _background->SetSprite(outfits_->GetBackground(outfit.Rarity()));
    _background->SetGrey(grey);
    _nameText->SetText(outfit.DisplayName());
    _lockObject->SetActive(!IsUnlocked());
    // Clears markers left by an earlier outfit; with false, nothing is marked as seen.
    SetSelected(false);
    _indicator->SetInstant(IsUnlocked() && !outfits_->SeenItemIds().contains(outfit.Id()));
}

void OutfitController::SetSelected(bool isSelected)
{
    for (auto& marker : _selectedMarkers) marker->SetActive(isSelected);
    // Losing the selection leaves the dot as it is.
    if (!isSelected) return;
    _indicator->SetInstant(false);
    outfits_->MarkAsSeen(outfit_->Id());
}

}  // namespace Tarnwick::Pellaro::UI
