// The pause: time stands still until the player continues, or gives up and confirms that.
#pragma once
#include "engine/flows/latest_flow.h"
#include "match/records/still_time.h"
#include "screens/common/ui_facade.h"
#include "screens/common/windows.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

class PauseWindow : public ModalWindow {
public:
    void Inject(UiFacade& ui) { ui_ = &ui; }

protected:
    virtual bool IsGiveUpInteractable() const = 0;
    virtual void HandleUnableToGiveUp() = 0;
    virtual std::string GetGiveUpBodyMessage() const = 0;
    virtual void EndIngame() = 0;

    UiFacade* ui_ = nullptr;

private:
    void Initialize() override;
    void OnWillShow() override;
    void OnWillHide() override { stillTime_ = nullptr; }
    void ShowGiveUp();
    Engine::Task<> AskWhetherToGiveUp();

    std::shared_ptr<Ingame::StillTime> stillTime_;  // also held by the question whether to give up
    Engine::LatestFlow asking_;

    Engine::Handle<ButtonController> _giveUpButton;
    Engine::Handle<ButtonController> _closeButton;
    Engine::Handle<Engine::Button> _backgroundButton;
    Engine::Handle<Engine::Object> _whoGivesUp;  // a figure that looks over the question

public:
    FIELDS_OF(ModalWindow, PauseWindow, _giveUpButton, _closeButton, _backgroundButton, _whoGivesUp)
};

}  // namespace Tarnwick::Pellaro::UI
