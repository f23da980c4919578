// A world that runs as fast as it can, with the same result each time.
#pragma once
#include "engine/files/folders.h"
#include "engine/log/console.h"
#include "engine/look/look.h"
#include "engine/threads/jobs_at_once.h"
#include "engine/values/random.h"
#include "engine/world.h"
#include "publisher/consent/consent_status_data.h"
#include "publisher/sdk/local_mediation_sdk.h"
#include "screens/tutorials/skipped_tutorials.h"

#include <fmt/format.h>

namespace App {

// Separate folders for everything that is not the player's own game, so that it never touches the player's saves.
struct OwnFolders {
    Engine::TemporaryFolder folder;
    Engine::Directories directories{Engine::Directories::OfTheUser().assets, folder.path / "persistent", folder.path / "cache"};
};

struct SteppedWorld {
    // Given the folders of another one that has ended, it continues from there.
    explicit SteppedWorld(std::shared_ptr<OwnFolders> ofAll = std::make_shared<OwnFolders>()) : folders(std::move(ofAll))
    {
        world.random.Seed(1);
        Engine::ReadLook();
    }
    void Step()
    {
        time.seconds += secondsPerFrame;
        world.Step();
    }
    void StepUntil(double seconds)
    {
        while (time.seconds < seconds) Step();
    }

    double secondsPerFrame = 1.0 / 60;
    Engine::JobsAtOnce jobsAtOnce;
    std::shared_ptr<OwnFolders> folders;
    std::unique_ptr<Engine::ManualTime> ownTime = std::make_unique<Engine::ManualTime>();
    Engine::ManualTime& time = *ownTime;
    Engine::World world{std::move(ownTime), folders->directories};
};

// For runs without a player who could give consent, take lessons or watch videos.
struct UnattendedWorld : SteppedWorld {
    UnattendedWorld()
    {
        Halvene::Privacy::GrantEverything();
        Dravendt::Vantaplay::RewardWithoutVideos();
        Tarnwick::Pellaro::Tutorial::SkipTutorials();
    }
};

// For runs that print their own progress: while it exists, only warnings and errors reach the terminal.
class OnlyComplaints {
public:
    OnlyComplaints() : before_(Engine::Console::Listen(&Tell)) {}
    OnlyComplaints(const OnlyComplaints&) = delete;
    ~OnlyComplaints() { Engine::Console::Listen(std::move(before_)); }

private:
    static void Tell(Engine::ConsoleLevel level, std::string_view text)
    {
        if (level != Engine::ConsoleLevel::Info) fmt::print(stderr, "{}\n", text);
    }
    Engine::Console::Listener before_;
};

}  // namespace App
