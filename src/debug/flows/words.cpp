/*
 * Makes the flow tasks known to the engine's class descriptions, each as a FlowTestTaskBase.
 */
#include "debug/flows/click.h"
#include "debug/flows/match_tasks.h"
#include "debug/flows/sequences.h"
#include "debug/flows/waits.h"
#include "engine/description/classes.h"

namespace Tarnwick::Pellaro {

namespace {
// The fold repeats the whole chain for each type in the pack, in the order of the list.
template <class... Tasks> void AddTasks() { (Engine::Classes::Known().Add<Tasks>().template As<FlowTests::FlowTestTaskBase>(), ...); }
}  // namespace

void AddDebugFlowsWords()
{
    using namespace FlowTests;
    // A new task class has to be added to this list to be registered here.
    AddTasks<FlowTestGroup, FinishMatchCheatTask, InputFireActionTask, InputSetDirectionForTimeTask, RunTowardsGoalTask,
             WaitForGoalAnimationFinishTask, WaitForIngameStateReadyTask, WaitForTutorialStateReady, WaitForFadeOutTask,
             WaitForTutorialExplanationWindowShownTask, WaitForSecondsTask, AfterGoalSequenceTask, DoTutorialGoalFlowTask,
             DoUiClickOverButtonWithName>();
}

}  // namespace Tarnwick::Pellaro
