// A few threads for work that must not hold up a frame.
#pragma once
#include "engine/flows/completion.h"
#include "engine/threads/main_thread.h"

#include <condition_variable>
#include <deque>

namespace Engine {

class Workers {
public:
    explicit Workers(int threads);
    ~Workers();  // finishes all queued jobs
    static Workers& Current();

    void Post(std::function<void()> job);  // an error is logged

    // Runs a job on a worker thread; its result or error arrives as a task on the main thread. The job must not touch the game's objects.
    template <class Job> auto Run(Job job) -> Task<std::invoke_result_t<Job>>;

private:
    void Work();
    std::mutex mutex_;
    std::condition_variable wake_;
    std::deque<std::function<void()>> jobs_;
    bool ending_ = false;
    std::vector<std::thread> threads_;
};

template <class Job> auto Workers::Run(Job job) -> Task<std::invoke_result_t<Job>>
{
    using Result = std::invoke_result_t<Job>;
    struct Running {
        Job job;
        Completion<Result> completion;
    };
    auto running = std::make_shared<Running>(std::move(job));
    auto task = running->completion.Task();
    Post([running = std::move(running), &mainThread = MainThread::Current()]() mutable {
        std::function<void(Running&)> answer;
        try {
            if constexpr (std::is_void_v<Result>) {
                running->job();
                answer = [](Running& done) { done.completion.Complete(); };
            } else {
                auto result = std::make_shared<Result>(running->job());
                answer = [result](Running& done) { done.completion.Complete(std::move(*result)); };
            }
        } catch (...) {
            answer = [error = std::current_exception()](Running& done) { done.completion.Fail(error); };
        }
        // Hands over the worker's reference to the flow, too, since flows must be destroyed on the main thread.
        mainThread.Post([done = std::move(running), answer = std::move(answer)] { answer(*done); });
    });
    return task;
}

}  // namespace Engine
