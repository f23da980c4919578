/*
 * Fills a container with one tile for each boost that team A owns, and fills it again whenever a
 * boost is added while the component is enabled.
 */
#pragma once
#include "match/character/boosts/ingame_boosts_facade.h"
#include "screens/tournament/tournament_boost_view.h"
#include "toolkit/view_pools/view_pool_handler.h"

namespace Tarnwick::Pellaro::UI {

// All boosts of the player's team, in the order in which it got them.
class MatchBoostsOwnedDisplayController final : public Engine::Component {
public:
    void Inject(Ingame::IngameBoostsFacade& boosts, ViewPoolFacade& pools)
    {
        boosts_ = &boosts;
        // The handler can only be built here, once the pools are known, so Inject must come before
        // OnEnabled.
        tiles_.emplace(pools, *_tileTemplate, *_container);
    }
    void OnEnabled() override
    {
        // The subscription below reports only later additions, so this call shows what the team
        // has already, including boosts won while the component was disabled.
        Show();
        boosts_->OnNewBoostAdded().Subscribe({shown_, this, &MatchBoostsOwnedDisplayController::Show});
    }
    void OnDisabled() override { shown_.End(); }

private:
    void Show()
    {
        auto& owned = boosts_->BoostsOf(TeamId::TeamA);
        _container->SetActive(!owned.empty());
        tiles_->Fill(owned, &TournamentBoostView::Setup);
    }

    Ingame::IngameBoostsFacade* boosts_ = nullptr;
    std::optional<ViewPoolHandler<TournamentBoostView>> tiles_;
    Engine::Subscriptions shown_;

    Engine::Handle<Engine::Object> _container;
    Engine::Handle<TournamentBoostView> _tileTemplate;

public:
    FIELDS(MatchBoostsOwnedDisplayController, _container, _tileTemplate)
};

}  // namespace Tarnwick::Pellaro::UI
