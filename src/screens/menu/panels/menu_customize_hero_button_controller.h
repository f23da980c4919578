/*
 * Shows a button for the customization window once the daily quests are unlocked, and opens that
 * window on a click.
 */
#pragma once
#include "meta/daily_quests/daily_quests_facade.h"
#include "screens/common/ui_facade.h"
#include "screens/outfits/character_customization_window.h"

namespace Tarnwick::Pellaro::UI {

// Opens the hero's wardrobe. It is unlocked together with the quests.
class MenuCustomizeHeroButtonController final : public Engine::Component {
public:
    void Inject(UiFacade& ui, const DailyQuests::DailyQuestsFacade& quests)
    {
        ui_ = &ui;
        quests_ = &quests;
    }
    void OnCreated() override { _button->clicked.Join({this, &MenuCustomizeHeroButtonController::OpenWardrobe}); }
    // The unlock is read at each enabling and not observed, so a change shows the next time the
    // component is enabled. Inject must have set quests_ by then.
    void OnEnabled() override { _button->GetObject().SetActive(quests_->AreQuestsUnlocked()); }

private:
    void OpenWardrobe() { ui_->ShowWindow<CharacterCustomizationWindow>(); }

    UiFacade* ui_ = nullptr;
    const DailyQuests::DailyQuestsFacade* quests_ = nullptr;

    Engine::Handle<Engine::Button> _button;

public:
    FIELDS(MenuCustomizeHeroButtonController, _button)
};

}  // namespace Tarnwick::Pellaro::UI
