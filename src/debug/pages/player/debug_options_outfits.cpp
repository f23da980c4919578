/*
 * Browses the outfits and asks the backend to unlock the chosen one. Find has to come before
 * currentId_ is used, since it picks the first outfit when none has been chosen; the readings,
 * Browse and SetUnlocked all start with it. Whether an outfit is unlocked or equipped is read from
 * the facade each time and not kept here.
 */
#include "debug/pages/player/debug_options_outfits.h"

#include "data/records/vanity_items/vanity_items_messages.h"
#include "debug/pages/ring.h"

namespace Tarnwick::Pellaro::DebugOptions {

using Outfits::OutfitFacade;

DebugOptions_Outfits::DebugOptions_Outfits() : PlayerPage("Outfits", In<Game::MenuState>())
{
    Reading("CurrentId", [this] { return Find(true) ? currentId_ : ""; });
    Reading(
        "IsUnlocked",
        [this] {
            auto* outfits = Find(true);
            return outfits && outfits->IsUnlocked(currentId_);
        },
        5);
    Reading(
        "IsEquipped",
        [this] {
            auto* outfits = Find(true);
            return outfits && outfits->IsEquipped(currentId_);
        },
        5);
    Button("Previous", [this] { Browse(-1); }, 10);
    Button("Next", [this] { Browse(1); }, 10);
    Button("SetUnlocked", this, &DebugOptions_Outfits::SetUnlocked, 10);
}

const Outfits::OutfitsFacade* DebugOptions_Outfits::Find(bool silent)
{
    auto* outfits = Resolve<Outfits::OutfitsFacade>(silent);
    if (!outfits || outfits->Outfits().empty()) return nullptr;
    if (currentId_.empty()) currentId_ = outfits->Outfits().front().Id();
    return outfits;
}

void DebugOptions_Outfits::Browse(int step)
{
    auto* outfits = Find();
    if (!outfits) return;
    auto& all = outfits->Outfits();
    // An id that is not in the list makes find return the end, from which 1 leads to the first
    // outfit and -1 to the last.
    currentId_ = NextInRing(all.begin(), all.end(), std::ranges::find(all, currentId_, &OutfitFacade::Id), step)->Id();
}

Engine::Task<> DebugOptions_Outfits::SetUnlocked()
{
    using namespace BackendModel::VanityItems;
    auto* outfits = Find();
    // For an outfit that is already unlocked, no request is sent.
    if (!outfits || outfits->IsUnlocked(currentId_)) return Engine::CompletedTask();
    return Ask(VanityItemsConstants::Debug_AddItemMethodName, VanityAddItemParameters(currentId_), LockUi::Visible);
}

}  // namespace Tarnwick::Pellaro::DebugOptions
