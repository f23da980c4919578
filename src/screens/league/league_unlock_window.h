/*
 * Declares the window that announces a new league. Its content is drawn directly in SetParameters,
 * not when it is shown, so it stores no parameters and needs its facade injected first. It stays
 * open until the player presses the continue button.
 */
#pragma once
#include "engine/canvas/graphics/image.h"
#include "meta/league/league_facade.h"
#include "screens/common/windows.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

// The id alone is enough: name, badge and color are looked up from it.
struct LeagueUnlockWindowParameters {
    std::string LeagueId;
};

// The player has entered a new league.
class LeagueUnlockWindow final : public ModalWindow,
                                 public IBackRequestHandler,
                                 public IWindowWithParameters<LeagueUnlockWindowParameters> {
public:
    void Inject(const League::LeagueFacade& leagues) { leagues_ = &leagues; }
    void SetParameters(const LeagueUnlockWindowParameters& parameters) override;
    // Ignores the back request, which leaves the continue button as the way out.
    void ProcessBackRequest() override {}

private:
    void Initialize() override { _continueButton->OnClicked().Join({this, &LeagueUnlockWindow::Hide}); }

    const League::LeagueFacade* leagues_ = nullptr;
    Engine::Handle<Engine::Image> _leagueIconImage;
    Engine::Handle<Label> _leagueNameText;
    Engine::Handle<ButtonController> _continueButton;

public:
    FIELDS_OF(ModalWindow, LeagueUnlockWindow, _leagueIconImage, _leagueNameText, _continueButton)
};

}  // namespace Tarnwick::Pellaro::UI
