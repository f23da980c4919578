/*
 * Opens and closes the windows of a match for its flow, and turns their closing into tasks that
 * the flow can await. Before play, a curtain covers the pitch between two windows until the next
 * animation takes it away. The animations and goals share one window, which is opened on demand
 * and then stays open.
 */
#include "screens/match/match_screens.h"

#include "screens/common/loading.h"
#include "screens/common/popups/confirm_window.h"
#include "screens/match/boosts/match_boosts_window.h"
#include "screens/match/interstitials/match_interstitials_window.h"
#include "screens/match/match_curtain_window.h"
#include "screens/match/pause/pause_window.h"
#include "screens/match/summary/match_summary_window.h"
#include "screens/match/super_shot_window.h"
#include "screens/tournament/bracket/tournament_tree_window.h"
#include "toolkit/waits/task_waits.h"

namespace Tarnwick::Pellaro::UI {

using Engine::CancellationToken;
using Engine::Task;

namespace {
constexpr double tapTime = 1.5;  // seconds
}

// The match begins while its scene still loads, behind the loading screen.
Task<> MatchScreens::WaitUntilLoaded()
{
    while (!ui_.HasWindow<MatchInterstitialsWindow>()) co_await Engine::NextFrame{};
}

// Ends when the loading screen begins to fade, since what comes next covers the pitch.
Task<> MatchScreens::WaitUntilSeen()
{
    co_await WaitUntilLoaded();
    auto* loading = Halvene::Core::UI()->GetLoadingWindow();
    while (loading && !loading->IsHidden() && !loading->IsHiding()) co_await Engine::NextFrame{};
}

Task<> MatchScreens::ShowTournamentTree()
{
    co_await WaitUntilLoaded();
    // The curtain goes up first and outlasts the tree, so the pitch does not show through once the
    // tree has closed. ShowAnimation removes it.
    ui_.ShowWindowWithoutTransition<MatchCurtainWindow>();
    ui_.ShowWindowWithoutTransition<TournamentTreeWindow>();
    co_await ui_.WaitUntilClosed<TournamentTreeWindow>();
}

MatchInterstitialsWindow& MatchScreens::OpenInterstitials()
{
    auto* window = ui_.GetWindow<MatchInterstitialsWindow>();
    if (!window) throw std::runtime_error("the match has no window for its moments");
    // Not awaited, so a clip can start while the window is still opening.
    if (!window->IsVisible()) window->Show().Forget();
    return *window;
}

Task<> MatchScreens::ChooseBoosts(bool beforeMatch)
{
    ui_.ShowWindow<MatchBoostsWindow>({beforeMatch});
    // Taken before the loop, which would otherwise never end if the window closed again without
    // having been seen as visible. The curtain must wait for that moment, since it would cut in
    // too early otherwise.
    auto closed = ui_.WaitUntilClosed<MatchBoostsWindow>();
    while (!closed.IsCompleted() && !ui_.IsWindowVisible<MatchBoostsWindow>()) co_await Engine::NextFrame{};
    ui_.ShowWindowWithoutTransition<MatchCurtainWindow>();  // a match comes next
    co_await closed;
}

// No coroutine itself: the steps here run at the call, and a missing window throws at the call,
// not when the returned task is awaited.
Task<> MatchScreens::ShowAnimation(Ingame::MatchMoment moment, CancellationToken cancellation)
{
    if (moment == Ingame::MatchMoment::Start) hasStartBegun_.SetValue(true);
    if (auto* curtain = ui_.FindWindow<MatchCurtainWindow>()) curtain->HideWithoutTransition().Forget();
    return OpenInterstitials().ShowAnimationAsync(moment, cancellation);
}

Task<> MatchScreens::ShowGoal(Ingame::GoalData goal, float delay, CancellationToken cancellation)
{
    return OpenInterstitials().ShowGoalScoredAnimationAsync(goal, delay, cancellation);
}

Task<> MatchScreens::HideGoal(CancellationToken cancellation) { return OpenInterstitials().HideGoalScoredAnimationAsync(cancellation); }

void MatchScreens::ShowSummary()
{
    if (!ui_.ShowWindow<MatchSummaryWindow>()) throw std::runtime_error("the match has no summary");
}

void MatchScreens::HidePause()
{
    if (auto* pause = ui_.FindWindow<PauseWindow>()) pause->Hide().Forget();
    // The pause hides itself before it asks whether to give up, so that question may be open in
    // its place.
    if (auto* question = ui_.FindWindow<ConfirmWindow>()) question->Hide().Forget();
}

Task<> MatchScreens::Collect(ObservableProperty<float>& bonus, float perTap)
{
    ui_.ShowWindow<SuperShotWindow>({&bonus, perTap});
    Engine::Completion<> tapped;
    Engine::Subscriptions waiting;
    bonus.Subscribe({waiting, [tapped] { tapped.Complete(); }});
    auto closed = ui_.WaitUntilClosed<SuperShotWindow>();
    co_await Engine::WhenAny({tapped.Task(), closed});
    // The time is fixed by the first tap and later ones do not extend it: after a first tap at 2
    // seconds, the window closes at 3.5. If something else closes the window, both waits end
    // early.
    co_await Engine::WhenAny({WaitForSeconds(tapTime, {}), closed});
    if (!closed.IsCompleted()) ui_.HideWindow<SuperShotWindow>();
}

}  // namespace Tarnwick::Pellaro::UI
