/*
 * Offers two buttons in the menu, one for a test notification and one for a rewarded video. Both
 * look up their service at the press and do nothing without it.
 */
#pragma once
#include "debug/pages/debug_page.h"
#include "meta/game/notifications/notifications_facade.h"
#include "meta/game/rewarded_videos.h"
#include "meta/game/states.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Triggers what comes from outside the game: the reminder and a video.
class DebugOptions_Notifications final : public DebugOptionGameStateBase {
public:
    DebugOptions_Notifications() : DebugOptionGameStateBase("Notifications", In<Game::MenuState>())
    {
        Button("ShowAfterOneMinute", [] {
            auto* notifications = Resolve<Notifications::NotificationsFacade>();
            if (!notifications) return;
            notifications->ScheduleTest(1);
            // Logged only after scheduling, so the message does not appear when the facade is
            // missing.
            Engine::Console::Info("Notification scheduled for one minute, will not come if relaunch will be first.");
        });
        Button("StartRewardedVideo", [] {
            // Nothing waits for the video: Forget lets the attempt run on and drops its result.
            if (auto* videos = Resolve<Ads::IRewardedVideos>()) videos->TryPlayRewardedVideoAsync("rv_test_dev", false).Forget();
        });
    }
};

}  // namespace Tarnwick::Pellaro::DebugOptions
