/*
 * Fills the window with one skill, sells that skill and starts its practice. Inject has to come
 * before SetParameters, which already asks talents_ for the price. Learning and practising both
 * keep the skill they started with, because skill_ may change while they wait.
 */
#include "screens/talents/skill_details_window.h"

namespace Tarnwick::Pellaro::UI {

void SkillDetailsWindow::Inject(UiFacade& ui, Talents::TalentsFacade& talents, Tutorial::ITutorials& tutorials)
{
    ui_ = &ui;
    talents_ = &talents;
    tutorials_ = &tutorials;
}

void SkillDetailsWindow::Initialize()
{
    _buyButton->OnClicked().Join({this, &SkillDetailsWindow::LearnSkill});
    _practiceButton->OnClicked().Join({this, &SkillDetailsWindow::Practise});
    _practiceButton->OnNotInteractableClicked().Join({this, &SkillDetailsWindow::ShowPracticeNotUnlockedTooltip});
    for (auto& button : {_confirmButton, _closeButton}) button->OnClicked().Join({this, &SkillDetailsWindow::Hide});
}

void SkillDetailsWindow::SetParameters(const SkillDetailsWindowParameters& parameters)
{
    skill_ = parameters.Skill;
    _titleText->SetText(skill_->Name());
    _descriptionText->SetText(skill_->Settings()->Description);
    _play->Show(skill_->Settings()->Play);
    SetupButtons();
}

void SkillDetailsWindow::SetupButtons()
{
    bool isUnlocked = skill_->IsUnlocked().Value();
    // A skill without a practice has no button for it. A locked one keeps the button, so that a
    // tap can explain what is missing.
    _practiceButton->SetActive(skill_->Settings()->Practice != Tutorial::TutorialRunnerType::None);
    _practiceButton->SetInteractable(isUnlocked);
    _confirmButton->SetActive(isUnlocked);
    _buyButton->SetActive(!isUnlocked);
    _buyButton->SetupPrice(talents_->GetUnlockPrice(*skill_));
    _buyButton->SetInteractable(talents_->IsAllowedToUnlock(*skill_));
}

Engine::Task<> SkillDetailsWindow::LearnSkillIfPossible()
{
    auto* skill = skill_;
    bool isLearned = co_await talents_->TryPurchaseSkillAsync(*skill);
    // The buttons follow the skill that is shown by now, while the effect needs the bought one to
    // be still on screen.
    SetupButtons();
    if (isLearned && skill == skill_ && IsVisible()) ShowBuyEffect();
}

void SkillDetailsWindow::ShowBuyEffect()
{
    for (auto& effect : _buyEffects) effect->ShowAsync().Forget();
    punch_.Kill();
    punch_ = Engine::PunchScale(_root->GetTransform(), {.strength = Engine::Vector3(0.05f), .seconds = 0.25f}).Unscaled();
}

Engine::Task<> SkillDetailsWindow::StartPractice()
{
    auto& skill = *skill_;
    Hide().Forget();
    // The practice starts only once the window is closed, and listeners hear of it before the
    // tutorial is started.
    co_await ui_->WaitUntilClosed<SkillDetailsWindow>();
    onStartingSkillPractice_.Fire(skill);
    tutorials_->StartIngameTutorial(skill.Settings()->Practice, true);
}

}  // namespace Tarnwick::Pellaro::UI
