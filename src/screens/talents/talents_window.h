#pragma once
#include "engine/canvas/controls/scroll_view.h"
#include "meta/outfits/dresser.h"
#include "meta/player/hero/club_facade.h"
#include "screens/common/main_screen_window.h"
#include "screens/talents/levels_controller.h"
#include "screens/talents/perks_controller.h"
#include "screens/talents/skills_controller.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

// The hero's talents: perks, skills and the levels that unlock them, from the ground up to the stars.
class TalentsWindow final : public MainScreenWindow {
public:
    void Inject(UiFacade& ui, const Talents::TalentsFacade& talents, const Club::ClubFacade& club);
    MainScreenType Type() const override { return MainScreenType::Talents; }

    // While this is locked, touching anything else leaves a perk's details open.
    void SetPerkDetailsBgCloseLocked(bool isLocked) { _perksController->Details().SetBgCloseLocked(isLocked); }
    IReadOnlyObservableEvent<>& OnPerkDetailsShown() const { return _perksController->Details().OnShown(); }

private:
    void Initialize() override { _detailsButton->OnClicked().Join({this, &TalentsWindow::OpenDetails}); }
    void OnWillShow() override;

    void Build();
    void ScrollToLatestPerk();
    void OpenDetails();

    const Talents::TalentsFacade* talents_ = nullptr;
    const Club::ClubFacade* club_ = nullptr;
    bool isBuilt_ = false;

    Engine::Handle<PerksController> _perksController;
    Engine::Handle<SkillsController> _skillsController;
    Engine::Handle<LevelsController> _levelsController;
    Engine::Handle<Engine::ScrollView> _windowScroll;
    Engine::Handle<ButtonController> _detailsButton;
    Engine::Handle<Outfits::Dresser> _hero;
    float _spacing = 250;       // between two perks
    float _topOffset = 500;     // above the last one
    float _bottomOffset = 800;  // below the first one

public:
    FIELDS_OF(MainScreenWindow, TalentsWindow, _perksController, _skillsController, _levelsController, _windowScroll, _detailsButton, _hero,
              _spacing, _topOffset, _bottomOffset)
};

}  // namespace Tarnwick::Pellaro::UI
