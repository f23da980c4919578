// The tree of a cup. Before each match, it shows the player's progress and the next opponent. A tap begins the match.
#pragma once
#include "engine/canvas/controls/button.h"
#include "engine/flows/latest_flow.h"
#include "meta/tournament/tournament_facade.h"
#include "screens/common/windows.h"
#include "screens/tournament/bracket/bracket_layout.h"
#include "screens/tournament/bracket/tournament_connector_view.h"
#include "screens/tournament/bracket/tournament_match_controller.h"
#include "screens/tournament/bracket/tournament_round_view.h"
#include "toolkit/view_pools/view_pool_handler.h"

namespace Tarnwick::Pellaro::UI {

class TournamentTreeWindow final : public ModalWindow, public IBackRequestHandler {
public:
    void Inject(Tournament::TournamentFacade& tournaments, ViewPoolFacade& pools);
    void ProcessBackRequest() override {}

private:
    void Initialize() override { _closeButton->clicked.Join({this, &TournamentTreeWindow::Close}); }
    void OnWillShow() override;
    void OnHidden() override;
    void Close();

    void FillStrip();
    void FillTree();
    void ClearTree();
    ViewPoolHandler<TournamentMatchController>& BoxesOf(int roundIndex);
    void ShowMatch(const TournamentTreeElementData& element, int roundIndex);
    // Both wait until the player can see the window.
    Engine::Task<> InviteToTap();
    Engine::Task<> ShowProgress();  // the player's way into this round

    Tournament::TournamentFacade* tournaments_ = nullptr;
    std::optional<ViewPoolHandler<TournamentMatchController>> matches_, finals_, finalsAhead_;
    std::optional<ViewPoolHandler<TournamentConnectorView>> connectors_;
    std::optional<ViewPoolHandler<TournamentRoundView>> rounds_;

    std::vector<Engine::Handle<TournamentMatchController>> searching_;  // in the first round
    Engine::Handle<TournamentMatchController> playerMatch_;             // in later rounds, with the player's way to it
    Engine::Handle<TournamentConnectorView> playerWay_;
    Engine::LatestFlow inviting_, progress_;
    Engine::Tween sliding_, fading_;

    TournamentTreeLayout _layout;
    float _slideDistance = 630;  // from one round to the next
    float _slideDuration = 1;    // seconds
    Engine::Handle<Engine::Button> _closeButton;
    Engine::Handle<Engine::CanvasGroup> _tapToContinue;
    Engine::Handle<Label> _roundsText, _playersText;
    Engine::Handle<Engine::RectTransform> _elementsParent;
    Engine::Handle<Engine::Object> _roundsParent;
    Engine::Handle<TournamentMatchController> _matchTemplate, _finalTemplate, _finalAheadTemplate;
    Engine::Handle<TournamentConnectorView> _connectorTemplate;
    Engine::Handle<TournamentRoundView> _roundTemplate;

public:
    FIELDS_OF(ModalWindow, TournamentTreeWindow, _layout, _slideDistance, _slideDuration, _closeButton, _tapToContinue, _roundsText,
              _playersText, _elementsParent, _roundsParent, _matchTemplate, _finalTemplate, _finalAheadTemplate, _connectorTemplate,
              _roundTemplate)
};

}  // namespace Tarnwick::Pellaro::UI
