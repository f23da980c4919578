/*
 * Waits for several running tasks, either by awaiting them in turn or by racing one small flow per
 * task towards a shared Completion.
 */
#include "engine/flows/completion.h"

namespace Engine {

Task<> WhenAll(std::vector<Task<>> tasks)
{
    std::exception_ptr firstError;
    for (auto& task : tasks) {
        try {
            co_await task;
        } catch (...) {
            // Awaiting has marked later errors as observed, so they are dropped without being
            // logged.
            if (!firstError) firstError = std::current_exception();
        }
    }
    if (firstError) std::rethrow_exception(firstError);
}

namespace {
Task<> Report(Task<> task, Completion<std::size_t> first, std::size_t place)
{
    try {
        co_await task;
    } catch (...) {  // to get the error, await the task itself
    }
    first.Complete(place);
}
}  // namespace

Task<std::size_t> WhenAny(std::vector<Task<>> tasks)
{
    Completion<std::size_t> first;
    std::vector<Task<>> reports;  // end with this flow
    // If several tasks are already done, the lowest index wins, since Report then completes within
    // its call.
    for (std::size_t place = 0; place < tasks.size(); ++place) reports.push_back(Report(tasks[place], first, place));
    co_return co_await first.Task();
}

}  // namespace Engine
