/*
 * Declares the window for one skill and the guards around its two flows. Clicks enter through
 * LearnSkill and Practise, which start a flow only when there is a skill and the same flow is not
 * already running, so a second tap during a purchase does nothing. The facades are borrowed and
 * come through Inject, before SetParameters hands over the skill. Whoever needs to know that a
 * practice begins listens to OnStartingSkillPractice.
 */
#pragma once
#include "engine/animation/tween.h"
#include "engine/flows/latest_flow.h"
#include "meta/player/talents/talents_facade.h"
#include "screens/common/buttons/price_button_controller.h"
#include "screens/common/ui_facade.h"
#include "screens/common/views/play_view.h"
#include "screens/common/windows.h"
#include "toolkit/effects/vfx_effect.h"

namespace Tarnwick::Pellaro::UI {

struct SkillDetailsWindowParameters {
    // Borrowed, and kept by the window beyond the call. SetParameters dereferences it, so it has
    // to be set in spite of the null default.
    const Talents::SkillFacade* Skill = nullptr;
};

// Shows what a skill looks like in a match. It can be learned here and, after that, practised.
//
//     ui_->ShowWindow<SkillDetailsWindow>({.Skill = &skill});
class SkillDetailsWindow final : public ModalWindow, public IWindowWithParameters<SkillDetailsWindowParameters> {
public:
    void Inject(UiFacade& ui, Talents::TalentsFacade& talents, Tutorial::ITutorials& tutorials);
    void SetParameters(const SkillDetailsWindowParameters& parameters) override;

    IReadOnlyObservableEvent<Talents::SkillFacade>& OnStartingSkillPractice() const { return onStartingSkillPractice_; }

private:
    void Initialize() override;
    // Stops the punch, which could otherwise go on scaling a window that is on its way out.
    void OnWillHide() override { punch_.Kill(); }

    void SetupButtons();
    void LearnSkill()
    {
        if (skill_ && !learning_.IsRunning()) learning_.Start(this, &SkillDetailsWindow::LearnSkillIfPossible);
    }
    Engine::Task<> LearnSkillIfPossible();
    void ShowBuyEffect();
    void Practise()
    {
        if (skill_ && !practice_.IsRunning()) practice_.Start(this, &SkillDetailsWindow::StartPractice);
    }
    void ShowPracticeNotUnlockedTooltip() { ui_->ShowTooltipText("Learn the skill first!"); }
    Engine::Task<> StartPractice();

    UiFacade* ui_ = nullptr;
    Talents::TalentsFacade* talents_ = nullptr;
    Tutorial::ITutorials* tutorials_ = nullptr;
    const Talents::SkillFacade* skill_ = nullptr;  // null in the viewer
    ObservableEvent<Talents::SkillFacade> onStartingSkillPractice_;
    // One flow for each button, so the guard of one does not hold up the other.
    Engine::LatestFlow learning_, practice_;
    Engine::Tween punch_;

    Engine::Handle<Engine::Object> _root;  // what the punch effect moves when a skill has been learned
    Engine::Handle<Label> _titleText;
    Engine::Handle<Label> _descriptionText;
    Engine::Handle<PlayView> _play;
    Engine::Handle<PriceButtonController> _buyButton;
    Engine::Handle<ButtonController> _confirmButton;
    Engine::Handle<ButtonController> _practiceButton;
    Engine::Handle<ButtonController> _closeButton;
    std::vector<Engine::Handle<VfxEffect>> _buyEffects;

public:
    FIELDS_OF(ModalWindow, SkillDetailsWindow, _root, _titleText, _descriptionText, _play, _buyButton, _confirmButton, _practiceButton,
              _closeButton, _buyEffects)
};

}  // namespace Tarnwick::Pellaro::UI
