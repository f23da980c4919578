#pragma once
#include "engine/canvas/controls/button.h"
#include "engine/canvas/graphics/image.h"
#include "match/character/boosts/ingame_boosts_facade.h"
#include "screens/common/ui_facade.h"
#include "toolkit/view_pools/view_pool_handler.h"

namespace Tarnwick::Pellaro::UI {

// A boost of the team, as small as there is room. A tap tells its name.
class TournamentBoostView final : public Engine::Component {
public:
    void Inject(const Boosts::BoostsFacade& boosts, UiFacade& ui)
    {
        boosts_ = &boosts;
        ui_ = &ui;
    }
    void Setup(const Boosts::BoostSettings* boost)
    {
        boost_ = boost;
        _bgImage->SetColor(boosts_->GetNatureData(boost->BoostType).MainColor);
        _iconImage->SetSprite(boost->Icon);
    }
    void OnCreated() override
    {
        _button->clicked.Join([this] { ui_->ShowTooltipText(boost_->DisplayName); });
    }

private:
    const Boosts::BoostsFacade* boosts_ = nullptr;
    UiFacade* ui_ = nullptr;
    const Boosts::BoostSettings* boost_ = nullptr;

    Engine::Handle<Engine::Image> _bgImage, _iconImage;
    Engine::Handle<Engine::Button> _button;

public:
    FIELDS(TournamentBoostView, _bgImage, _iconImage, _button)
};

// All boosts of the player's team, in the order in which it got them.
class MatchBoostsOwnedDisplayController final : public Engine::Component {
public:
    void Inject(Ingame::IngameBoostsFacade& boosts, ViewPoolFacade& pools)
    {
        boosts_ = &boosts;
        tiles_.emplace(pools, *_tileTemplate, *_container);
    }
    void OnEnabled() override
    {
        Show();
        boosts_->OnNewBoostAdded().Subscribe({enabled_, this, &MatchBoostsOwnedDisplayController::Show});
    }
    void OnDisabled() override { enabled_.End(); }

private:
    void Show()
    {
        auto& owned = boosts_->BoostsOf(TeamId::TeamA);
        _container->SetActive(!owned.empty());
        tiles_->Fill(owned, &TournamentBoostView::Setup);
    }

    Ingame::IngameBoostsFacade* boosts_ = nullptr;
    std::optional<ViewPoolHandler<TournamentBoostView>> tiles_;
    Engine::Subscriptions enabled_;

    Engine::Handle<Engine::Object> _container;
    Engine::Handle<TournamentBoostView> _tileTemplate;

public:
    FIELDS(MatchBoostsOwnedDisplayController, _container, _tileTemplate)
};

}  // namespace Tarnwick::Pellaro::UI
