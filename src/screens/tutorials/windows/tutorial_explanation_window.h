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
    std::string Play;                            // a template that shows the move: "Lessons/Moves/Pass"
    Engine::Action<void()> ConfirmButtonAction;  // without one, the button is hidden
    Engine::Action<void()> SkipButtonAction;
    bool ShowCloseButton = false;  // without it, the back key does nothing either
};

// Explains a move before the player tries it. UiFacade::WaitUntilClosed ends when the player has seen it.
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
