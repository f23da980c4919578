#pragma once
#include "engine/animation/animation.h"
#include "engine/canvas/controls/button.h"
#include "engine/canvas/graphics/image.h"
#include "engine/flows/latest_flow.h"
#include "meta/league/league_facade.h"
#include "screens/common/ui_facade.h"
#include "screens/common/views/timer_view.h"
#include "screens/menu/panels/menu_league_position_change_view.h"

namespace Tarnwick::Pellaro::UI {

// The player's place in their league, or the final place if it has ended. A tap opens the whole table.
class MenuLeagueDisplayController final : public Engine::Component {
public:
    void Inject(UiFacade& ui, const League::LeagueFacade& leagues)
    {
        ui_ = &ui;
        leagues_ = &leagues;
    }
    void ShowPlaceChange(int change) { _placeChange->Show(change); }  // until the player leaves the screen

    void OnCreated() override { GetObject().Get<Engine::Button>().clicked.Join({this, &MenuLeagueDisplayController::Open}); }
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void Open();
    void Follow();
    Engine::Task<> ShowChange();
    void Show();
    void Write(const std::string& leagueId, int place, int points, Engine::Ticks left);

    UiFacade* ui_ = nullptr;
    const League::LeagueFacade* leagues_ = nullptr;
    Engine::Subscriptions shown_;
    Engine::LatestFlow changing_;

    Engine::Handle<Engine::Object> _root, _lockedRoot;
    Engine::Handle<Halvene::UI::Label> _name, _place, _points;
    Engine::Handle<Engine::Image> _badge;
    Engine::Handle<Engine::Object> _timerHolder;  // hidden when the league has no end, or is over
    Engine::Handle<TimerView> _timer;
    Engine::Handle<MenuLeaguePositionChangeView> _placeChange;

public:
    FIELDS(MenuLeagueDisplayController, _root, _lockedRoot, _name, _place, _points, _badge, _timerHolder, _timer, _placeChange)
};

}  // namespace Tarnwick::Pellaro::UI
