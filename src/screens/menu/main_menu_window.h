/*
 * Declares the home screen, which joins the player's outfit, the current cup and its energy cost
 * in one window. Dependencies arrive through Inject and scene objects through the handles in
 * FIELDS_OF. What the window listens to while visible is held in shown_, which is filled in
 * OnWillShow and ended in OnWillHide. Other screens reach it through its public part, to redraw
 * the cup or to get at the league panel.
 */
#pragma once
#include "backend/backend_facade.h"
#include "meta/arenas/arenas_facade.h"
#include "meta/economy/energy/energy_facade.h"
#include "meta/outfits/dresser.h"
#include "meta/player/hero/club_facade.h"
#include "meta/tournament/ingame_tournament_facade.h"
#include "screens/common/main_screen_window.h"
#include "screens/menu/menu_arena_view.h"
#include "screens/menu/panels/menu_league_display_controller.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

// The game's home screen: it shows where the next cup is played, and has the button that starts it.
class MainMenuWindow final : public MainScreenWindow, public IBackRequestHandler {
public:
    // Must run before the window is initialized or shown; the references are kept as pointers, so
    // the facades have to outlive the window.
    void Inject(UiFacade& ui, Backend::BackendFacade& backend, const Arenas::ArenasFacade& arenas, const Club::ClubFacade& club,
                const Energy::EnergyFacade& energy, Tournament::TournamentFacade& tournaments,
                Tournament::IngameTournamentFacade& ingameTournament);
    MainScreenType Type() const override { return MainScreenType::MainMenu; }
    void ProcessBackRequest() override;
    Engine::Object* RewardsOrigin() const { return _rewardsOrigin.Get(); }  // from where the rewards of a cup fly
    MenuLeagueDisplayController& League() const { return *_league; }
    void SetupCurrentArena();  // to be called again when the player has been told about a won cup

private:
    void Initialize() override;
    void OnWillShow() override;
    // Without this, each new showing would add a second set of subscriptions to those of the last
    // one.
    void OnWillHide() override { shown_.End(); }
    // Reads the outfit anew on each call, so the change signal needs to carry no parts.
    void DressHero() { _hero->Wear(club_->GetCurrentOutfitParts()); }
    void Play();
    void OpenSettings();

    // These pointers are borrowed and null until Inject; the methods use them without a check.
    Backend::BackendFacade* backend_ = nullptr;
    const Arenas::ArenasFacade* arenas_ = nullptr;
    const Club::ClubFacade* club_ = nullptr;
    const Energy::EnergyFacade* energy_ = nullptr;
    Tournament::TournamentFacade* tournaments_ = nullptr;
    Tournament::IngameTournamentFacade* ingameTournament_ = nullptr;
    Engine::Subscriptions shown_;

    Engine::Handle<MenuArenaView> _arena;
    Engine::Handle<Outfits::Dresser> _hero;
    Engine::Handle<Label> _arenaText;
    Engine::Handle<ButtonController> _playButton;
    Engine::Handle<Label> _energyCostText;
    Engine::Handle<Engine::Button> _settingsButton;
    Engine::Handle<MenuLeagueDisplayController> _league;
    Engine::Handle<Engine::Object> _rewardsOrigin;

public:
    FIELDS_OF(MainScreenWindow, MainMenuWindow, _arena, _hero, _arenaText, _playButton, _energyCostText, _settingsButton, _league,
              _rewardsOrigin)
};

}  // namespace Tarnwick::Pellaro::UI
