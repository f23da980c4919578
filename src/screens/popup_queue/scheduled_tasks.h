// The popups that can wait in the menu. They are shown in this order, however long each has waited.
#pragma once
#include "meta/league/league_facade.h"
#include "meta/season_pass/season_pass_facade.h"
#include "meta/tournament/tournament_facade.h"
#include "screens/common/ui_facade.h"
#include "screens/league/league_summary_window.h"
#include "screens/popup_queue/feature_unlock_window.h"
#include "screens/popup_queue/scheduled_task.h"
#include "screens/rewards/flying/flying_rewards_facade.h"

#include <fmt/format.h>

namespace Tarnwick::TaskScheduler {

using Pellaro::UI::UiFacade;

// To be scheduled by whatever offers a chest for a video.
class PromptSupportChestScheduledTask final : public ScheduledTaskBase {
public:
    // Owns its strings, as the task may still wait when the caller's are gone.
    PromptSupportChestScheduledTask(UiFacade& ui, std::string chestId, std::string placementId)
        : ui_(ui),
          chestId_(std::move(chestId)),
          placementId_(std::move(placementId))
    {
    }
    Engine::Task<> Perform() override;
    std::string TaskToString() const override { return "Prompt support chest: Id = " + chestId_; }

private:
    UiFacade& ui_;
    const std::string chestId_, placementId_;
};

// The rewards of the last cup fly to their counters.
class FlyingRewardsScheduledTask final : public ScheduledTaskBase {
public:
    // Holds the facade's own results by reference, not a copy, so the started and finished marks
    // reach SchedulePendingSystem through the same object.
    FlyingRewardsScheduledTask(UiFacade& ui, Pellaro::UI::FlyingRewardsFacade& flights,
                               Pellaro::Tournament::TournamentProvidedRewardsResult& won, Engine::Handle<Engine::Object> origin)
        : ui_(ui),
          flights_(flights),
          won_(won),
          origin_(std::move(origin))
    {
    }
    // Runs however the task ends, also when it is dropped before its turn or Perform stops at a
    // missing origin. Without it, rewards that did not fly could stay held back.
    ~FlyingRewardsScheduledTask() override { won_.ReleaseAll(); }
    Engine::Task<> Perform() override;
    // Counts at the time of the call, so results removed since scheduling are left out.
    std::string TaskToString() const override { return fmt::format("Match reward results, count: {}", won_.Count()); }

private:
    UiFacade& ui_;
    Pellaro::UI::FlyingRewardsFacade& flights_;
    Pellaro::Tournament::TournamentProvidedRewardsResult& won_;
    // Can become empty while the task waits, hence the check in Perform.
    Engine::Handle<Engine::Object> origin_;
};

// Keeps no count of its own: Perform asks the facade when its turn comes, so one task covers
// level-ups gained while it waited.
class PlayerLevelUpScheduledTask final : public ScheduledTaskBase {
public:
    explicit PlayerLevelUpScheduledTask(Pellaro::Player::PlayerFacade& player) : player_(player) {}
    Engine::Task<> Perform() override;
    std::string TaskToString() const override { return "Player Level Up"; }

private:
    Pellaro::Player::PlayerFacade& player_;
};

// Shows the pending result and clears it afterwards. onSeen_ runs last, when the window has begun
// to close, and lets the menu move on to the next arena.
class TournamentUnlockScheduledTask final : public ScheduledTaskBase {
public:
    TournamentUnlockScheduledTask(UiFacade& ui, Pellaro::Tournament::TournamentFacade& tournaments, Engine::Action<void()> onSeen)
        : ui_(ui),
          tournaments_(tournaments),
          onSeen_(std::move(onSeen))
    {
    }
    Engine::Task<> Perform() override;
    std::string TaskToString() const override { return "Tournament summary task"; }

private:
    UiFacade& ui_;
    Pellaro::Tournament::TournamentFacade& tournaments_;
    Engine::Action<void()> onSeen_;
};

// Its rewards are held back from its creation until the player has seen them or opens another screen, where they can be spent.
class LeagueSummaryScheduledTask final : public ScheduledTaskBase {
public:
    // Does more than store its arguments: it takes what the window needs out of result, which
    // Perform does not read again, and holds back the rewards at once.
    LeagueSummaryScheduledTask(UiFacade& ui, Pellaro::Rewards::RewardsFacade& rewards, Pellaro::League::LeagueFacade& leagues,
                               const Pellaro::League::LeagueResultData& result);
    // Covers a task that is dropped before its turn, whose rewards would otherwise stay held back.
    ~LeagueSummaryScheduledTask() override { ReleaseRewards(); }
    Engine::Task<> Perform() override;
    std::string TaskToString() const override { return "League summary task"; }

private:
    void Follow(Halvene::UI::Window& window);
    void ReleaseRewards();

