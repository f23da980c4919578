// The running game: owns everything that the engine layer keeps, and steps it frame by frame.
// There is one at a time; its parts are reached by their own `Current()`.
#pragma once
#include "engine/animation/tweens.h"
#include "engine/audio/audio.h"
#include "engine/canvas/canvases.h"
#include "engine/canvas/pointers/canvas_pointers.h"
#include "engine/files/files.h"
#include "engine/files/preferences.h"
#include "engine/flows/waits.h"
#include "engine/frame/frame.h"
#include "engine/network/http_client.h"
#include "engine/objects/component_updates.h"
#include "engine/routines/routines.h"
#include "engine/scenes/scenes.h"
#include "engine/templates/data_files.h"
#include "engine/templates/templates.h"
#include "engine/threads/workers.h"
#include "engine/time/clock.h"
#include "engine/values/random.h"
#include "engine/window/application.h"
#include "engine/window/input.h"
#include "engine/window/screen.h"

namespace Engine {

class World {
public:
    explicit World(std::unique_ptr<TimeSource> time = std::make_unique<SystemTime>(), Directories folders = Directories::OfTheUser());
    World(const World&) = delete;
    World& operator=(const World&) = delete;
    ~World();
    static World& Current();

    void Step();  // one frame

private:
    struct Presence {  // first of all, so that every part can reach the others while it is made and while it ends
        explicit Presence(World& world);
        ~Presence();
    } presence_{*this};

public:
    Directories directories;
    Preferences preferences;
    Clock clock;
    Random random;
    Input input;
    Screen screen;
    Application application;
    Canvases canvases;
    CanvasPointers canvasPointers{canvases};
    Frame frame;
    Waits waits;
    Routines routines;
    Tweens tweens;
    Audio audio;
    ComponentUpdates components;
    MainThread mainThread;
    Workers workers;
    HttpClient http;
    Templates templates;
    DataFiles dataFiles;
    Scenes scenes;
};

}  // namespace Engine
