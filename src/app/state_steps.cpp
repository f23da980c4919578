/*
 * Leads the game through its cups as a coroutine that goes on frame by frame. Run waits for the
 * menu, lets PlayCup see a cup through and has GoBack return to the menu, over and over. If nobody
 * is watching, it starts the cups itself and PlayForPlayer cuts the matches short; otherwise the
 * player starts and plays them. Scenes come and go meanwhile, so modules are looked up by the name
 * of their scene when they are needed.
 */
#include "app/state_steps.h"

#include "engine/flows/waits.h"
#include "engine/scenes/scenes.h"
#include "engine/window/input.h"
#include "match/flow/ingame_match_facade.h"
#include "meta/game/game_facade.h"
#include "meta/game/states.h"
#include "meta/tournament/ingame_tournament_facade.h"
#include "screens/common/ui_facade.h"
#include "screens/competitions/bracket/tournament_tree_window.h"
#include "screens/match/boosts/match_boosts_window.h"
#include "screens/match/interstitials/match_interstitials_window.h"

namespace App {

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Game;
using Engine::NextFrame;
using Engine::Scenes;
using Engine::Task;

namespace {
constexpr float playedWithoutWindow = 5;  // seconds of each match

template <class T> T* Find(std::string_view scene)
{
    auto* found = Scenes::Current().Find(scene);
    return found ? found->GetContainer().TryResolve<T>() : nullptr;
}

template <class State> bool IsIn()
{
    // False as long as "Base" is not loaded, so the waiting loops can begin before it is there.
    auto* game = Find<GameFacade>("Base");
    return game && game->IsIn<State>();
}

template <class Window> void Close(UI::UiFacade& ui)
{
    if (ui.IsWindowVisible<Window>()) ui.HideWindow<Window>();
}

// He wants nothing but to play.
void PlayForPlayer(Ingame::IngameMatchFacade& rules, Ingame::MatchTeams& teams)
{
    auto& ui = *Find<UI::UiFacade>("Base");
    Close<UI::TournamentTreeWindow>(ui);
    Close<UI::MatchBoostsWindow>(ui);
    if (!rules.IsGameInProgress().Value()) return teams.Get(TeamId::TeamA).hero->InputController().SetDirection({0, 0, 1});
    if (rules.TotalTimePassed().Value() < playedWithoutWindow) return;
    // Health is set before the time, so that the other team is already down to 1 when the part
    // runs out.
    rules.ForceTeamHealth(1, TeamId::TeamB);
    rules.ForceDurationLeft(0);
}
}  // namespace

Task<> StateSteps::Run(bool beginsWithMatch)
{
    for (;;) {
        while (!IsIn<MenuState>()) co_await NextFrame{};
        hasBegun_ = true;
        if (!isWatched_) co_await Engine::Delay(0.5);
        // If nobody is watching, every cup is started here. Otherwise `beginsWithMatch` starts the
        // first one and is then used up, so later cups wait for the player.
        co_await PlayCup(!isWatched_ || std::exchange(beginsWithMatch, false));
        co_await GoBack();
    }
}

Task<> StateSteps::PlayCup(bool startsIt)
{
    auto* cups = Find<Tournament::IngameTournamentFacade>("Meta");
    if (!cups) co_return;
    // Declared before the subscriptions and so destroyed after them, because their callback writes
    // to it.
    bool isOver = false;
    Engine::Subscriptions watched;
    cups->OnTournamentFinished().Subscribe({watched, [&] { isOver = true; }});
    if (startsIt) cups->StartTournament();
    while (!IsIn<MatchGameState>()) co_await NextFrame{};

    auto* rules = Find<Ingame::IngameMatchFacade>("Match");  // none when it could not be loaded
    while (rules && IsIn<MatchGameState>() && !isOver) {
        if (!isWatched_) PlayForPlayer(*rules, *Find<Ingame::MatchTeams>("Match"));
        rules->HandleExtraTimeGrantDecision(false);  // there is no offer yet
        co_await NextFrame{};
    }
    if (isOver) co_await SeeTheEnd();
}

Task<> StateSteps::SeeTheEnd()
{
    for (;;) {
        auto* ui = Find<UI::UiFacade>("Base");
        auto* window = ui ? ui->FindWindow<UI::MatchInterstitialsWindow>() : nullptr;  // it goes with its match
        if (!window || !window->IsAnimationPlaying()) co_return;
        co_await NextFrame{};
    }
}

Task<> StateSteps::GoBack()
{
    if (auto* cups = Find<Tournament::TournamentFacade>("Meta")) cups->CurrentTournamentProvidedRewards().ReleaseAll();
    while (!IsIn<MenuState>()) {
        // IsIn has just found the GameFacade, so the pointer is not null here.
        if (IsIn<MatchGameState>()) Find<GameFacade>("Base")->SwitchState<MenuState>();  // a match that fails goes there by itself
        co_await NextFrame{};
    }
}

}  // namespace App
