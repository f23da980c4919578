#pragma once
#include "engine/flows/latest_flow.h"
#include "meta/daily_quests/daily_quests_facade.h"
#include "screens/common/buttons/price_button_controller.h"
#include "screens/common/main_screen_window.h"
#include "screens/common/views/timer_view.h"
#include "screens/daily_quests/daily_quest_controller.h"
#include "toolkit/view_pools/view_pool_handler.h"

namespace Tarnwick::Pellaro::UI {

// An empty place for a quest.
class EmptyQuestView final : public Engine::Component {
public:
    void ShowWithAnimation() { _animation->Play("Show"); }

private:
    Engine::Handle<Engine::Animation> _animation;

public:
    FIELDS(EmptyQuestView, _animation)
};

// The player's quests as they are when the window opens: completed ones on top, then the others, then empty places.
class DailyQuestsWindow final : public MainScreenWindow {
public:
    void Inject(UiFacade& ui, DailyQuests::DailyQuestsFacade& quests, ViewPoolFacade& pools);
    MainScreenType Type() const override { return MainScreenType::Quests; }

private:
    void Initialize() override;
    void OnWillShow() override { ShowQuests(); }
    void ShowQuests();
    void OnResumed() override { OnWillShow(); }  // the season's chests count for quests, and its diamonds pay for new ones

    void RefreshInfo();
    void HandleClick(DailyQuestController& row);
    void HandleRefillClick()
    {
        if (quests_->IsHcRefillAvailable()) Begin(&DailyQuestsWindow::Refill, false);
    }
    void HandleAdRefillClick()
    {
        if (quests_->IsAdRefillInteractable()) Begin(&DailyQuestsWindow::Refill, true);
    }
    template <class... Arguments> void Begin(Arguments&&... flow)
    {
        if (!changing_.IsRunning()) changing_.Start(this, std::forward<Arguments>(flow)...);
    }
    Engine::Task<> Claim(Engine::Handle<DailyQuestController> row);
    Engine::Task<> Refill(bool forVideo);
    Engine::Task<> ShowNewQuests();
    bool IsShown(int showing) const { return showing == showings_ && IsVisible(); }
    std::vector<DailyQuests::DailyQuest> NewQuests() const;  // which no row shows yet

    DailyQuests::DailyQuestsFacade* quests_ = nullptr;
    std::optional<ViewPoolHandler<DailyQuestController>> openRows_, completedRows_;
    std::optional<ViewPoolHandler<EmptyQuestView>> emptyRows_;
    DailyQuestController::Listener clicked_{this, &DailyQuestsWindow::HandleClick};
    Engine::LatestFlow changing_;  // one claim or refill at a time; it continues after the window closes, but shows nothing then
    int showings_ = 0;             // how often the rows have been rebuilt

    Engine::Handle<DailyQuestController> _questTemplate, _completedQuestTemplate;
    Engine::Handle<EmptyQuestView> _emptyQuestTemplate;
    Engine::Handle<Engine::Object> _questsHolder;
    Engine::Handle<Label> _amountText, _refillInfoText;
    Engine::Handle<TimerView> _timerView;
    Engine::Handle<PriceButtonController> _refillButton;
    Engine::Handle<ButtonController> _adButton;

public:
    FIELDS_OF(MainScreenWindow, DailyQuestsWindow, _questTemplate, _completedQuestTemplate, _emptyQuestTemplate, _questsHolder, _amountText,
              _refillInfoText, _timerView, _refillButton, _adButton)
};

}  // namespace Tarnwick::Pellaro::UI
