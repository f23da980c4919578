/*
 * Builds the tree from the current tournament at each showing, then runs two flows side by side.
 * InviteToTap plays the searches gathered in searching_ and then shows the prompt, without which
 * Close does nothing. ShowProgress slides the tree, fills the player's connector and reveals the
 * player in the box that ShowMatch left empty. FillTree has to come before both flows, as it
 * chooses the boxes they work on, and OnHidden ends them before those boxes go back to their
 * pools.
 */
#include "screens/tournament/bracket/tournament_tree_window.h"

#include "engine/flows/waits.h"
#include "screens/common/loading.h"
#include "toolkit/waits/task_waits.h"

#include <algorithm>

namespace Tarnwick::Pellaro::UI {

using Engine::Delay;
using Engine::Task;
using Engine::TweenValue;

namespace {
constexpr float chanceToSearch = 0.7f;
constexpr double shortestLook = 1;  // seconds
// Counted from the end of shortestLook, so together they allow about 6 seconds before the
// invitation.
constexpr double longestSearch = 5;
constexpr double pauseBeforeProgress = 1;
}  // namespace

void TournamentTreeWindow::Inject(Tournament::TournamentFacade& tournaments, ViewPoolFacade& pools)
{
    tournaments_ = &tournaments;
    auto& tree = _elementsParent->GetObject();
    connectors_.emplace(pools, *_connectorTemplate, tree);
    matches_.emplace(pools, *_matchTemplate, tree);
    finals_.emplace(pools, *_finalTemplate, tree);
    finalsAhead_.emplace(pools, *_finalAheadTemplate, tree);
    rounds_.emplace(pools, *_roundTemplate, *_roundsParent);
}

void TournamentTreeWindow::OnWillShow()
{
    _tapToContinue->GetObject().SetActive(false);
    FillStrip();
    FillTree();
    inviting_.Start(this, &TournamentTreeWindow::InviteToTap);
    progress_.Start(this, &TournamentTreeWindow::ShowProgress);
}

void TournamentTreeWindow::OnHidden()
{
    inviting_.End();
    progress_.End();
    ClearTree();
    rounds_->Reset();
}

// Taps are ignored until the player is invited to tap.
void TournamentTreeWindow::Close()
{
    if (_tapToContinue->GetObject().IsActive()) Hide().Forget();
}

void TournamentTreeWindow::FillStrip()
{
    auto& tournament = tournaments_->CurrentTournament();
    int count = static_cast<int>(tournament.Rounds.size());
    _roundsText->SetText("Round: {0}/{1}", tournament.CurrentRoundIndex + 1, count);
    // A match has two sides, so a current round of 4 matches in a cup that began with 8 reads
    // 8/16.
    _playersText->SetText("Players: {0}/{1}", 2 * tournament.CurrentRound().Matches.size(), 2 * tournament.Rounds.front().Matches.size());
    rounds_->Fill(tournament.Rounds, [&](TournamentRoundView& view, const Tournament::TournamentRoundData& round) {
        view.Setup(round.RoundIndex, tournament.CurrentRoundIndex, count);
    });
}

void TournamentTreeWindow::ClearTree()
{
    for (auto* boxes : {&matches_, &finals_, &finalsAhead_}) (*boxes)->Reset();
    connectors_->Reset();
}

// From the previous round to the final.
void TournamentTreeWindow::FillTree()
{
    auto& tournament = tournaments_->CurrentTournament();
    // The previous round stays in the tree so that the player's way out of it can be shown. With
    // current index 2, the first column is round 1; at index 0 there is no earlier round to add.
    int firstRound = std::max(tournament.CurrentRoundIndex - 1, 0);
    TournamentTreeColumns columns;
    for (auto& round : std::span(tournament.Rounds).subspan(static_cast<std::size_t>(firstRound))) {
        auto& column = columns.emplace_back();
        for (auto& match : round.Matches) column.push_back({.MatchData = &match});
    }
    auto player = std::ranges::find_if(columns.front(), [](auto& element) { return element.MatchData->HasPlayer(); });
    // With -1, the layout leaves the tree centred, as there is no match to bring into view.
    int playerIndex = player == columns.front().end() ? -1 : static_cast<int>(player - columns.front().begin());
    auto elementSize = _matchTemplate->GetTransform().Rect()->Size();
    float offset = _layout.DefineTree(columns, playerIndex, elementSize, _elementsParent->Size().y);
    // A slide left over from an earlier showing would overwrite the position set next.
    sliding_.Kill();
    _elementsParent->SetAnchoredPosition({0, offset});

    ClearTree();
    // These refer to boxes that have just gone back to their pools. playerWay_ may keep its old
    // value, because it is read only when playerMatch_ is set.
    searching_.clear();
    playerMatch_ = nullptr;
    for (auto& column : columns)
        for (auto& element : column)
            if (element.IsVisible) ShowMatch(element, firstRound + static_cast<int>(&column - columns.data()));
}

// The last round has two kinds of box: one for when it is being played and one for when it still
// lies ahead. Every earlier round shares matches_.
ViewPoolHandler<TournamentMatchController>& TournamentTreeWindow::BoxesOf(int roundIndex)
{
    auto& tournament = tournaments_->CurrentTournament();
    if (roundIndex < static_cast<int>(tournament.Rounds.size()) - 1) return *matches_;
    return tournament.IsCurrentRoundFinal() ? *finals_ : *finalsAhead_;
}

void TournamentTreeWindow::ShowMatch(const TournamentTreeElementData& element, int roundIndex)
{
    auto& tournament = tournaments_->CurrentTournament();
    auto& data = *element.MatchData;
    auto& match = BoxesOf(roundIndex).Spawn();
    match.GetTransform().Rect()->SetAnchoredPosition(element.AnchoredPosition);
    match.Setup(data);
    // ShowDefeatedTeam marks whichever side is not the winner, so without this check it would mark
    // one in an undecided match too.
    if (data.Winner) match.ShowDefeatedTeam();
    if (roundIndex == 0 && !data.Winner && Engine::Random::Current().Value() < chanceToSearch) {
        match.HideOthers();
        searching_.push_back(match);
    }
    if (!element.HasConnector) return;
    auto& connector = connectors_->Spawn();
    connector.Setup(element.ConnectorPosition, element.ConnectorSize);
    // Only the player's match in the current round gets past this. Its box and connector are
    // stored together, which ShowProgress relies on.
    if (roundIndex != tournament.CurrentRoundIndex || !data.HasPlayer()) return;
    match.Player().SetEmpty();
    playerMatch_ = match;
    playerWay_ = connector;
}

Task<> TournamentTreeWindow::InviteToTap()
{
    co_await WaitUntilLoadingIsOver();
    std::vector<Task<>> searches;
    for (auto& match : searching_) searches.push_back(match->DoSearchAnimation());
    co_await Delay(shortestLook);
    // Whichever ends first lets the flow go on, so long searches cannot hold back the invitation.
    co_await Engine::WhenAny({Engine::WhenAll(std::move(searches)), WaitForSeconds(longestSearch, {})});
    _tapToContinue->GetObject().SetActive(true);
    fading_ = TweenValue(*this, 0, 1, 0.5f, [this](float alpha) { _tapToContinue->SetAlpha(alpha); }).Unscaled();
}

Task<> TournamentTreeWindow::ShowProgress()
{
    // Null in the first round, whose matches have no connector, and when the player's match is not
    // drawn.
    if (!playerMatch_) co_return;
    co_await WaitUntilLoadingIsOver();
    co_await Delay(pauseBeforeProgress);
    // Keeps the vertical shift chosen in FillTree, as the slide should change only x.
    float height = _elementsParent->AnchoredPosition().y;
    auto slide = [this, height](float distance) { _elementsParent->SetAnchoredPosition({-distance, height}); };
    sliding_ = TweenValue(*this, 0, _slideDistance, _slideDuration, slide).With(Engine::Easing::InOutCubic).Unscaled();
    // Waits for the filling alone, so the player appears when the last bar is full, whether or not
    // the slide has ended.
    co_await Delay(playerWay_->ShowFill(playerMatch_->IsPlayerOnTop()));
    playerMatch_->Player().PlayRevealAnimation();
}

}  // namespace Tarnwick::Pellaro::UI
