#pragma once
#include "engine/canvas/graphics/image.h"
#include "meta/season_pass/season_pass_facade.h"
#include "presentation/localization/label.h"

namespace Tarnwick::Pellaro::UI {

// The player's points in this season, out of those that the next reward needs. While any reward can be collected, the bar is full and shows
// the last one that was reached.
class SeasonPassProgressBarController final : public Engine::Component {
public:
    void Inject(const SeasonPass::SeasonPassFacade& seasons, const Inventory::InventoryFacade& inventory)
    {
        seasons_ = &seasons;
        inventory_ = &inventory;
    }

    void OnEnabled() override;
    void OnDisabled() override { shown_.End(); }

private:
    void Refresh();
    void Show(int index, int points, int target);

    const SeasonPass::SeasonPassFacade* seasons_ = nullptr;
    const Inventory::InventoryFacade* inventory_ = nullptr;
    Engine::Subscriptions shown_;

    Engine::Handle<Engine::Image> _fill;
    Engine::Handle<Engine::Object> _reached;
    Engine::Handle<Halvene::UI::Label> _targetRewardLevelText;
    Engine::Handle<Halvene::UI::Label> _valuesText;

public:
    FIELDS(SeasonPassProgressBarController, _fill, _reached, _targetRewardLevelText, _valuesText)
};

}  // namespace Tarnwick::Pellaro::UI
