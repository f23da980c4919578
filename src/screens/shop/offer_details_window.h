/*
 * Declares the window that explains a chest, and the parameters it is opened with. Inject prepares
 * the handler for the rows and must come before SetParameters, which fills them without checking
 * that the handler exists.
 */
#pragma once
#include "engine/canvas/graphics/image.h"
#include "meta/economy/loot_boxes/loot_boxes_facade.h"
#include "screens/common/windows.h"
#include "screens/shop/tiles/offer_detail_controller.h"
#include "toolkit/canvas/button_controller.h"
#include "toolkit/view_pools/view_pool_handler.h"

namespace Tarnwick::Pellaro::UI {

struct OfferDetailsParameters {
    std::string OfferName;
    // The id of the reward that is a chest, not the chest type itself; SetParameters converts it.
    Rewards::RewardId LootBoxRewardType{};
};

// The possible contents of a chest, with their probabilities.
class OfferDetailsWindow final : public ModalWindow, public IWindowWithParameters<OfferDetailsParameters> {
public:
    void Inject(const LootBoxes::LootBoxesFacade& lootBoxes, ViewPoolFacade& pools);
    void SetParameters(const OfferDetailsParameters& parameters) override;

private:
    void Initialize() override;

    const LootBoxes::LootBoxesFacade* lootBoxes_ = nullptr;
    // Optional because it can be built only in Inject, when the pools are known and the template
    // and root are set.
    std::optional<ViewPoolHandler<OfferDetailController>> details_;

    Engine::Handle<Label> _title;
    Engine::Handle<Engine::Image> _chestIcon;
    Engine::Handle<ButtonController> _exitButton;
    Engine::Handle<Engine::Button> _bgButton;
    Engine::Handle<OfferDetailController> _detailTemplate;
    Engine::Handle<Engine::Object> _detailsRoot;

public:
    FIELDS_OF(ModalWindow, OfferDetailsWindow, _title, _chestIcon, _exitButton, _bgButton, _detailTemplate, _detailsRoot)
};

}  // namespace Tarnwick::Pellaro::UI
