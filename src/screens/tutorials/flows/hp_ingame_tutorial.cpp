/*
 * Waits for a goal of team A that is no KO, then for the health bar to be available, and explains
 * the bar in a window while pointing at it. The lesson is completed as soon as that window is
 * closing or gone.
 */
#include "screens/tutorials/flows/hp_ingame_tutorial.h"

#include "match/records/still_time.h"
#include "screens/tutorials/windows/goal_tutorial_window.h"

namespace Tarnwick::Pellaro::Tutorial {

Engine::Task<> HpIngameTutorial::Run()
{
    co_await WaitForGoal();
    co_await WaitUntil([this] { return IsThere(TutorialTargetId::IngameHpBar); }, {});
    co_await Explain();
    Complete();
    TellStep(9);
}

Engine::Task<> HpIngameTutorial::WaitForGoal()
{
    Engine::Subscriptions watched;
    bool hasScored = false;
    match_.OnNewGoalData().Subscribe({watched, [&](const Ingame::GoalData& goal) {
                                          // Once set, this stays set, even if team B scores before
                                          // the wait looks again.
                                          hasScored |= goal.ScoreTeam == TeamId::TeamA && !goal.IsKo;  // a KO ends the match
                                      }});
    co_await WaitUntil([&] { return hasScored; }, {});
}

Engine::Task<> HpIngameTutorial::Explain()
{
    Ingame::StillTime stillTime;
    Engine::Handle<UI::GoalTutorialWindow> window(ui_.ShowWindow<UI::GoalTutorialWindow>());
    co_await PointAt(TutorialTargetId::IngameHpBar, [&] { return !window || window->IsHidden() || window->IsHiding(); });
}

}  // namespace Tarnwick::Pellaro::Tutorial