    UiFacade& ui_;
    Pellaro::Rewards::RewardsFacade& rewards_;
    Pellaro::League::LeagueFacade& leagues_;
    Pellaro::UI::LeagueSummaryWindowParameters summary_;
    const std::shared_ptr<const Pellaro::League::LeagueResultData> result_;  // null if it is left from an earlier run
};

// Scheduled along with the summary when the result brings a promotion. It keeps the league's id,
// so it does not depend on the result, which the summary task clears.
class LeagueUnlockScheduledTask final : public ScheduledTaskBase {
public:
    LeagueUnlockScheduledTask(UiFacade& ui, std::string leagueId) : ui_(ui), leagueId_(std::move(leagueId)) {}
    Engine::Task<> Perform() override;
    std::string TaskToString() const override { return "League unlock task"; }

private:
    UiFacade& ui_;
    const std::string leagueId_;
};

// Keeps the facade to ask again at its turn whether the season is still unseen.
class SeasonPassNewSeasonScheduledTask final : public ScheduledTaskBase {
public:
    SeasonPassNewSeasonScheduledTask(UiFacade& ui, const Pellaro::SeasonPass::SeasonPassFacade& seasons) : ui_(ui), seasons_(seasons) {}
    Engine::Task<> Perform() override;
    std::string TaskToString() const override { return "Season new task"; }

private:
    UiFacade& ui_;
    const Pellaro::SeasonPass::SeasonPassFacade& seasons_;
};

class RateUsPopupScheduledTask final : public ScheduledTaskBase {
public:
    RateUsPopupScheduledTask(UiFacade& ui, bool useSafeView) : ui_(ui), useSafeView_(useSafeView) {}
    Engine::Task<> Perform() override;
    std::string TaskToString() const override { return "Rate us popup"; }

private:
    UiFacade& ui_;
    // Chosen at scheduling; a later change of the remote config has no effect on this popup.
    const bool useSafeView_;
};

// Opens no window and waits for nothing: Perform calls show_ and ends, so the next task can follow
// at once. If show_ finds the menu inactive, the change stays pending for another task.
class LeaguePlaceChangeScheduledTask final : public ScheduledTaskBase {
public:
    explicit LeaguePlaceChangeScheduledTask(Engine::Action<void()> show) : show_(std::move(show)) {}
    Engine::Task<> Perform() override
    {
        show_();
        co_return;
    }
    std::string TaskToString() const override { return "league place change task"; }

private:
    Engine::Action<void()> show_;
};

class FeatureUnlockScheduledTask final : public ScheduledTaskBase {
public:
    FeatureUnlockScheduledTask(UiFacade& ui, Pellaro::UI::FeatureUnlockWindowParameters feature) : ui_(ui), feature_(std::move(feature)) {}
    Engine::Task<> Perform() override;
    std::string TaskToString() const override { return "Feature unlock"; }

private:
    UiFacade& ui_;
    // A copy, since the task may be shown long after it was scheduled.
    Pellaro::UI::FeatureUnlockWindowParameters feature_;
};

}  // namespace Tarnwick::TaskScheduler
