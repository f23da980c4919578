/*
 * Copies the player's outfit items from the backend data into OutfitsModel. Begin takes the whole
 * state and then marks all items as seen, while later changes go through Take alone, so their new
 * pieces stay unseen.
 */
#pragma once
#include "framework/log/log.h"
#include "meta/game/backend_record.h"
#include "meta/outfits/outfits_model.h"

namespace Tarnwick::Pellaro::Outfits {

// Keeps the outfit pieces in step with the player's state. The player never loses one.
class OutfitHandleBackendDataSystem : public BackendRecordSystem<&Backend::UserData::VanityItemsUserData> {
public:
    OutfitHandleBackendDataSystem(Backend::BackendFacade& backend, OutfitsModel& model) : BackendRecordSystem(backend), model_(model) {}

private:
    void Begin(const Data& whole) override
    {
        Take(whole);
        for (auto& item : model_.ItemsData) model_.SeenItemIds.insert(item.Id);
    }
    void Take(const Data& changed) override
    {
        // New items are announced after the loop, so listeners find the whole change in the model.
        // They are copies, because ItemsData may move its elements as it grows.
        std::vector<VanityItemData> added;
        for (auto& item : changed.ItemsData)
            if (!model_.FindOutfit(item.Id)) Halvene::Log::ErrorFormat("There is no local outfit for item: {0}, ignores", item.Id);
            else if (auto* owned = model_.FindItem(item.Id)) owned->Equipped = item.Equipped;
            else added.push_back(model_.ItemsData.emplace_back(item));
        for (auto& item : added) Engine::Guarded([&] { model_.OnNewItem.Fire(item); });
    }

    OutfitsModel& model_;
};

}  // namespace Tarnwick::Pellaro::Outfits
