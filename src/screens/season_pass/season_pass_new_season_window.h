/*
 * Announces a new season with a title, a text and one button. SetParameters fills the labels,
 * Initialize connects the button, and a click marks the season as seen and hides the window.
 */
#pragma once
#include "meta/season_pass/season_pass_facade.h"
#include "screens/common/windows.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

struct SeasonPassNewSeasonWindowParameters {
    // Both texts have defaults, so a caller can pass empty braces.
    std::string Title = "New season!";
    std::string BodyText = "More rewards await you in the new season!";
};

// Tells the player that a new season has begun, until they have confirmed it once.
class SeasonPassNewSeasonWindow final : public ModalWindow, public IWindowWithParameters<SeasonPassNewSeasonWindowParameters> {
public:
    void Inject(SeasonPass::SeasonPassFacade& seasons) { seasons_ = &seasons; }
    void SetParameters(const SeasonPassNewSeasonWindowParameters& parameters) override
    {
        _titleText->SetText(parameters.Title);
        _bodyText->SetText(parameters.BodyText);
    }

private:
    void Initialize() override { _okButton->OnClicked().Join({this, &SeasonPassNewSeasonWindow::Confirm}); }
    void Confirm()
    {
        // This window marks the season only here, on the click, so merely showing it doesn't count
        // as seen.
        seasons_->SetSeasonAsSeenByPlayer();
        Hide().Forget();
    }

    SeasonPass::SeasonPassFacade* seasons_ = nullptr;
    Engine::Handle<Label> _titleText, _bodyText;
    Engine::Handle<ButtonController> _okButton;

public:
    FIELDS_OF(ModalWindow, SeasonPassNewSeasonWindow, _titleText, _bodyText, _okButton)
};

}  // namespace Tarnwick::Pellaro::UI
