#pragma once
#include "engine/canvas/controls/button.h"
#include "engine/canvas/graphics/image.h"
#include "engine/canvas/layout/layout_element.h"
#include "meta/ads_ladder/ads_ladder_facade.h"
#include "screens/common/ui_facade.h"
#include "screens/common/views/indicator_view.h"
#include "screens/common/views/timer_view.h"

namespace Tarnwick::Pellaro::UI {

// Opens the ladder of rewards for videos. It is highlighted when a reward is available; during a break, it counts down to the next one.
class MenuAdsLadderButtonController final : public Engine::Component {
public:
    void Inject(UiFacade& ui, const AdsLadder::AdsLadderFacade& ladder)
    {
        ui_ = &ui;
        ladder_ = &ladder;
    }

    void OnCreated() override { _button->clicked.Join({this, &MenuAdsLadderButtonController::Open}); }
    void OnEnabled() override;
    void OnDisabled() override { shown_.End(); }

private:
    void Open();
    void Show();

    UiFacade* ui_ = nullptr;
    const AdsLadder::AdsLadderFacade* ladder_ = nullptr;
    Engine::Subscriptions shown_;

    Engine::Handle<Engine::Button> _button;
    Engine::Sprite _waitingBg, _readyBg;
    Engine::Handle<Engine::Object> _effectReady, _readyText;
    Engine::Handle<IndicatorView> _indicatorView;
    Engine::Handle<TimerView> _timerView;

public:
    FIELDS(MenuAdsLadderButtonController, _button, _waitingBg, _readyBg, _effectReady, _readyText, _indicatorView, _timerView)
};

}  // namespace Tarnwick::Pellaro::UI
