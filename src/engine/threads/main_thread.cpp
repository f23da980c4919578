#include "engine/threads/main_thread.h"

#include "engine/log/guard.h"

namespace Engine {

void MainThread::Post(std::function<void()> callback)
{
    std::lock_guard lock(mutex_);
    callbacks_.push_back(std::move(callback));
}

void MainThread::Drain()
{
    std::vector<std::function<void()>> callbacks;
    {
        std::lock_guard lock(mutex_);
        callbacks.swap(callbacks_);
    }
    for (auto& callback : callbacks) Guarded(callback);
}

}  // namespace Engine
