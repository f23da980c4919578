/*
 * Declares the grid of outfits for one type and the dot that tells of unseen ones. The tiles are
 * laid out on each OnEnabled, while the selection is followed through shown_ until OnDisabled.
 */
#pragma once
#include "meta/player/hero/club_facade.h"
#include "screens/common/ui_facade.h"
#include "screens/common/views/indicator_controller.h"
#include "screens/outfits/outfit_controller.h"
#include "toolkit/view_pools/view_pool_handler.h"

namespace Tarnwick::Pellaro::UI {

// All outfits of one type, which fill a tab. A tap on one puts it on.
class OutfitsController final : public Engine::Component {
public:
    void Inject(UiFacade& ui, const Outfits::OutfitsFacade& outfits, Club::ClubFacade& club, ViewPoolFacade& pools);

    void OnEnabled() override;
    void OnDisabled() override { shown_.End(); }

private:
    void RefreshSelection();
    void HandleClick(OutfitController& tile);

    UiFacade* ui_ = nullptr;
    const Outfits::OutfitsFacade* outfits_ = nullptr;
    Club::ClubFacade* club_ = nullptr;
    // Empty until Inject, which needs the template and grid fields to be set already.
    std::optional<ViewPoolHandler<OutfitController>> tiles_;
    Engine::Subscriptions shown_;

    Outfits::OutfitType _outfitType{};
    Engine::Handle<OutfitController> _outfitTemplate;
    Engine::Handle<Engine::Object> _grid;

public:
    FIELDS(OutfitsController, _outfitType, _outfitTemplate, _grid)
};

// The dot on a tab with new outfits.
class OutfitsIndicatorController final : public IndicatorController {
public:
    void Inject(const Outfits::OutfitsFacade& outfits) { outfits_ = &outfits; }

private:
    void Watch() override;
    void Refresh() override;

    const Outfits::OutfitsFacade* outfits_ = nullptr;
    // Several types may share one dot, which shows as soon as one of them has something unseen.
    std::vector<Outfits::OutfitType> _outfitTypes;

public:
    FIELDS(OutfitsIndicatorController, _outfitTypes)
};

}  // namespace Tarnwick::Pellaro::UI
