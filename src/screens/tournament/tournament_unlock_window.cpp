/*
 * Presents the tournament to be played next, with its name, a preview of its arena and its new
 * boosts, beside the main reward of the one before it. OnWillShow begins with GiveBack, so the
 * arena, tiles and prize of an earlier showing are gone before new ones are made.
 */
#include "screens/tournament/tournament_unlock_window.h"

#include "engine/graphics/camera.h"
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"

namespace Tarnwick::Pellaro::UI {

void TournamentUnlockWindow::Inject(const Tournament::TournamentFacade& tournaments, const Arenas::ArenasFacade& arenas,
                                    const Boosts::BoostsFacade& boosts, ViewPoolFacade& pools)
{
    tournaments_ = &tournaments;
    arenas_ = &arenas;
    boosts_ = &boosts;
    tiles_.emplace(pools, *_boostTemplate, *_boosts);
}

void TournamentUnlockWindow::OnWillShow()
{
    GiveBack();
    auto& next = tournaments_->GetTournamentToPlayBalancing();
    _nameText->SetText(next.TournamentName);
    arena_ = Engine::Instantiate(Engine::Templates::Current().Get(arenas_->GetArena(next.ArenaId).MenuPreview()), _arenaImage.Get());
    // The preview may still be inactive here, so the search includes inactive objects. It is
    // switched on only afterwards, with its camera already set.
    auto* camera = arena_->FindBelow<Engine::Camera>(Engine::Inactive::Include);
    if (camera) camera->drawnPixels = 2;  // at this size, the lines of a pitch are thinner than a pixel
    arena_->SetActive(true);
    ShowMainReward(tournaments_->GetPreviousTournamentBalancingData(next.TournamentId).TournamentId);
    tiles_->Fill(boosts_->GetBoostsNewForTournament(tournaments_->GetCurrentTournamentIndex(false)), &TournamentBoostView::Setup);
}

void TournamentUnlockWindow::ShowMainReward(const std::string& tournament)
{
    if (auto won = tournaments_->TryGetMainReward(tournament)) _mainRewardParent->ShowPrize(*won);
    // GiveBack has emptied the parent, so if no reward was found it is still empty and the whole
    // part is hidden.
    _mainRewardPart->SetActive(!_mainRewardParent->IsEmpty());
}

void TournamentUnlockWindow::GiveBack()
{
    tiles_->Reset();
    _mainRewardParent->Clear();
    if (arena_) arena_->Destroy();
    // Forgotten once destroyed, so another call does not destroy it twice.
    arena_ = nullptr;
}

}  // namespace Tarnwick::Pellaro::UI
