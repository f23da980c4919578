// A framework with the services that a test gives it.
#pragma once
#include "framework/configuration/config_tools.h"
#include "framework/core/core.h"
#include "tests/support/world.h"

#include <chrono>
#include <optional>
#include <thread>

struct FrameworkTest : WorldTest {
    FrameworkTest() { Halvene::Config::ConfigTools::ResetConfigCache(); }

    // Steps until the task is over.
    template <class T> T Wait(Engine::Task<T> task)
    {
        for (int frames = 0; !task.IsCompleted() && frames < 10'000; ++frames) {
            Step();
            if (frames > 100) std::this_thread::sleep_for(std::chrono::milliseconds(1));  // it waits for another thread
        }
        if (!task.IsCompleted()) throw std::runtime_error("the task does not end");
        return task.await_resume();
    }

    Halvene::ServiceClasses services;
    std::optional<Halvene::CoreInitializer> framework;  // emplace(services)
};
