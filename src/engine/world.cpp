/*
 * Creates the engine's parts, makes them reachable through their static Current() methods, and
 * runs them frame by frame. Parts owns them all, and World holds references into it. The
 * constructor joins the parts' methods to the moments of a frame, and Step runs these moments in a
 * fixed order. Only one world can exist at a time, and the parts may be used only while it does.
 */
#include "engine/world.h"

#include "engine/animation/tweens.h"
#include "engine/audio/audio.h"
#include "engine/canvas/canvases.h"
#include "engine/canvas/pointers/canvas_pointers.h"
#include "engine/files/folders.h"
#include "engine/files/preferences.h"
#include "engine/flows/waits.h"
#include "engine/frame/frame.h"
#include "engine/graphics/glyphs.h"
#include "engine/network/http_client.h"
#include "engine/objects/component_updates.h"
#include "engine/routines/routines.h"
#include "engine/scenes/scenes.h"
#include "engine/templates/data_files.h"
#include "engine/templates/templates.h"
#include "engine/threads/workers.h"
#include "engine/values/random.h"
#include "engine/window/application.h"
#include "engine/window/input.h"
#include "engine/window/screen.h"

#include <cassert>
#include <random>

namespace Engine {

// Members are created in the order of their declaration and destroyed in reverse, whatever the
// order of the initializers. A part that needs another one in its constructor has to stand below
// it.
struct World::Parts {
    Parts(std::unique_ptr<TimeSource> time, Directories folders)
        : directories(std::move(folders)),
          lock(directories.persistent),
          preferences(directories.persistent / "preferences"),
          clock(std::move(time)),
          random(std::random_device()()),
          workers(4),
          http(mainThread)
    {
    }

    struct Presence {  // first, so that every part can reach the others while it is created and destroyed
        explicit Presence(Parts& parts);
        ~Presence();
    } presence{*this};
    Directories directories;
    // Stands between the directories, whose path it needs, and the preferences, so it is held from
    // before they are created until after they are destroyed.
    FolderLock lock;
    Preferences preferences;
    Clock clock;
    // Seeded from the system's random device; call Seed for a sequence that can be repeated.
    Random random;
    Input input;
    Screen screen;
    Application application;
    Glyphs glyphs;
    Canvases canvases;
    CanvasPointers canvasPointers{canvases};
    Frame frame;
    Waits waits;
    Routines routines;
    Tweens tweens;
    Audio audio;
    ComponentUpdates components;
    // Has to stay above `http`, which receives it in its constructor.
    MainThread mainThread;
    Workers workers;
    HttpClient http;
    Templates templates;
    DataFiles dataFiles;
    Scenes scenes;

