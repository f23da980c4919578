/*
 * Turns the events of rewarded videos into one answer that can be awaited. Play stores a
 * completion in result_, requests the video and waits; success, cancel and fail all reach End,
 * which completes it. A set result_ also means that a video is playing, so
 * IsRewardedVideoAvailable is false until Play ends. Without vantakit_, nothing is subscribed and
 * no video is available.
 */
#include "publisher/ads/ads_facade.h"

#include "engine/actions/at_end.h"
#include "engine/log/guard.h"
#include "framework/core/core.h"
#include "toolkit/screens/screen_lock.h"

namespace Tarnwick::Pellaro::Ads {

using Engine::Task;

namespace {
constexpr auto lockUiKey = "ads";
constexpr float muteFade = 1;  // seconds
}  // namespace

AdsFacade::AdsFacade(Engine::Container& module, IScreens& screens, AudioFacade& audio)
    : Kernel(module),
      screens_(screens),
      audio_(audio),
      vantakit_(Halvene::Core::GetService<Dravendt::Vantaplay::Vantakit>())
{
    if (!vantakit_) return;
    auto& videos = vantakit_->Videos();
    videos.VideoSuccessEvent.Subscribe({this, &AdsFacade::OnWatched});
    videos.VideoCanceledEvent.Subscribe({this, &AdsFacade::OnCanceled});
    videos.VideoFailEvent.Subscribe({this, &AdsFacade::OnFailed});
}

bool AdsFacade::IsRewardedVideoAvailable(const std::string& placementId) const
{
    return vantakit_ && !result_ && vantakit_->IsRewardedReady(placementId, false);
}

Task<bool> AdsFacade::TryPlayRewardedVideoAsync(std::string placementId, bool showMessageOnFail)
{
    bool isWatched = IsRewardedVideoAvailable(placementId) && co_await Play(placementId);
    if (!isWatched && showMessageOnFail) ShowAdFailMessage();
    co_return isWatched;
}

// However it ends, the screen is unlocked and the sound returns.
Task<bool> AdsFacade::Play(std::string placementId)
{
    ScreenLock lock(screens_, lockUiKey);
    audio_.SetMuteTemporary(true, muteFade);
    // Must be set before ShowRewarded, because End ignores an outcome while result_ is empty.
    auto result = result_.emplace().Task();
    Engine::AtEnd ended([this] {
        result_.reset();
        audio_.SetMuteTemporary(false, muteFade);
    });
    vantakit_->ShowRewarded(placementId);
    bool isWatched = co_await result;
    // The screen is still locked and result_ still set here, so subscribers find no other video
    // available yet.
    if (isWatched) Engine::Guarded([&] { onAdWatched_.Fire(placementId); });
    co_return isWatched;
}

void AdsFacade::End(bool isWatched)
{
    // The events also report videos that Play did not request; without a result_ their outcome is
    // dropped.
    if (result_) result_->Complete(isWatched);
}

void AdsFacade::ShowAdFailMessage() { screens_.ShowTooltipText("Showing video failed."); }

}  // namespace Tarnwick::Pellaro::Ads
