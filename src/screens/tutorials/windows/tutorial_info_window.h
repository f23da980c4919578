/*
 * Fills a modal window with a title and a description and hides it on a click. SetParameters
 * writes both texts straight through the label handles, so the template must have set them.
 */
#pragma once
#include "screens/common/windows.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

struct TutorialInfoWindowParameters {
    std::string TitleText;
    std::string DescriptionText;
};

// The coach congratulates the player on what they have learned.
class TutorialInfoWindow final : public ModalWindow,
                                 public IBackRequestHandler,
                                 public IWindowWithParameters<TutorialInfoWindowParameters> {
public:
    void SetParameters(const TutorialInfoWindowParameters& parameters) override
    {
        _titleText->SetText(parameters.TitleText);
        _descriptionText->SetText(parameters.DescriptionText);
    }
    // Left empty so that a back request does not close the window: the player leaves by the
    // button.
    void ProcessBackRequest() override {}

private:
    void Initialize() override { _buttonController->OnClicked().Join({this, &TutorialInfoWindow::Hide}); }

    Engine::Handle<Label> _titleText;
    Engine::Handle<Label> _descriptionText;
    Engine::Handle<ButtonController> _buttonController;

public:
    FIELDS_OF(ModalWindow, TutorialInfoWindow, _titleText, _descriptionText, _buttonController)
};

}  // namespace Tarnwick::Pellaro::UI
