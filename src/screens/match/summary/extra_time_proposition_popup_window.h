#pragma once
#include "engine/canvas/graphics/image.h"
#include "engine/flows/latest_flow.h"
#include "match/flow/ingame_match_facade.h"
#include "meta/game/rewarded_videos.h"
#include "screens/common/buttons/price_button_controller.h"
#include "screens/common/ui_facade.h"
#include "screens/common/windows.h"

namespace Tarnwick::Pellaro::UI {

// Offers more time to turn a match, for diamonds or for a video, until a countdown ends. The result: whether the player has got it.
class ExtraTimePropositionPopupWindow final : public ModalWindow,
                                              public IBackRequestHandler,
                                              public IWindowWithParameters<WindowWithResultParameters<bool>> {
public:
    void Inject(UiFacade& ui, Ingame::IngameMatchFacade& match, Ads::IRewardedVideos& videos);
    void SetParameters(const WindowWithResultParameters<bool>& question) override { question_ = question; }
    void ProcessBackRequest() override { Refuse(); }
    void OnUpdate() override;

private:
    void Initialize() override;
    void OnWillShow() override;
    void OnShown() override { isTimerRunning_ = true; }
    void OnWillHide() override;

    void ShowTimeLeft();
    void ShowWhetherThereIsAVideo();
    void Refuse();
    void PlayVideo();
    void Pay();
    Engine::Task<> EarnWithVideo();
    Engine::Task<> BuyForPrice();
    void Answer(bool isGranted);

    UiFacade* ui_ = nullptr;
    Ingame::IngameMatchFacade* match_ = nullptr;
    Ads::IRewardedVideos* videos_ = nullptr;
    WindowWithResultParameters<bool> question_;
    Engine::LatestFlow earning_;  // a video or a payment; all other input is ignored meanwhile
    bool isTimerRunning_ = false;
    float leftWaitDuration_ = 0;  // seconds

    Engine::Handle<ButtonController> _videoButton;
    Engine::Handle<PriceButtonController> _hcButton;
    Engine::Handle<Engine::Button> _refuseButton;
    Engine::Handle<Label> _infoText;
    Engine::Handle<Label> _countdownText;
    Engine::Handle<Engine::Image> _countdownImage;  // empties as time runs out
    float _waitForResponseDuration = 10;            // seconds

public:
    FIELDS_OF(ModalWindow, ExtraTimePropositionPopupWindow, _videoButton, _hcButton, _refuseButton, _infoText, _countdownText,
              _countdownImage, _waitForResponseDuration)
};

}  // namespace Tarnwick::Pellaro::UI
