#pragma once
#include "engine/animation/tween.h"
#include "screens/common/views/play_view.h"
#include "screens/common/windows.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

struct TutorialExplanationWindowParameters {
    std::string TitleText;
    std::string DescriptionText;
    std::string ConfirmButtonText;
    std::string SkipButtonText;
    std::string Play;                            // a template that shows it: "Lessons/Moves/Pass"
    Engine::Action<void()> ConfirmButtonAction;  // without one there is no such button
    Engine::Action<void()> SkipButtonAction;
    bool ShowCloseButton = false;  // else the back key does nothing either
};

// Shows a move before the player tries it. UiFacade::WaitUntilClosed tells when he has seen it.
class TutorialExplanationWindow final : public ModalWindow,
                                        public IBackRequestHandler,
                                        public IWindowWithParameters<TutorialExplanationWindowParameters> {
public:
    void SetParameters(const TutorialExplanationWindowParameters& parameters) override;
    void ProcessBackRequest() override
    {
        if (parameters_.ShowCloseButton) Hide().Forget();
    }

private:
    void Initialize() override;
    void ShowPlay();
    void HandleConfirmClickAction();
    void HandleSkipClickAction();

    TutorialExplanationWindowParameters parameters_;
    Engine::Tween brightening_;

    Engine::Handle<Label> _titleText;
    Engine::Handle<Label> _descriptionText;
    Engine::Handle<Engine::Portrait> _videoImage;
    Engine::Handle<PlayView> _play;
    Engine::Handle<ButtonController> _confirmButton;
    Engine::Handle<ButtonController> _skipButton;
    Engine::Handle<ButtonController> _closeButton;

public:
    FIELDS_OF(ModalWindow, TutorialExplanationWindow, _titleText, _descriptionText, _videoImage, _play, _confirmButton, _skipButton,
              _closeButton)
};

}  // namespace Tarnwick::Pellaro::UI
