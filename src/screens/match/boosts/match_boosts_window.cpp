/*
 * Deals up to three random cards, lets the player take one and gives that boost to team A. Taps on
 * a card lead to Choose or ToggleDescription, which do nothing until CanChoose agrees. Choose
 * starts the flow Take, which plays the animations, adds the boost, reports the selection and
 * hides the window. OnWillShow and OnHidden both drop the subscriptions, the flow and the cards,
 * so nothing carries over from one showing to the next.
 */
#include "screens/match/boosts/match_boosts_window.h"

#include "engine/log/guard.h"
#include "screens/common/silent_lock.h"
#include "toolkit/collections/sequences.h"
#include "toolkit/waits/task_waits.h"

namespace Tarnwick::Pellaro::UI {

namespace {
constexpr TeamId playerTeam = TeamId::TeamA;
constexpr std::size_t boostsToSelectCount = 3;
constexpr float longestSelection = 4;  // seconds
}  // namespace

void MatchBoostsWindow::Inject(Ingame::IngameBoostsFacade& boosts, ViewPoolFacade& pools, UiFacade& ui)
{
    boosts_ = &boosts;
    ui_ = &ui;
    cards_.emplace(pools, *_cardTemplate, *_holder);
}

// The cards also spin through boosts that the player has not unlocked yet.
void MatchBoostsWindow::OnWillShow()
{
    _victory->SetActive(!parameters_.IsShowingBeforeMatch);
    shown_.End();
    choosing_.End();
    cards_->Reset();
    auto possible = Shuffle(boosts_->GetBoostsPossibleToSelect(playerTeam, true));
    auto carousel = boosts_->GetBoostsPossibleToSelect(playerTeam, false);
    for (std::size_t i = 0; i < std::min(possible.size(), boostsToSelectCount); ++i) {
        auto& card = cards_->Spawn(SiblingPlace::Last);
        // A card beyond the end of the delays uses the last one: with two delays, the third card
        // takes index min(2, 1) = 1. The list needs at least one entry, or at() throws.
        card.Setup(*possible[i], carousel, _shuffleStopDelays.at(std::min(i, _shuffleStopDelays.size() - 1)));
        card.OnClicked.Join({shown_, this, &MatchBoostsWindow::Choose});
        card.OnShowDescriptionClicked.Join({shown_, this, &MatchBoostsWindow::ToggleDescription});
    }
}

void MatchBoostsWindow::OnShown()
{
    if (cards_->AllElements().empty()) Hide().Forget();  // the team already has every boost
}

void MatchBoostsWindow::OnHidden()
{
    shown_.End();
    choosing_.End();
    cards_->Reset();
}

bool MatchBoostsWindow::CanChoose() const
{
    // While Take is running, further taps are ignored, on the chosen card as well as on the
    // others.
    return !choosing_.IsRunning() && std::ranges::none_of(cards_->AllElements(), &MatchBoostController::IsSpinning);
}

// A second tap in the same place closes the description instead of choosing the card.
void MatchBoostsWindow::ToggleDescription(MatchBoostController& asked)
{
    if (!CanChoose()) return;
    // Every card but the asked one is told to close, so at most one description is open.
    for (auto& card : cards_->AllElements()) card->ShowDescription(card == asked && !card->IsDescriptionShown());
}

void MatchBoostsWindow::Choose(MatchBoostController& card)
{
    if (CanChoose()) choosing_.Start(this, &MatchBoostsWindow::Take, Engine::Handle(card));
}

Engine::Task<> MatchBoostsWindow::Take(Engine::Handle<MatchBoostController> chosen)
{
    // The selection is complete before the wait below, so what is added and reported no longer
    // depends on the cards.
    BoostSelectData selection{.SelectedBoost = chosen->BoostSettings().BoostType};
    for (auto& card : cards_->AllElements()) {
        selection.PossibleBoosts.push_back(card->BoostSettings().BoostType);
        if (card != chosen) card->PlayHideAnimation();
    }
    {
        // The lock lasts only for this block and is gone before the boost is added.
        SilentLock lock(*ui_, "MatchBoostsWindow");
        // Whichever ends first lets the flow go on, so a long animation holds the player for four
        // seconds at most.
        co_await Engine::WhenAny({chosen->PlaySelectAnimation(), WaitForSeconds(longestSelection, {})});
    }
    Engine::Guarded([&] { boosts_->AddBoost(playerTeam, selection.SelectedBoost); });
    Engine::Guarded([&] { onBoostSelected_.Fire(selection); });
    Hide().Forget();
}

}  // namespace Tarnwick::Pellaro::UI
