/*
 * Declares the chest panel of the main menu, which links the chest road to a picture, a slider and
 * a button. The click is joined once at creation, while the subscriptions are renewed at each
 * enabling. Inject must precede enabling, because OnEnabled reads the chest road directly.
 */
#pragma once
#include "engine/canvas/controls/button.h"
#include "engine/canvas/controls/slider.h"
#include "engine/flows/latest_flow.h"
#include "meta/economy/chest_road/chest_road_facade.h"
#include "meta/economy/loot_boxes/loot_boxes_facade.h"
#include "presentation/localization/label.h"
#include "screens/common/ui_facade.h"

namespace Tarnwick::Pellaro::UI {

// The chest that the player fills with tokens. Hidden until the first one; when full, it invites the player to open it.
class MainMenuChestController final : public Engine::Component {
public:
    void Inject(UiFacade& ui, ChestRoad::ChestRoadFacade& chestRoad, const LootBoxes::LootBoxesFacade& lootBoxes)
    {
        ui_ = &ui;
        chestRoad_ = &chestRoad;
        lootBoxes_ = &lootBoxes;
    }

    // The button sits on the panel itself, so it disappears with the panel while there are no
    // tokens.
    void OnCreated() override { _panel->Get<Engine::Button>().clicked.Join({this, &MainMenuChestController::Open}); }
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void Open();
    void ShowChest();
    void ShowProgress();
    void ShowState();  // whether it is full
    // Answers a change while the panel is enabled; ShowState is for drawing without the
    // transition.
    void FollowState();
    Engine::Task<> BecomeReady();

    UiFacade* ui_ = nullptr;
    ChestRoad::ChestRoadFacade* chestRoad_ = nullptr;
    const LootBoxes::LootBoxesFacade* lootBoxes_ = nullptr;
    Engine::Subscriptions shown_;
    // Kept apart from shown_ so that FollowState can stop the animation without losing the
    // subscriptions.
    Engine::LatestFlow becomingReady_;

    Engine::Handle<Engine::Object> _panel;
    Engine::Handle<Engine::Image> _chestImage;
    Engine::Handle<Halvene::UI::Label> _chestName;
    Engine::Handle<Engine::Slider> _slider;
    Engine::Handle<Halvene::UI::Label> _progressText;

public:
    FIELDS(MainMenuChestController, _panel, _chestImage, _chestName, _slider, _progressText)
};

}  // namespace Tarnwick::Pellaro::UI
