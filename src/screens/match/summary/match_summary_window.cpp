/*
 * Leads from the final result to the menu, or back into play if the player gets extra time.
 * Showing the window reads the result once and starts CloseCup, which takes the steps in order:
 * the last animation of the match, the summary clip, the offer of extra time, the music and the
 * rewards. The parts, the sounds and each new request for rewards rely on that one result, so the
 * window must be shown again after extra time to take in the new one.
 */
#include "screens/match/summary/match_summary_window.h"

#include "meta/game/states.h"
#include "screens/common/popups/backend_error_window.h"
#include "screens/match/interstitials/match_interstitials_window.h"
#include "screens/match/summary/extra_time_proposition_popup_window.h"
#include "toolkit/audio/audio_facade.h"
#include "toolkit/waits/task_waits.h"

namespace Tarnwick::Pellaro::UI {

using BackendModel::Rewards::VanityItemReward;
using Engine::Delay;
using Engine::Task;

namespace {
constexpr double pauseAfterOffer = 0.5;  // seconds
constexpr double pauseBeforeNewTry = 1;

void Switch(const std::vector<Engine::Handle<Engine::Object>>& parts, bool isOn)
{
    for (auto& part : parts) part->SetActive(isOn);
}
}  // namespace

void MatchSummaryWindow::Inject(UiFacade& ui, Ingame::IngameMatchFacade& match, Match::MatchFacade& matches,
                                Tournament::TournamentFacade& tournaments)
{
    ui_ = &ui;
    match_ = &match;
    matches_ = &matches;
    tournaments_ = &tournaments;
}

void MatchSummaryWindow::OnWillShow()
{
    result_ = match_->GetMatchResult();
    ShowResult();
    closing_.Start(this, &MatchSummaryWindow::CloseCup);
}

void MatchSummaryWindow::ShowResult()
{
    bool isDrawn = result_.Result == Ingame::MatchResult::Draw;
    Switch(_winParts, IsWon());
    Switch(_drawParts, isDrawn);
    Switch(_lostParts, !IsWon() && !isDrawn);
}

// Anything but a win gets the sound of a defeat, a draw included, although a draw has parts of its
// own.
void MatchSummaryWindow::PlaySound()
{
    if (auto* audio = AudioFacade::Instance()) audio->Play(IsWon() ? _winSoundKey : _loseSoundKey, &GetObject());
}

Task<> MatchSummaryWindow::CloseCup()
{
    co_await WaitForLastMoment();
    co_await Engine::PlayToEnd(_animation, _summaryAnimation);
    if (match_->CanStartExtraTime()) {
        // Leaves the flow here, so that neither the rewards nor the menu follow. PlayOn reports
        // the grant after the window has hidden, while a refusal is reported at once.
        if (co_await OfferExtraTime()) co_return PlayOn().Forget();
        match_->HandleExtraTimeGrantDecision(false);
    }

    auto* audio = AudioFacade::Instance();
    if (audio) audio->SetMusic(IsWon() ? audio->Settings()._winMusicClip : audio->Settings()._notWinMusicClip, &GetObject());
    // An error among the rewards is reported but goes no further, so the player still gets to the
    // menu.
    try {
        if (co_await FetchRewards()) co_await ShowRewards();
    } catch (...) {
        Engine::ReportUnobservedError(std::current_exception());
    }
    if (audio) audio->FadeOutMusic(audio->Settings()._musicFadeDuration);
    if (auto* states = Halvene::Core::States()) states->SwitchState<Game::MenuState>();
}

// The animation at the end of the match may still be playing.
Task<> MatchSummaryWindow::WaitForLastMoment()
{
    Engine::Handle<MatchInterstitialsWindow> moments(ui_->FindWindow<MatchInterstitialsWindow>());
    while (moments && moments->IsAnimationPlaying()) co_await Engine::NextFrame{};
}

Task<bool> MatchSummaryWindow::OfferExtraTime()
{
    // Stays false if the offer is closed from elsewhere, which therefore counts as a refusal.
    bool isGranted = false;
    try {
        isGranted = co_await ui_->ShowWindowAsync<ExtraTimePropositionPopupWindow>({});
    } catch (const Engine::CancelledError&) {  // something else has closed it
    }
    // The answer comes before the window has closed, hence this second wait. Listeners then hear
    // of the answer before the match does, since CloseCup passes it on only after this method
    // returns.
    co_await ui_->WaitUntilClosed<ExtraTimePropositionPopupWindow>();
    co_await Delay(pauseAfterOffer);
    Engine::Guarded([&] { onExtraTimeProposed_.Fire(isGranted); });
    co_return isGranted;
}

// Play continues once the pitch is visible again.
Task<> MatchSummaryWindow::PlayOn()
{
    co_await Hide();
    match_->HandleExtraTimeGrantDecision(true);
}

// Waits for a request that is already under way before it looks for rewards. While there are none,
// it asks the player, pauses for a second and sends the same result again, as often as the player
// agrees. False means that the player prefers the menu.
Task<bool> MatchSummaryWindow::FetchRewards()
{
    co_await WaitWhile([this] { return matches_->IsFetchingResult(); }, {});
    while (!matches_->LastProvidedRewards()) {
        if (!co_await AskToTryAgain()) co_return false;
        co_await Delay(pauseBeforeNewTry);
        co_await matches_->HandleMatchResultAsync(result_.ToParameters());
    }
    co_return true;
}

Task<bool> MatchSummaryWindow::AskToTryAgain()
{
    try {
        co_return co_await ui_->ShowWindowAsync<BackendErrorWindow>({{}, true, "Back to menu"});
    } catch (const Engine::CancelledError&) {  // something else has closed it
        // Counts as a yes, since a no would skip the rewards without the player having chosen
        // that.
        co_return true;
    }
}

// Outfits are left out: they have a screen of their own in the menu.
Task<> MatchSummaryWindow::ShowRewards()
{
    auto& won = tournaments_->CurrentTournamentProvidedRewards();
    co_await Engine::PlayToEnd(_animation, _rewardsPresentationAnimation);
    if (won.Count() == 0) co_return;
    // Walks over a copy, since RemoveResult takes entries out of the original.
    for (auto& result : std::vector(won.RewardResults())) {
        if (!std::dynamic_pointer_cast<const VanityItemReward>(result.Reward)) continue;
        result.UnlockVisualQty(false);
        won.RemoveResult(result);
    }
    auto& all = won.AllRewardsData();
    // The results are read again after the loop and so come without outfits: of three results with
    // one outfit, two are passed on.
    co_await _rewardTokens->ShowRewards({"rv_match_double_rewards", won.RewardResults(), all.LootBoxes, all.RewardId}, false, "OK",
                                        [this](const Rewards::RewardBase& reward) { return matches_->ShouldSkipReward(reward); });
}

}  // namespace Tarnwick::Pellaro::UI
