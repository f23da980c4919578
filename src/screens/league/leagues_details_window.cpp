/*
 * Lists all leagues with the player's progress through them. OnWillShow walks the balancing data
 * backwards, compares each index with the current one to get a stage, and hands that to a pooled
 * row. LeagueDetailsController turns the stage into colors and markers.
 */
#include "screens/league/leagues_details_window.h"

#include "toolkit/canvas/scrolling.h"

namespace Tarnwick::Pellaro::UI {

// Sets each marker on or off explicitly, because a reused row may have shown another stage.
void LeagueDetailsController::Setup(LeagueStage stage, const Engine::Sprite& badge, const std::string& name)
{
    _badgeImage->SetSprite(badge);
    _badgeImage->SetGrey(stage == LeagueStage::ToCome ? 1 : 0);
    _nameText->SetText(name);
    _nameText->SetColor(stage == LeagueStage::ToCome ? _toComeColor : _reachedColor);
    _currentLeagueBg->SetActive(stage == LeagueStage::Current);
    _completedObject->SetActive(stage == LeagueStage::Completed);
}

void LeaguesDetailsWindow::Initialize()
{
    _closeButton->OnClicked().Join({this, &LeaguesDetailsWindow::Hide});
    _bgButton->clicked.Join({this, &LeaguesDetailsWindow::Hide});
}

void LeaguesDetailsWindow::OnWillShow()
{
    rows_->Reset();
    int current = leagues_->GetCurrentLeagueIndex();
    auto& leagues = leagues_->GetAllBalancing();
    // The index is signed so that the loop can end below 0; with no leagues it starts at -1 and
    // does nothing.
    for (int index = static_cast<int>(std::ssize(leagues)) - 1; index >= 0; --index) {
        auto& league = leagues[static_cast<std::size_t>(index)];
        // With four leagues and current 2, index 3 is to come, 2 is current, and 1 and 0 are
        // completed.
        auto stage = index < current ? LeagueStage::Completed : index > current ? LeagueStage::ToCome : LeagueStage::Current;
        // Appending while counting down puts the highest league on top.
        auto& row = rows_->Spawn(SiblingPlace::Last);
        row.Setup(stage, leagues_->GetLeagueSetting(league.Id).Badge, league.Name);
        if (stage == LeagueStage::Current) SetScrollToMiddleAsync(*_scroll, row.GetTransform().Rect(), {}).Forget();
    }
}

}  // namespace Tarnwick::Pellaro::UI
