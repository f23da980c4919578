/*
 * Offers a chest in exchange for a rewarded video. SetParameters turns the chest's settings into a
 * title and a picture and remembers the placement, which Watch later uses to request the video.
 * The window closes when the video call reports success, or when the player declines or closes it.
 * The watching_ flow carries the request and also tells PressWatch whether one is under way.
 */
#pragma once
#include "engine/canvas/graphics/image.h"
#include "engine/flows/latest_flow.h"
#include "framework/core/core.h"
#include "framework/neighbours/localization.h"
#include "meta/economy/loot_boxes/loot_boxes_facade.h"
#include "meta/game/rewarded_videos.h"
#include "screens/common/windows.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

struct PromptSupportChestParameters {
    std::string ChestId;  // a type of loot box
    std::string PlacementId;
};

// Offers a chest for a video. No rule gives such a chest yet.
class PromptSupportChestWindow final : public ModalWindow,
                                       public IBackRequestHandler,
                                       public IWindowWithParameters<PromptSupportChestParameters> {
public:
    void Inject(Ads::IRewardedVideos& videos, const LootBoxes::LootBoxesFacade& lootBoxes)
    {
        videos_ = &videos;
        lootBoxes_ = &lootBoxes;
    }
    // Needs Inject to have run, since it looks up the chest at once through lootBoxes_.
    void SetParameters(const PromptSupportChestParameters& parameters) override
    {
        placementId_ = parameters.PlacementId;
        auto& look = lootBoxes_->GetSettings(parameters.ChestId);
        _title->SetTextDirectly(Halvene::Core::Localization()->GetString(look.Name) + "!");
        _chestView->SetSprite(look.LootBoxIcon);
    }
    // Leaves the window open on Back; the buttons are the way out.
    void ProcessBackRequest() override {}

private:
    void Initialize() override
    {
        _watchButton->OnClicked().Join({this, &PromptSupportChestWindow::PressWatch});
        _declineButton->OnClicked().Join({this, &PromptSupportChestWindow::Hide});
        _closeButton->OnClicked().Join({this, &PromptSupportChestWindow::Hide});
    }
    void PressWatch()
    {
        // Further presses are ignored while a request runs, so a double tap asks for one video.
        if (!watching_.IsRunning()) watching_.Start(this, &PromptSupportChestWindow::Watch);
    }
    Engine::Task<> Watch()
    {
        // On false the window stays open, and the player can press again or decline.
        if (co_await videos_->TryPlayRewardedVideoAsync(placementId_, false)) Hide().Forget();
    }

    Ads::IRewardedVideos* videos_ = nullptr;
    const LootBoxes::LootBoxesFacade* lootBoxes_ = nullptr;
    std::string placementId_;
    Engine::LatestFlow watching_;

    Engine::Handle<Label> _title;
    Engine::Handle<Engine::Image> _chestView;
    Engine::Handle<ButtonController> _watchButton, _declineButton, _closeButton;

public:
    FIELDS_OF(ModalWindow, PromptSupportChestWindow, _title, _chestView, _watchButton, _declineButton, _closeButton)
};

}  // namespace Tarnwick::Pellaro::UI
