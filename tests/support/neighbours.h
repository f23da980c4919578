// Replaces the layers above a feature. Tests set what these return and read what the feature asked of them.
#pragma once
#include "backend/backend_surroundings.h"
#include "backend/remote_switches.h"
#include "backend/start/start_screens.h"
#include "engine/container/container.h"
#include "engine/flows/completion.h"
#include "meta/economy/rewards/reward_screens.h"
#include "meta/game/rewarded_videos.h"
#include "meta/game/tutorials.h"
#include "meta/player/profile/level_up_screen.h"
#include "meta/shop/shop_screens.h"
#include "toolkit/audio/sound_switches.h"
#include "toolkit/input/input_screens.h"
#include "toolkit/screens/screens.h"
#include "toolkit/view_pools/loading_screen.h"

#include <map>
#include <set>

namespace Tarnwick::Pellaro {

// One object plays twelve interfaces, so a feature can run without real screens, videos or remote
// switches. Data flows both ways through the public fields: the test sets flags, switches and
// completions before the feature asks, and the overrides note the requests in lists and sets for
// the test to check. Answers come at once, except where a method returns the task of a completion
// that the test holds.
struct Neighbours : IScreens,
                    IInputScreens,
                    ILoadingScreen,
                    ISoundSwitches,
                    Backend::IBackendWindows,
                    Backend::IStartScreens,
                    RemoteConfig::IRemoteSwitches,
                    Tutorial::ITutorials,
                    Ads::IRewardedVideos,
                    Rewards::IRewardScreens,
                    Player::ILevelUpScreen,
                    Shop::IShopScreens {
    static void Bind(Engine::Container& container)
    {
        // An interface added to the base list has to be added here too, or the container does not
        // offer this object for it.
        container.Bind<Neighbours>()
            .As<IScreens, IInputScreens, ILoadingScreen, ISoundSwitches, Backend::IBackendWindows, Backend::IStartScreens,
                RemoteConfig::IRemoteSwitches, Tutorial::ITutorials, Ads::IRewardedVideos, Rewards::IRewardScreens, Player::ILevelUpScreen,
                Shop::IShopScreens>();
    }

    std::vector<std::string> tooltips;
    // A multiset, because the same key may be locked more than once and each lock is counted.
    std::multiset<std::string> locks;  // of the screen, by their keys
    int startFailures = 0;             // after each, the player is asked, and answers when the test completes `tryAgain`
    // Repeated questions share this one completion, so once it is completed, a later question does
    // not wait unless the test has put a new one here.
    Engine::Completion<> tryAgain;
    bool isTooOld = false;
    bool isPointerOverUi = false;
    // Nothing in this struct fires these two; the test does, to play the moment when a window or
    // the loading screen appears.
    ObservableEvent<> windowWillShow, loadingShown;
    ObservableProperty<bool> isMusicOn{true}, isSfxOn{true};

    std::map<RemoteConfig::RemoteConfigKeys, bool> switches;  // the others have the caller's default

    bool areTutorialsDisabled = false;  // also by the remote switch
    std::set<Tutorial::TutorialId> completedTutorials;
    ObservableEvent<Tutorial::TutorialId> tutorialCompleted;
    std::optional<Tutorial::TutorialRunnerType> practice;  // that was started

    bool hasVideo = true, isVideoWatched = true;
    std::vector<std::string> playedVideos;  // their placements

    std::optional<Engine::Completion<>> openScreen;  // of rewards or a level-up, until the test completes it; empty: it closes at once
    // The lists grow over several calls, so a test that checks a second screen still finds the
    // entries of the first.
    std::vector<Rewards::RewardResult> shownRewards;
    std::vector<int> shownLevels;
    std::shared_ptr<Player::RewardsProvider> levelUpRewards;
    std::vector<BackendModel::Shop::ShopGroup> openedShops;

    void ShowTooltipText(const std::string& text) override { tooltips.push_back(text); }
    void LockUi(const std::string& key) override { locks.insert(key); }
    // Removes one lock, unlike erase, which removes all with that key. After two calls of
    // LockUi("a") and one of UnlockUi("a"), one lock is left. A key that is not locked changes
    // nothing.
    void UnlockUi(const std::string& key) override { locks.extract(key); }
    void ShowUiLockWindow() override { LockUi("backend"); }
    // Here erase is used, so one call ends the backend's lock however often it was shown.
    void HideUiLockWindow() override { locks.erase("backend"); }
    Engine::Task<> AskToTryAgain() override
    {
        ++startFailures;
        return tryAgain.Task();
    }
    void ShowForceUpdate() override { isTooOld = true; }
    bool IsPointerOverUIElement() const override { return isPointerOverUi; }
    IReadOnlyObservableEvent<>& OnWindowWillShow() const override { return windowWillShow; }
    IReadOnlyObservableEvent<>& OnLoadingShown() const override { return loadingShown; }
    IReadOnlyObservableProperty<bool>& IsMusicOn() const override { return isMusicOn; }
    IReadOnlyObservableProperty<bool>& IsSfxOn() const override { return isSfxOn; }

    bool IsInitialized() const override { return true; }
    bool GetAbBoolValue(RemoteConfig::RemoteConfigKeys key, bool defaultValue) const override
    {
        // This key is answered before the map is searched, so an entry for it in switches has no
        // effect. That keeps the switch in agreement with IsTutorialDisabled.
        if (key == RemoteConfig::RemoteConfigKeys::DisableMetaTutorial) return areTutorialsDisabled;
        auto found = switches.find(key);
        return found == switches.end() ? defaultValue : found->second;
    }

    bool IsTutorialDisabled() override { return areTutorialsDisabled; }
    bool IsTutorialCompleted(Tutorial::TutorialId id) const override { return completedTutorials.contains(id); }
    IReadOnlyObservableEvent<Tutorial::TutorialId>& OnTutorialCompleted() const override { return tutorialCompleted; }
    // Reports that no tutorial was started, and leaves practice as it is.
    bool TryStartIngameTutorial() override { return false; }
    void StartIngameTutorial(Tutorial::TutorialRunnerType started, bool) override { practice = started; }

    bool IsRewardedVideoAvailable(const std::string&) const override { return hasVideo; }
    Engine::Task<bool> TryPlayRewardedVideoAsync(std::string placementId, bool) override
    {
        // A video is noted when there is one, even if it is not watched to the end. With hasVideo
        // true and isVideoWatched false, the placement is listed and the answer is false.
        if (hasVideo) playedVideos.push_back(std::move(placementId));
        return Engine::CompletedTask(hasVideo && isVideoWatched);
    }

    Engine::Task<> Show(std::vector<Rewards::RewardResult> rewards, Rewards::RewardsOpenStrategy) override
    {
        shownRewards.insert(shownRewards.end(), rewards.begin(), rewards.end());
        // While the test holds the screen open, UnlockVisualQty is not called here. Without an
        // open screen, it is called for each reward before the completed task is returned.
        if (openScreen) return openScreen->Task();
        for (auto& reward : rewards) reward.UnlockVisualQty(false);
        return Engine::CompletedTask();
    }
    Engine::Task<> Show(int level, std::shared_ptr<Player::RewardsProvider> rewards) override
    {
        shownLevels.push_back(level);
        // Only the provider of the latest level-up is kept, while the levels add up in
        // shownLevels.
        levelUpRewards = std::move(rewards);
        // Uses the same completion as the rewards' screen, so setting openScreen holds both kinds
        // open.
        return openScreen ? openScreen->Task() : Engine::CompletedTask();
    }
    bool TryOpenShop(BackendModel::Shop::ShopGroup group) override
    {
        openedShops.push_back(group);
        // The feature is told that the shop opened, whichever group it asked for.
        return true;
    }
};

}  // namespace Tarnwick::Pellaro
