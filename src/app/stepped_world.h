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

// Whatever is no game of the player's has folders of its own, so that it never meets his saves.
struct OwnFolders {
    Engine::TemporaryFolder folder;
    Engine::Directories directories{Engine::Directories::OfTheUser().assets, folder.path / "persistent", folder.path / "cache"};
};

struct SteppedWorld {
    // It can go on where another one has ended, with the same folders.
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

// Without a player who could be asked, taught, or watch a video.
struct UnattendedWorld : SteppedWorld {
    UnattendedWorld()
    {
        Halvene::Privacy::GrantEverything();
        Dravendt::Vantaplay::RewardWithoutVideos();
        Tarnwick::Pellaro::Tutorial::SkipTutorials();
    }
};

// For runs that say themselves how they go on: the terminal hears only of what goes wrong.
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
