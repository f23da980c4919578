#include "engine/world.h"

#include <cassert>
#include <random>

namespace Engine {

namespace {
World* current = nullptr;
}

World& World::Current()
{
    assert(current && "the engine is used before the world is made");
    return *current;
}
const Directories& Directories::Current() { return World::Current().directories; }
Preferences& Preferences::Current() { return World::Current().preferences; }
Random& Random::Current() { return World::Current().random; }
Input& Input::Current() { return World::Current().input; }
Screen& Screen::Current() { return World::Current().screen; }
Application& Application::Current() { return World::Current().application; }
Canvases& Canvases::Current() { return World::Current().canvases; }
CanvasPointers& CanvasPointers::Current() { return World::Current().canvasPointers; }
MainThread& MainThread::Current() { return World::Current().mainThread; }
Workers& Workers::Current() { return World::Current().workers; }
HttpClient& HttpClient::Current() { return World::Current().http; }
Clock& Clock::Current() { return World::Current().clock; }
Frame& Frame::Current() { return World::Current().frame; }
Waits& Waits::Current() { return World::Current().waits; }
Routines& Routines::Current() { return World::Current().routines; }
Tweens& Tweens::Current() { return World::Current().tweens; }
Audio& Audio::Current() { return World::Current().audio; }
ComponentUpdates& ComponentUpdates::Current() { return World::Current().components; }
Scenes& Scenes::Current() { return World::Current().scenes; }
Templates& Templates::Current() { return World::Current().templates; }
DataFiles& DataFiles::Current() { return World::Current().dataFiles; }

World::World(std::unique_ptr<TimeSource> time, Directories folders)
    : directories(std::move(folders)),
      preferences(directories.persistent / "preferences"),
      clock(std::move(time)),
      random(std::random_device()()),
      workers(4),
      http(mainThread)
{
    frame.Join(Moment::Input, Action<void()>(&input, &Input::BeginFrame));
    frame.Join(Moment::Input, Action<void()>(&canvasPointers, &CanvasPointers::Update));
    frame.Join(Moment::FixedStep, Action<void()>(&components, &ComponentUpdates::FixedUpdate));
    frame.Join(Moment::FixedStep, Action<void()>(&scenes, &Scenes::FixedTick));
    frame.Join(Moment::Answers, Action<void()>(&mainThread, &MainThread::Drain));
    frame.Join(Moment::Ticks, Action<void()>(&scenes, &Scenes::Tick));
    frame.Join(Moment::Updates, Action<void()>(&components, &ComponentUpdates::Update));
    frame.Join(Moment::Flows, Action<void()>(&waits, &Waits::ResumeDue));
    frame.Join(Moment::Routines, Action<void()>(&routines, &Routines::Step));
    frame.Join(Moment::Animation, Action<void()>(&tweens, &Tweens::Step));
    frame.Join(Moment::LateUpdates, Action<void()>(&components, &ComponentUpdates::LateUpdate));
    frame.Join(Moment::LateUpdates, Action<void()>(&scenes, &Scenes::LateTick));
    frame.Join(Moment::Layout, Action<void()>(&canvases, &Canvases::Arrange));
    frame.Join(Moment::EndOfFrame, Action<void()>(&waits, &Waits::ResumeEndOfFrame));
    frame.Join(Moment::EndOfFrame, Action<void()>(&routines, &Routines::StepEndOfFrame));
}

World::Presence::Presence(World& world)
{
    assert(!current);
    current = &world;
}
World::Presence::~Presence() { current = nullptr; }

World::~World()
{
    TaskOwner::Root().EndTasks();
    routines.Clear();
}

void World::Step()
{
    clock.BeginFrame();
    frame.Run(Moment::Input);
    while (clock.NextFixedStep()) frame.Run(Moment::FixedStep);
    for (auto moment : {Moment::HostUpdate, Moment::Answers, Moment::Ticks, Moment::Updates, Moment::Flows, Moment::Routines,
                        Moment::Animation, Moment::LateUpdates, Moment::Layout, Moment::EndOfFrame, Moment::Drawing})
        frame.Run(moment);
    components.ReleaseDestroyed();
}

}  // namespace Engine