    static Parts& Current();
};

namespace {
World* current = nullptr;
// Kept apart from `current` because it is needed earlier: it is set before the first part is
// created, while `current` is set only when all of them exist.
World::Parts* currentParts = nullptr;
}  // namespace

World& World::Current()
{
    assert(current && "the engine is used before the world is created");
    return *current;
}
World::Parts& World::Parts::Current()
{
    assert(currentParts && "the engine is used before the world is created");
    return *currentParts;
}
// At this point the parts are only memory, and just their address is stored. A part's constructor
// can therefore use the parts declared above it, but not yet those below.
World::Parts::Presence::Presence(Parts& parts)
{
    assert(!currentParts);
    currentParts = &parts;
}
// Runs after the destructors of all other parts, which can still call Current() until then.
World::Parts::Presence::~Presence() { currentParts = nullptr; }
// These accessors are defined here because they need the full definition of Parts. A new part
// needs its member, its accessor and, if World shows it, a reference in the constructor below.
const Directories& Directories::Current() { return World::Parts::Current().directories; }
Preferences& Preferences::Current() { return World::Parts::Current().preferences; }
Random& Random::Current() { return World::Parts::Current().random; }
Input& Input::Current() { return World::Parts::Current().input; }
Screen& Screen::Current() { return World::Parts::Current().screen; }
Application& Application::Current() { return World::Parts::Current().application; }
Glyphs& Glyphs::Current() { return World::Parts::Current().glyphs; }
Canvases& Canvases::Current() { return World::Parts::Current().canvases; }
CanvasPointers& CanvasPointers::Current() { return World::Parts::Current().canvasPointers; }
MainThread& MainThread::Current() { return World::Parts::Current().mainThread; }
Workers& Workers::Current() { return World::Parts::Current().workers; }
HttpClient& HttpClient::Current() { return World::Parts::Current().http; }
Clock& Clock::Current() { return World::Parts::Current().clock; }
Frame& Frame::Current() { return World::Parts::Current().frame; }
Waits& Waits::Current() { return World::Parts::Current().waits; }
Routines& Routines::Current() { return World::Parts::Current().routines; }
Tweens& Tweens::Current() { return World::Parts::Current().tweens; }
Audio& Audio::Current() { return World::Parts::Current().audio; }
ComponentUpdates& ComponentUpdates::Current() { return World::Parts::Current().components; }
Scenes& Scenes::Current() { return World::Parts::Current().scenes; }
Templates& Templates::Current() { return World::Parts::Current().templates; }
DataFiles& DataFiles::Current() { return World::Parts::Current().dataFiles; }

// The references are bound through parts_, so the class has to declare parts_ before them. They
// stay valid until the destructor resets it.
World::World(std::unique_ptr<TimeSource> time, Directories folders)
    : parts_(std::make_unique<Parts>(std::move(time), std::move(folders))),
      directories(parts_->directories),
      preferences(parts_->preferences),
      clock(parts_->clock),
      random(parts_->random),
      input(parts_->input),
      screen(parts_->screen),
      application(parts_->application),
      canvases(parts_->canvases),
      canvasPointers(parts_->canvasPointers),
      frame(parts_->frame),
      waits(parts_->waits),
      routines(parts_->routines),
      tweens(parts_->tweens),
      audio(parts_->audio),
      components(parts_->components),
      mainThread(parts_->mainThread),
      workers(parts_->workers),
      http(parts_->http),
      templates(parts_->templates),
      dataFiles(parts_->dataFiles),
      scenes(parts_->scenes)
{
    current = this;
    // Runs once in each Step, before the fixed steps. These all see the same input: with three of
    // them in a frame, each finds the same wentDown, and with none, only the later moments see it.
    frame.Join(Moment::Input, Action<void()>(&input, &Input::BeginFrame));
    frame.Join(Moment::Input, Action<void()>(&canvases, &Canvases::Arrange));  // the window may have a new size
    frame.Join(Moment::Input, Action<void()>(&canvasPointers, &CanvasPointers::Update));
    frame.Join(Moment::FixedStep, Action<void()>(&components, &ComponentUpdates::FixedUpdate));
    frame.Join(Moment::FixedStep, Action<void()>(&scenes, &Scenes::FixedTick));
    // Comes before ticks, updates and routines, so that they see its effects in the same frame.
    frame.Join(Moment::Answers, Action<void()>(&mainThread, &MainThread::Drain));
    frame.Join(Moment::Ticks, Action<void()>(&scenes, &Scenes::Tick));
    frame.Join(Moment::Updates, Action<void()>(&components, &ComponentUpdates::Update));
    frame.Join(Moment::Flows, Action<void()>(&waits, &Waits::ResumeDue));
    frame.Join(Moment::Routines, Action<void()>(&routines, &Routines::Step));
    frame.Join(Moment::Animation, Action<void()>(&tweens, &Tweens::Step));
    frame.Join(Moment::LateUpdates, Action<void()>(&components, &ComponentUpdates::LateUpdate));
    frame.Join(Moment::LateUpdates, Action<void()>(&scenes, &Scenes::LateTick));
    // Arranged a second time, since updates, routines and tweens may have changed the canvases
    // after the input was handled. Drawing follows with the new layout.
    frame.Join(Moment::Layout, Action<void()>(&canvases, &Canvases::Arrange));
    // Waits and routines each have a second turn here, after the layout and before the drawing.
    frame.Join(Moment::EndOfFrame, Action<void()>(&waits, &Waits::ResumeEndOfFrame));
    frame.Join(Moment::EndOfFrame, Action<void()>(&routines, &Routines::StepEndOfFrame));
}

World::~World()
{
    // Tasks and routines end while all parts still exist, since their cleanup may reach for them
    // through Current().
    TaskOwner::Root().EndTasks();
    routines.Clear();
    // Destroys the parts, from the scenes up to the directories. `current` is cleared only
    // afterwards, so World::Current() still answers meanwhile.
    parts_ = nullptr;
    current = nullptr;
}

void World::Step()
{
    // Has to come first, because NextFixedStep then decides how often the fixed moment runs:
    // several times in a long frame, perhaps not at all in a short one.
    clock.BeginFrame();
    frame.Run(Moment::Input);
    while (clock.NextFixedStep()) frame.Run(Moment::FixedStep);
    // The order matters: late updates see what the tweens have moved, and the layout sees both.
    // The constructor joins nothing to HostUpdate and Drawing, which are left to others.
    for (auto moment : {Moment::HostUpdate, Moment::Answers, Moment::Ticks, Moment::Updates, Moment::Flows, Moment::Routines,
                        Moment::Animation, Moment::LateUpdates, Moment::Layout, Moment::EndOfFrame, Moment::Drawing})
        frame.Run(moment);
    // Comes after the last moment, so that components destroyed during the frame are not released
    // while a moment is still running.
    components.ReleaseDestroyed();
}

}  // namespace Engine
