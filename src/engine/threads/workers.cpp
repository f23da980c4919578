#include "engine/threads/workers.h"

#include "engine/log/guard.h"
#include "engine/threads/jobs_at_once.h"

namespace Engine {

Workers::Workers(int threads)
{
    while (threads-- > 0) threads_.emplace_back([this] { Work(); });
}

Workers::~Workers()
{
    {
        std::lock_guard lock(mutex_);
        ending_ = true;
    }
    wake_.notify_all();
    for (auto& thread : threads_) thread.join();
}

void Workers::Post(std::function<void()> job)
{
    if (JobsAtOnce::IsThere()) return Guarded(job);
    {
        std::lock_guard lock(mutex_);
        jobs_.push_back(std::move(job));
    }
    wake_.notify_one();
}

void Workers::Work()
{
    while (true) {
        std::unique_lock lock(mutex_);
        wake_.wait(lock, [this] { return ending_ || !jobs_.empty(); });
        if (jobs_.empty()) return;
        auto job = std::move(jobs_.front());
        jobs_.pop_front();
        lock.unlock();
        Guarded(job);
    }
}

}  // namespace Engine
