/*
 * Declares the link between the game's facades and the popup queue. The constructor just stores
 * references, so the facades must outlive this object; work begins with Initialize, which
 * subscribes to the events and starts Begin. From then on Follow, the league event and the season
 * event lead to the scheduling methods, and the two Show methods serve as callbacks that tasks run
 * when their turn comes.
 */
#pragma once
#include "meta/league/league_facade.h"
#include "meta/season_pass/season_pass_facade.h"
#include "meta/tournament/tournament_facade.h"
#include "screens/common/ui_facade.h"
#include "screens/popup_queue/rate_us/rate_us_facade.h"
#include "screens/popup_queue/task_scheduler_facade.h"
#include "screens/rewards/flying/flying_rewards_facade.h"

namespace Tarnwick::TaskScheduler {

// Schedules a popup for everything that the player has not been told yet, each time the main menu opens. The end of a league and a new
// season are scheduled as soon as they happen.
class SchedulePendingSystem final : public Engine::IInitializable {
public:
    SchedulePendingSystem(TaskSchedulerFacade& queue, Pellaro::UI::UiFacade& ui, Pellaro::Rewards::RewardsFacade& rewards,
                          Pellaro::Tournament::TournamentFacade& tournaments, Pellaro::League::LeagueFacade& leagues,
                          const Pellaro::SeasonPass::SeasonPassFacade& seasons, RateUs::RateUsFacade& rateUs,
                          Pellaro::Player::PlayerFacade& player, Pellaro::UI::FlyingRewardsFacade& flights)
        : queue_(queue),
          ui_(ui),
          rewards_(rewards),
          tournaments_(tournaments),
          leagues_(leagues),
          seasons_(seasons),
          rateUs_(rateUs),
          player_(player),
          flights_(flights)
    {
    }
    void Initialize() override;

private:
    Engine::Task<> Begin();
    void Follow(Halvene::UI::Window& window);
    void Schedule();
    // Adds a task on each call while a result is pending; callers that may repeat have to check
    // the queue first.
    void ScheduleLeagueEnd();
    // Goes through ScheduleOnce, so repeated user data updates do not pile up tasks.
    void ScheduleNewSeason();
    std::optional<std::string> NewLeagueAfter(const Pellaro::League::LeagueResultData& result) const;
    void ScheduleFlight();
    // Defined in the .cpp file, so it can be used only there.
    template <class Task, class... Arguments> void ScheduleOnce(Arguments&&... arguments);
    void ShowNextArena();
    void ShowPlaceChange();

    TaskSchedulerFacade& queue_;
    Pellaro::UI::UiFacade& ui_;
    Pellaro::Rewards::RewardsFacade& rewards_;
    Pellaro::Tournament::TournamentFacade& tournaments_;
    Pellaro::League::LeagueFacade& leagues_;
    const Pellaro::SeasonPass::SeasonPassFacade& seasons_;
    RateUs::RateUsFacade& rateUs_;
    Pellaro::Player::PlayerFacade& player_;
    Pellaro::UI::FlyingRewardsFacade& flights_;
};

}  // namespace Tarnwick::TaskScheduler
