/*
 * Shows quests as rows from three pools, open, completed and empty, which share one holder. Claims
 * and refills are coroutines that keep a silent lock while they run. The window may close or be
 * filled again during their waits, so claiming and showing new quests remember the count of
 * showings and check it before they touch the rows again.
 */
#include "screens/daily_quests/daily_quests_window.h"

#include "screens/common/silent_lock.h"

namespace Tarnwick::Pellaro::UI {

using DailyQuests::DailyQuest;

namespace {
constexpr auto uiLockKey = "DailyQuestWindow";
}

void DailyQuestsWindow::Inject(UiFacade& ui, DailyQuests::DailyQuestsFacade& quests, ViewPoolFacade& pools)
{
    MainScreenWindow::Inject(ui);
    quests_ = &quests;
    // The pools exist only from here on, so injection has to precede the first ShowQuests.
    openRows_.emplace(pools, *_questTemplate, *_questsHolder);
    completedRows_.emplace(pools, *_completedQuestTemplate, *_questsHolder);
    emptyRows_.emplace(pools, *_emptyQuestTemplate, *_questsHolder);
}

void DailyQuestsWindow::Initialize()
{
    _refillButton->OnClicked().Join({this, &DailyQuestsWindow::HandleRefillClick});
    _adButton->OnClicked().Join({this, &DailyQuestsWindow::HandleAdRefillClick});
}

void DailyQuestsWindow::ShowQuests()
{
    // Coroutines that began before this point can tell by the count that their rows have been
    // replaced.
    ++showings_;
    openRows_->Reset();
    completedRows_->Reset();
    emptyRows_->Reset();
    auto quests = quests_->GetCurrentlyAvailableQuests();
    // Each row goes in front of the earlier ones, so quests A, B, C appear as C, B, A.
    for (auto& quest : quests) (quest->IsCompleted() ? completedRows_ : openRows_)->Spawn(SiblingPlace::First).Setup(quest, clicked_);
    // With 3 quests and room for 5, two empty rows follow. With as many quests as places or more,
    // there are none.
    for (int place = static_cast<int>(std::ssize(quests)); place < quests_->MaxQuestsAmount(); ++place)
        emptyRows_->Spawn(SiblingPlace::Last);
    RefreshInfo();
}

void DailyQuestsWindow::RefreshInfo()
{
    _amountText->SetText("{0}/{1}", std::ssize(quests_->GetCurrentlyAvailableQuests()), quests_->MaxQuestsAmount());
    _refillInfoText->SetText("{0} quests refill in", quests_->NewQuestsAmount());
    _timerView->SetupLeftTicks(quests_->GetLeftTicksToNextRefill());
    _refillButton->SetupPrice(quests_->GetRefillPrice());
    _refillButton->SetInteractable(quests_->IsHcRefillAvailable());
    _adButton->SetInteractable(quests_->IsAdRefillInteractable());
    _adButton->GetObject().SetActive(quests_->IsAdRefillAvailable());
}

void DailyQuestsWindow::HandleClick(DailyQuestController& row)
{
    if (row.Quest()->IsCompleted()) Begin(&DailyQuestsWindow::Claim, Engine::Handle(row));
    else ui_->ShowTooltipText("Reach required goal to collect");
}

Engine::Task<> DailyQuestsWindow::Claim(Engine::Handle<DailyQuestController> row)
{
    SilentLock lock(*ui_, uiLockKey);
    // Taken before the first wait, to compare with later.
    int showing = showings_;
    auto results = co_await quests_->ClaimQuestAsync(row->Quest());
    if (!results) co_return ui_->ShowTooltipText("Failed to claim, try again...");
    if (!IsShown(showing)) {
        // No row is left to animate these rewards, so their visual quantities are unlocked without
        // a flight.
        for (auto& result : *results) result.UnlockVisualQty(true);
        if (IsVisible()) ShowQuests();  // the player has come back in the meantime
        co_return;
    }
    co_await row->ShowClaimAsync(std::move(*results));
    // The window may also have changed while the rewards flew.
    if (!IsShown(showing)) co_return;
    // A quest can be completed while its row still belongs to the open pool. The row must go back
    // to the pool it came from, whatever the quest's state is now.
    bool wasDone = std::ranges::count(completedRows_->AllElements(), row) > 0;  // already when the window opened
    (wasDone ? completedRows_ : openRows_)->Despawn(*row);
    emptyRows_->Spawn(SiblingPlace::Last).ShowWithAnimation();
    RefreshInfo();
}

Engine::Task<> DailyQuestsWindow::Refill(bool forVideo)
{
    SilentLock lock(*ui_, uiLockKey);
    if (co_await quests_->TryRefillQuestsAsync(forVideo) && IsVisible()) co_await ShowNewQuests();
}

// One after the other, each in the first empty place.
Engine::Task<> DailyQuestsWindow::ShowNewQuests()
{
    int showing = showings_;
    for (auto& quest : NewQuests()) {
        Engine::Handle room = emptyRows_->GetFirstInHierarchy();
        // New quests beyond the empty places get no row here.
        if (!room) break;
        Engine::Handle row = openRows_->Spawn();
        row->Setup(quest, clicked_);
        // The row grows inside the empty one, which therefore has to stay until the animation
        // ends.
        co_await row->ShowOverAsync(room->GetObject());
        if (!IsShown(showing)) co_return;
        row->GetObject().SetParent(_questsHolder.Get(), Engine::Placement::KeepLocal);
        // Takes over the index of the empty row, which is despawned only after it has been read.
        row->GetObject().SetSiblingIndex(room->GetObject().SiblingIndex());
        emptyRows_->Despawn(*room);
    }
    RefreshInfo();
}

std::vector<DailyQuest> DailyQuestsWindow::NewQuests() const
{
    auto quests = quests_->GetCurrentlyAvailableQuests();
    // Keeps the quests whose id is on no open or completed row: with 1, 2 and 3 available and rows
    // for 1 and 2, only 3 remains.
    std::erase_if(quests, [this](const DailyQuest& quest) {
        auto shows = [&](const Engine::Handle<DailyQuestController>& row) { return row && row->Quest()->Id() == quest->Id(); };
        return std::ranges::any_of(openRows_->AllElements(), shows) || std::ranges::any_of(completedRows_->AllElements(), shows);
    });
    return quests;
}

}  // namespace Tarnwick::Pellaro::UI
