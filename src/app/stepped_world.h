// A world that runs as fast as it can, with the same result each time.
#pragma once
#include "engine/files/folders.h"
#include "engine/look/look.h"
#include "engine/values/random.h"
#include "engine/world.h"
#include "publisher/consent/consent_status_data.h"
#include "publisher/sdk/local_mediation_sdk.h"
#include "screens/tutorials/skipped_tutorials.h"

namespace App {

// Whatever is no game of the player's has folders of its own, so that it never meets his saves.
struct OwnFolders {
    Engine::TemporaryFolder folder;
    Engine::Directories directories{Engine::Directories::OfTheUser().assets, folder.path / "persistent", folder.path / "cache"};
};

struct SteppedWorld {
    SteppedWorld()
    {
        world.random.Seed(1);
        Halvene::Privacy::GrantEverything();
        Dravendt::Vantaplay::RewardWithoutVideos();
        Tarnwick::Pellaro::Tutorial::SkipTutorials();
        Engine::ReadLook();
    }
    void Step()
    {
        time.seconds += 1.0 / 60;
        world.Step();
    }
    void StepUntil(double seconds)
    {
        while (time.seconds < seconds) Step();
    }

    OwnFolders folders;
    std::unique_ptr<Engine::ManualTime> ownTime = std::make_unique<Engine::ManualTime>();
    Engine::ManualTime& time = *ownTime;
    Engine::World world{std::move(ownTime), folders.directories};
};

}  // namespace App
