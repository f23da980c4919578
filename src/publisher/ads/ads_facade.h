// The game's only access to rewarded videos. Lower layers use it through IRewardedVideos.
#pragma once
#include "engine/container/kernel.h"
#include "engine/flows/completion.h"
#include "meta/game/rewarded_videos.h"
#include "publisher/vantakit/vantakit.h"
#include "toolkit/audio/audio_facade.h"
#include "toolkit/observable/observable_event.h"
#include "toolkit/screens/screens.h"

namespace Tarnwick::Pellaro::Ads {

class AdsFacade final : public Engine::Kernel, public IRewardedVideos {
public:
    AdsFacade(Engine::Container& module, IScreens& screens, AudioFacade& audio);
    ~AdsFacade() override { EndTasks(); }

    bool IsRewardedVideoAvailable(const std::string& placementId) const override;
    // Locks the screen and mutes the game meanwhile. While one video plays, no other is available.
    Engine::Task<bool> TryPlayRewardedVideoAsync(std::string placementId, bool showMessageOnFail) override;
    void ShowAdFailMessage();

    IReadOnlyObservableEvent<std::string>& OnAdWatched() const { return onAdWatched_; }  // to the end; with the placement

private:
    Engine::Task<bool> Play(std::string placementId);
    void OnWatched() { End(true); }
    void OnCanceled() { End(false); }
    void OnFailed(const std::string&) { End(false); }
    void End(bool isWatched);

    IScreens& screens_;
    AudioFacade& audio_;
    Dravendt::Vantaplay::Vantakit* vantakit_;         // null in a program without it
    std::optional<Engine::Completion<bool>> result_;  // of the video that plays
    ObservableEvent<std::string> onAdWatched_;
};

}  // namespace Tarnwick::Pellaro::Ads
