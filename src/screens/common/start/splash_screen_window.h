#pragma once
#include "engine/canvas/controls/slider.h"
#include "meta/game/game_facade.h"
#include "presentation/localization/label.h"
#include "screens/common/ui_facade.h"
#include "screens/common/windows.h"

#include <limits>

namespace Tarnwick::Pellaro::UI {

// The first thing that a player sees: the progress of the start, and a tip that changes now and then.
class SplashScreenWindow final : public StandardWindow, public IBackRequestHandler {
public:
    void Inject(Game::GameFacade& game, UiFacade& ui) { game_ = &game, ui_ = &ui; }
    void OnUpdate() override;
    void ProcessBackRequest() override {}
    // Above the menu's bars, which appear before the menu itself, and below popups.
    int RenderLayer() const override { return 3; }
    int RenderOffset() const override { return std::numeric_limits<int>::max(); }

private:
    using State = Halvene::States::IState*;

    void Initialize() override;
    void ShowProgress(double now);
    void ShowTip(double now);
    void CheckForHide(const State& active, const State& previous);

    Game::GameFacade* game_ = nullptr;
    UiFacade* ui_ = nullptr;
    double startTime_ = 0, lastStepTime_ = 0, tipTime_ = 0;  // seconds of game time
    int currentStep_ = 0;
    std::vector<std::string> unseenTips_;  // refilled when all have been shown

    Engine::Handle<Engine::Slider> _slider;
    Engine::Handle<Halvene::UI::Label> _progressText;
    Engine::Handle<Halvene::UI::Label> _tooltipText;
    std::vector<std::string> _tooltips;
    std::string _applyingBalancePatchTooltip;  // replaces the tips while the backend initializes

public:
    FIELDS_OF(StandardWindow, SplashScreenWindow, _slider, _progressText, _tooltipText, _tooltips, _applyingBalancePatchTooltip)
};

}  // namespace Tarnwick::Pellaro::UI
