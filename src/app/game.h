// The game on a running world: what scenes and configuration may name, and the framework with its services.
#pragma once
#include "framework/core/core_initializer.h"

#include <functional>

namespace App {

void AddWords();  // once, before any file is read

class Game : public Engine::TaskOwner {
public:
    explicit Game(bool hasStates = true);  // without states, no scenes are loaded automatically
    // Loads the scenes Base and Meta, for use without states.
    void LoadPlayer(const std::function<void()>& step);
    bool IsInMenu() const;
    Engine::Task<> PlayAtOnce();  // starts a match as soon as the menu is there
    // Ends all scenes, and then the services, which may take some frames.
    void End(const std::function<void()>& step);

private:
    Halvene::CoreInitializer framework_;
};

}  // namespace App
