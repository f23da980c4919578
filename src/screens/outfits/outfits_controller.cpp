/*
 * Fills a tab with tiles from a pool and keeps their selection in step with what the club says is
 * worn. A tap on an unlocked tile only asks the club to change the outfit; the markers follow when
 * its signal calls RefreshSelection.
 */
#include "screens/outfits/outfits_controller.h"

#include "engine/animation/animation.h"

#include <algorithm>

namespace Tarnwick::Pellaro::UI {

void OutfitsController::Inject(UiFacade& ui, const Outfits::OutfitsFacade& outfits, Club::ClubFacade& club, ViewPoolFacade& pools)
{
    ui_ = &ui;
    outfits_ = &outfits;
    club_ = &club;
    tiles_.emplace(pools, *_outfitTemplate, *_grid);
}

void OutfitsController::OnEnabled()
{
    auto outfits = outfits_->GetAllOutfits(_outfitType);
    tiles_->Reset();
    // Unlocked outfits come first and each group keeps its order: locked A, unlocked B and C
    // become B, C, A.
    for (bool isUnlocked : {true, false})
        for (auto& outfit : outfits)
            if (outfits_->IsUnlocked(outfit.Id()) == isUnlocked)
                tiles_->Spawn(SiblingPlace::Last).Setup(outfit, {this, &OutfitsController::HandleClick});
    // Runs after the tiles exist, since withCall marks the worn one at once.
    club_->OnOutfitChanged().Subscribe({shown_, this, &OutfitsController::RefreshSelection}, withCall);
}

void OutfitsController::RefreshSelection()
{
    auto& worn = club_->GetSelectedOutfitDataForType(_outfitType).Id();
    for (auto& tile : tiles_->AllElements()) tile->SetSelected(tile->Outfit().Id() == worn);
}

void OutfitsController::HandleClick(OutfitController& tile)
{
    if (tile.IsUnlocked()) return club_->SetOutfit(_outfitType, tile.Outfit().Id());
    tile.GetObject().Get<Engine::Animation>().Restart("Refuse");
    ui_->ShowTooltipText("Unlock later");
}

void OutfitsIndicatorController::Watch()
{
    RefreshOn(outfits_->OnItemSetAsSeen());
    RefreshOn(outfits_->OnNewItem());
}

void OutfitsIndicatorController::Refresh()
{
    // One unseen outfit of one type is enough; with no types the dot stays off.
    View().SetInstant(std::ranges::any_of(_outfitTypes, [this](auto type) { return outfits_->HasUnseenOutfitOfType(type); }));
}

}  // namespace Tarnwick::Pellaro::UI
