/*
 * Reduces the outcome of a step to true or false, so that the loop in TakeStep treats a reported
 * exception like an ordinary failure.
 */
#include "backend/start/start_screens.h"

#include "engine/flows/cancellation.h"

namespace Tarnwick::Backend {

namespace {
Engine::Task<bool> Attempt(std::function<Engine::Task<bool>()> step)
{
    try {
        co_return co_await step();
    } catch (const Engine::CancelledError&) {
        // Cancellation has to end the loop; returning false would ask the player to try again.
        throw;
    } catch (...) {
        Engine::ReportUnobservedError(std::current_exception());
        co_return false;
    }
}
}  // namespace

Engine::Task<> TakeStep(std::function<Engine::Task<bool>()> step, IStartScreens& screens)
{
    while (!co_await Attempt(step)) co_await screens.AskToTryAgain();
}

}  // namespace Tarnwick::Backend
