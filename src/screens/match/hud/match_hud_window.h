// The display during a match: the time, the round, and both teams. It only reads the match.
#pragma once
#include "match/records/current_match.h"
#include "match/records/ingame_state.h"
#include "meta/tournament/ingame_tournament.h"
#include "screens/common/ui_facade.h"
#include "screens/common/windows.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

class MatchHudWindow final : public HudWindow {
public:
    // Only addresses are kept, so all four objects must outlive the window, and they must be set
    // before the first update or showing.
    void Inject(UiFacade& ui, Ingame::IIngameStateFacade& state, const Ingame::CurrentMatch& match,
                const Tournament::IIngameTournament& tournament)
    {
        ui_ = &ui;
        state_ = &state;
        match_ = &match;
        tournament_ = &tournament;
    }
    void OnUpdate() override;

private:
    // This handler is not tied to shown_, so hiding the window does not remove it, unlike the
    // subscriptions from OnWillShow.
    void Initialize() override { _pauseButton->OnClicked().Join({this, &MatchHudWindow::HandlePauseClick}); }
    void OnWillShow() override;
    // OnWillShow subscribes again at the next showing. Without this End, each showing would add
    // another pair of subscriptions.
    void OnWillHide() override { shown_.End(); }
    void HandlePauseClick();
    void RefreshRoundsIndicator();
    // Takes the new value straight from the event. Because of withCall in OnWillShow, it also runs
    // once with the current value.
    void RefreshExtraTimeIndicator(const bool& isExtraTime) { _extraTimeIndicator->SetActive(isExtraTime); }

    UiFacade* ui_ = nullptr;
    Ingame::IIngameStateFacade* state_ = nullptr;
    const Ingame::CurrentMatch* match_ = nullptr;
    const Tournament::IIngameTournament* tournament_ = nullptr;
    Engine::Subscriptions shown_;

    Engine::Handle<ButtonController> _pauseButton;
    Engine::Handle<Label> _timerText;
    Engine::Handle<Label> _roundsText;
    Engine::Handle<Engine::Object> _extraTimeIndicator;

public:
    FIELDS_OF(HudWindow, MatchHudWindow, _pauseButton, _timerText, _roundsText, _extraTimeIndicator)
};

}  // namespace Tarnwick::Pellaro::UI
