/*
 * Asks for a rating and passes a yes to RateUsFacade. The parameters choose one of two views, and
 * the buttons joined in Initialize do the rest: one calls Rate, the other two just hide the
 * window. Hiding records nothing, so the question can come back in a later run.
 */
#pragma once
#include "screens/common/windows.h"
#include "screens/popup_queue/rate_us/rate_us_facade.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

struct RateUsWindowParameters {
    bool UseSafeView = false;
};

// Asks the player to rate the game in its store.
class RateUsWindow final : public ModalWindow, public IBackRequestHandler, public IWindowWithParameters<RateUsWindowParameters> {
public:
    void Inject(RateUs::RateUsFacade& rateUs) { rateUs_ = &rateUs; }
    void SetParameters(const RateUsWindowParameters& parameters) override
    {
        // The two holders get opposite states, so one of them is active at a time.
        _regularViewHolder->SetActive(!parameters.UseSafeView);
        _safeViewHolder->SetActive(parameters.UseSafeView);
    }
    // Back is ignored; the player answers with a button.
    void ProcessBackRequest() override {}

private:
    void Initialize() override
    {
        _rateUsButton->OnClicked().Join({this, &RateUsWindow::Rate});
        _laterButton->OnClicked().Join({this, &RateUsWindow::Hide});
        _closeButton->OnClicked().Join({this, &RateUsWindow::Hide});
    }
    void Rate()
    {
        rateUs_->HandleRateUs();
        Hide().Forget();
    }

    RateUs::RateUsFacade* rateUs_ = nullptr;
    Engine::Handle<ButtonController> _rateUsButton, _laterButton, _closeButton;
    Engine::Handle<Engine::Object> _regularViewHolder, _safeViewHolder;

public:
    FIELDS_OF(ModalWindow, RateUsWindow, _rateUsButton, _laterButton, _closeButton, _regularViewHolder, _safeViewHolder)
};

}  // namespace Tarnwick::Pellaro::UI
