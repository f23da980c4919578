#include "engine/log/console.h"
#include "engine/world.h"
#include "framework/classes.h"
#include "framework/core/core.h"

#include <fmt/format.h>

#include <charconv>
#include <cstring>
#include <span>
#include <thread>

namespace {

struct Options {
    bool headless = false;
    double seconds = 0;  // 0: until the player quits
    bool understood = true;
};

Options Parse(std::span<char*> words)
{
    Options options;
    for (std::size_t i = 1; i < words.size(); ++i) {
        std::string_view word = words[i];
        if (word == "--headless") options.headless = true;
        else if (word == "--seconds" && i + 1 < words.size()) {
            auto* end = words[i + 1] + std::strlen(words[i + 1]);
            options.understood &= std::from_chars(words[++i], end, options.seconds).ptr == end;
        } else options.understood = false;
    }
    return options;
}

Halvene::ServiceClasses Services()
{
    Halvene::ServiceClasses services;
    Halvene::AddFrameworkServices(services);
    return services;
}

// Steps the game faster than real time, with the same result each time.
void RunHeadless(double seconds)
{
    auto time = std::make_unique<Engine::ManualTime>();
    auto& now = *time;
    Engine::World world(std::move(time));
    world.random.Seed(1);
    auto step = [&] {
        now.seconds += 1.0 / 60;
        world.Step();
    };
    Halvene::CoreInitializer framework(Services());
    Halvene::Core::Activate();
    while (now.seconds < seconds) step();
    for (auto stopped = Halvene::Core::ShutDown(); !stopped.IsCompleted();) step();
}

}  // namespace

int main(int count, char** words)
{
    auto options = Parse({words, static_cast<std::size_t>(count)});
    if (!options.understood) {
        fmt::print("./play [--headless] [--seconds N]\n");
        return 2;
    }
    Halvene::AddFrameworkClasses();
    RunHeadless(options.seconds);
    return Engine::Console::ErrorCount() == 0 ? 0 : 1;
}
