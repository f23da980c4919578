#pragma once
#include "engine/log/console.h"
#include "engine/objects/component_class.h"
#include "engine/time/clock.h"
#include "toolkit/waits/task_waits.h"

#include <fmt/format.h>

namespace Tarnwick {

// Logs the time from the program's start until its scene can be seen.
class StartupDurationProfiler : public Engine::Component {
public:
    void OnStarted() override { Tell().Forget(); }

private:
    Engine::Task<> Tell()
    {
        co_await WaitForFrames(_frameDelays, {});
        Engine::Console::Info(fmt::format("Real time since startup: {:.2f}. Key: {}", Engine::Clock::Current().RealSeconds(), _key));
    }

    std::string _key;
    int _frameDelays = 2;

public:
    FIELDS(StartupDurationProfiler, _key, _frameDelays)
};

}  // namespace Tarnwick
