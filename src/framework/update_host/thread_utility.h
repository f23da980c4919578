#pragma once
#include "engine/threads/main_thread.h"

namespace Halvene::Utility {

struct ThreadUtility {
    static bool IsMainThread() { return Engine::MainThread::Current().IsHere(); }
    // At once if called there, otherwise in the next frame.
    static void ExecuteOnMainThread(std::function<void()> callback)
    {
        if (IsMainThread()) callback();
        else Engine::MainThread::Current().Post(std::move(callback));
    }
};

}  // namespace Halvene::Utility
