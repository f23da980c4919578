/*
 * Fills the home screen with the cup to show and turns its buttons into actions. Inject has to
 * come first, because the later steps work through the pointers it stores. Initialize joins the
 * buttons; OnWillShow subscribes to outfit and language changes for as long as the window is
 * shown, then draws the cup. Play either passes the start on to the tournament facade or tells the
 * player what is lacking.
 */
#include "screens/menu/main_menu_window.h"

#include "framework/core/core.h"
#include "presentation/localization/localization_service.h"
#include "screens/menu/energy_refill_window.h"
#include "screens/menu/exit_popup_window.h"
#include "screens/menu/settings_window.h"
#include "screens/tournament/cup_name.h"

#include <fmt/format.h>

namespace Tarnwick::Pellaro::UI {

using Halvene::Localization::LocalizationService;

namespace {
LocalizationService& Languages() { return *Halvene::Core::GetService<LocalizationService>(); }
}  // namespace

void MainMenuWindow::Inject(UiFacade& ui, Backend::BackendFacade& backend, const Arenas::ArenasFacade& arenas, const Club::ClubFacade& club,
                            const Energy::EnergyFacade& energy, Tournament::TournamentFacade& tournaments,
                            Tournament::IngameTournamentFacade& ingameTournament)
{
    MainScreenWindow::Inject(ui);
    backend_ = &backend;
    arenas_ = &arenas;
    club_ = &club;
    energy_ = &energy;
    tournaments_ = &tournaments;
    ingameTournament_ = &ingameTournament;
}

void MainMenuWindow::Initialize()
{
    _playButton->OnClicked().Join({this, &MainMenuWindow::Play});
    _settingsButton->clicked.Join({this, &MainMenuWindow::OpenSettings});
}

void MainMenuWindow::OnWillShow()
{
    club_->OnOutfitChanged().Subscribe({shown_, this, &MainMenuWindow::DressHero}, withCall);
    // The title is set as a finished string, so a new language reaches it only by building it
    // again.
    Languages().LanguageChanged.Subscribe({shown_, this, &MainMenuWindow::SetupCurrentArena});
    SetupCurrentArena();
}

// A won cup stays until the player has been told about it. The very first cup is only for learning, and has no number.
void MainMenuWindow::SetupCurrentArena()
{
    auto& won = tournaments_->PendingTournamentWinResult();
    auto& next = tournaments_->GetTournamentToPlayBalancing();
    // With cup 3 won but not yet told and cup 4 next, the title and arena are those of cup 3,
    // while the energy cost below is that of cup 4, which Play would charge for.
    auto& cup = won ? tournaments_->GetBalancing(won->ID) : next;
    // Indexes start at 0 and the title counts from 1: index 2 gives "3. " and the name.
    int number = tournaments_->GetTournamentIndex(cup.TournamentId, true) + 1;
    _arenaText->SetTextDirectly(cup.IsFaked ? CupName(cup) : fmt::format("{}. {}", number, CupName(cup)));
    _arena->Setup(arenas_->GetArena(cup.ArenaId));
    _energyCostText->SetText("x{0}", next.EnergyCost);
}

void MainMenuWindow::Play()
{
    // Energy is checked before the connection, so a player who lacks both gets the refill window,
    // not the tooltip.
    if (!energy_->HasEnoughEnergyForIngame()) ui_->ShowWindow<EnergyRefillWindow>();
    else if (backend_->HasConnection().Value()) ingameTournament_->StartTournament();
    else backend_->ShowNoConnectionTooltip();
}

void MainMenuWindow::OpenSettings() { ui_->ShowWindow<SettingsWindow>(); }

void MainMenuWindow::ProcessBackRequest() { ui_->ShowWindow<ExitPopupWindow>(); }

}  // namespace Tarnwick::Pellaro::UI
