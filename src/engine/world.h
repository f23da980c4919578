// The running game: owns everything that the engine layer keeps, and steps it frame by frame.
// There is one at a time; its parts are also available through their own `Current()`. To use a part, include its header.
#pragma once
#include "engine/files/files.h"
#include "engine/time/clock.h"

#include <memory>

namespace Engine {

class Application;
class Audio;
class CanvasPointers;
class Canvases;
class ComponentUpdates;
class DataFiles;
class Frame;
class HttpClient;
class Input;
class MainThread;
class Preferences;
class Random;
class Routines;
class Scenes;
class Screen;
class Templates;
class Tweens;
class Waits;
class Workers;

class World {
public:
    struct Parts;
    // Reserves its persistent folder; throws a FileError if another running game uses it.
    explicit World(std::unique_ptr<TimeSource> time = std::make_unique<SystemTime>(), Directories folders = Directories::OfTheUser());
    World(const World&) = delete;
    World& operator=(const World&) = delete;
    ~World();
    static World& Current();

    void Step();  // one frame

private:
    std::unique_ptr<Parts> parts_;

public:
    Directories& directories;
    Preferences& preferences;
    Clock& clock;
    Random& random;
    Input& input;
    Screen& screen;
    Application& application;
    Canvases& canvases;
    CanvasPointers& canvasPointers;
    Frame& frame;
    Waits& waits;
    Routines& routines;
    Tweens& tweens;
    Audio& audio;
    ComponentUpdates& components;
    MainThread& mainThread;
    Workers& workers;
    HttpClient& http;
    Templates& templates;
    DataFiles& dataFiles;
    Scenes& scenes;
};

}  // namespace Engine
