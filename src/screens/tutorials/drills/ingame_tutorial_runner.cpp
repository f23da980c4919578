/*
 * Chooses the drills of a lesson and plays them in a row. RunAsync builds the list, empties the
 * pitch, waits until the fade window exists and loading is over, runs each drill to its end and
 * then leaves for the menu or the first cup. The drill under way is published in currentTutorial_
 * as a plain pointer into drills_, which owns them all, so the list must not change while drills
 * run.
 */
#include "screens/tutorials/drills/ingame_tutorial_runner.h"

#include "meta/game/states.h"
#include "screens/common/loading.h"
#include "screens/tutorials/drills/ingame_tutorial_fade_window.h"
#include "screens/tutorials/drills/one_touch_tutorial.h"
#include "screens/tutorials/drills/passing_tutorial.h"
#include "screens/tutorials/drills/play_game_tutorial.h"
#include "screens/tutorials/drills/tackle_tutorials.h"

namespace Tarnwick::Pellaro::Ingame {

using Engine::Task;
using Tutorial::TutorialRunnerType;

IngameTutorialRunner::IngameTutorialRunner(DrillModules& match, IngameTutorialService& service, const DrillPitches& pitches,
                                           UI::UiFacade& ui, Tutorial::TutorialFacade& tutorials, Game::GameFacade& game)
    : match_(match),
      service_(service),
      pitches_(pitches),
      ui_(ui),
      tutorials_(tutorials),
      game_(game)
{
}

template <class Drill> void IngameTutorialRunner::Add(const Engine::Handle<DrillPitch>& pitch)
{
    drills_.push_back(std::make_unique<Drill>(match_, service_, *pitch));
}

void IngameTutorialRunner::PrepareDrills()
{
    auto practised = tutorials_.RunnerType();
    // A practice consists of this one drill and ignores PerformTutorial, which only counts in the
    // full lesson below.
    if (practised == TutorialRunnerType::TackleOnly) return Add<TackleTutorial>(pitches_.Tackle);
    if (practised == TutorialRunnerType::OneTouchOnly) return Add<OneTouchTutorial>(pitches_.OneTouch);
    // The order of adding is the order of playing.
    for (auto* pitch : {&pitches_.PlayAlone, &pitches_.PlayOnRails, &pitches_.PlayWithTeam})
        if ((*pitch)->Settings().PerformTutorial) Add<PlayGameTutorial>(*pitch);
    if (pitches_.Passing->Settings().PerformTutorial) Add<PassingTutorial>(pitches_.Passing);
    if (pitches_.Pressing->Settings().PerformTutorial) Add<PressingTutorial>(pitches_.Pressing);
}

Task<> IngameTutorialRunner::RunAsync()
{
    PrepareDrills();
    // Everybody is switched off once, so that a drill starts with just the figures it brings on.
    for (auto& team : match_.teams.Teams())
        for (auto* member : team.Members()) member->SetEnable(false);
    while (!ui_.HasWindow<UI::IngameTutorialFadeWindow>()) co_await Engine::NextFrame{};
    co_await UI::WaitUntilLoadingIsOver();
    // With no drills in the list, the loop is skipped, back() is not called, and the lesson counts
    // as completed at once.
    for (auto& drill : drills_) co_await RunTutorial(*drill, drill == drills_.back());
    tutorials_.MarkIngameMechanicsTutorialCompleted();
    co_await HandleRunnerEnd();
}

// A drill that fails with an error is skipped, so that it does not keep the player on the pitch.
Task<> IngameTutorialRunner::RunTutorial(IngameTutorialBase& tutorial, bool isLastStep)
{
    currentTutorial_.SetValue(&tutorial);
    try {
        // Success returns from here and so bypasses Leave below; Run has already left the pitch,
        // unless this is the last drill.
        co_return co_await tutorial.Run(isLastStep);
    } catch (...) {
        Engine::ReportUnobservedError(std::current_exception());
    }
    // Stands after the handler because co_await is not allowed inside one. A last drill that fails
    // is cleared away as well.
    co_await tutorial.Leave();
}

Task<> IngameTutorialRunner::HandleRunnerEnd()
{
    auto practised = tutorials_.RunnerType();
    if (practised == TutorialRunnerType::TackleOnly || practised == TutorialRunnerType::OneTouchOnly) {
        co_await service_.ShowInfoWindowAsync("Success", practised == TutorialRunnerType::TackleOnly
                                                             ? "Great! You've mastered Slide Tackle skill!"
                                                             : "Great! You've mastered the One Touch Shot skill!");
        game_.SwitchState<Game::MenuState>();
    } else {
        // The cover stays on while the start of the cup is tried again each frame, until it is
        // accepted.
        co_await service_.WindowFadeInAsync();  // both teams of the match are about to run on
        while (!tutorials_.TryStartFirstTournament()) co_await Engine::NextFrame{};
    }
}

void IngameTutorialRunner::Dispose()
{
    // The order matters: running tasks use the drills, and observers may hold the published
    // pointer. Both have to let go before the drills are destroyed.
    EndTasks();
    currentTutorial_.SetValue(nullptr);
    drills_.clear();
}

}  // namespace Tarnwick::Pellaro::Ingame
