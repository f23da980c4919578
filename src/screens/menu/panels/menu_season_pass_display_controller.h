/*
 * Leads from a menu button to the season pass and holds the views for its name and next reward.
 * The tap handler is joined once, on creation, whereas the subscriptions in shown_ end each time
 * the component is disabled.
 */
#pragma once
#include "engine/canvas/controls/button.h"
#include "engine/canvas/graphics/image.h"
#include "meta/season_pass/season_pass_facade.h"
#include "screens/common/ui_facade.h"
#include "screens/common/views/indicator_view.h"
#include "screens/rewards/reward_slot.h"
#include "screens/season_pass/season_pass_window.h"

namespace Tarnwick::Pellaro::UI {

// The season and its next reward. It is highlighted when a reward can be collected.
class MenuSeasonPassDisplayController final : public Engine::Component {
public:
    void Inject(UiFacade& ui, SeasonPass::SeasonPassFacade& seasons, const Inventory::InventoryFacade& inventory);

    void OnCreated() override { GetObject().Get<Engine::Button>().clicked.Join({this, &MenuSeasonPassDisplayController::Open}); }
    void OnEnabled() override;
    void OnDisabled() override { shown_.End(); }

private:
    // The task is let go, so the tap does not wait for it and nothing here learns how it ended.
    void Open() { OpenSeasonPass(*seasons_, *ui_).Forget(); }
    void Show();
    void ShowName(const std::string& name);
    void ShowNextReward();

    // Open dereferences ui_ and seasons_ without a check, so both must be set before the first
    // tap.
    UiFacade* ui_ = nullptr;
    SeasonPass::SeasonPassFacade* seasons_ = nullptr;
    const Inventory::InventoryFacade* inventory_ = nullptr;
    Engine::Subscriptions shown_;

    Engine::Handle<Engine::Object> _viewRoot, _lockedRoot;
    Engine::Handle<Halvene::UI::Label> _seasonName;
    Engine::Handle<RewardSlot> _nextRewardRoot;
    Engine::Handle<IndicatorView> _indicator;
    Engine::Sprite _hasRewardToCollectPanelSprite, _noRewardToCollectPanelSprite;

public:
    FIELDS(MenuSeasonPassDisplayController, _viewRoot, _lockedRoot, _seasonName, _nextRewardRoot, _indicator,
           _hasRewardToCollectPanelSprite, _noRewardToCollectPanelSprite)
};

}  // namespace Tarnwick::Pellaro::UI
