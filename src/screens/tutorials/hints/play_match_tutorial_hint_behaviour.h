#pragma once
#include "screens/common/views/hint_view.h"
#include "screens/menu/main_menu_window.h"
#include "screens/tutorials/tutorial_facade.h"

namespace Tarnwick::Pellaro::Tutorial {

// After certain lessons, the way to a match blinks until the player has played one, wherever it can be tapped.
class PlayMatchTutorialHintBehaviour final : public Engine::Component {
public:
    void Inject(UI::UiFacade& ui, Engine::Optional<TutorialFacade> tutorials)
    {
        ui_ = &ui;
        tutorials_ = tutorials ? &*tutorials : nullptr;
    }
    void OnUpdate() override
    {
        auto* menu = ui_->FindWindow<UI::MainMenuWindow>();
        bool isWanted = menu && menu->IsEnabled() != _showWhenOutOfMainMenu && HasLearned() && CanBeTapped();
        if (isWanted) _hintView->StartHint();  // starts again after it was hidden
        else if (isShown_) _hintView->StopHint();
        isShown_ = isWanted;
    }

private:
    bool HasLearned() const
    {
        constexpr TutorialId lessons[] = {TutorialId::UnlockPerk, TutorialId::UnlockSkill, TutorialId::EquipCharacter};
        return tutorials_ && std::ranges::any_of(lessons, [this](auto id) { return tutorials_->WasTutorialCompletedRecently(id); });
    }
    bool CanBeTapped() const { return GetObject().FindAbove<Halvene::UI::Window>()->IsEnabled(); }

    UI::UiFacade* ui_ = nullptr;
    TutorialFacade* tutorials_ = nullptr;  // null if no scene provides it
    bool isShown_ = false;

    Engine::Handle<UI::HintView> _hintView;
    bool _showWhenOutOfMainMenu = false;

public:
    FIELDS(PlayMatchTutorialHintBehaviour, _hintView, _showWhenOutOfMainMenu)
};

}  // namespace Tarnwick::Pellaro::Tutorial
