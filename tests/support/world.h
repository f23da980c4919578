// A world whose time moves only when a test says so, with repeatable random numbers and a log that tests can read.
#pragma once
#include "engine/files/folders.h"
#include "engine/log/console.h"
#include "engine/values/random.h"
#include "engine/world.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <string>
#include <vector>

struct WorldTest : testing::Test {
    WorldTest()
    {
        world.random.Seed(1);
        console = Engine::Console::Listen([this](Engine::ConsoleLevel level, std::string_view text) {
            if (level != Engine::ConsoleLevel::Info) complaints.emplace_back(text);
        });
    }
    ~WorldTest() override { Engine::Console::Listen(console); }

    void Step(int frames = 1, double secondsEach = 1.0 / 60)
    {
        while (frames-- > 0) {
            time.seconds += secondsEach;
            world.Step();
        }
    }

    std::vector<std::string> complaints;  // warnings and errors since the test began
    Engine::Console::Listener console;
    std::unique_ptr<Engine::ManualTime> ownTime = std::make_unique<Engine::ManualTime>();
    Engine::ManualTime& time = *ownTime;
    Engine::TemporaryFolder folder;  // this test's own persistent and cache folders, empty at first
    Engine::World world{std::move(ownTime), {"assets", folder.path / "persistent", folder.path / "cache"}};
};
