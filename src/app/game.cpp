#include "app/game.h"

#include "engine/animation/animation.h"
#include "engine/animation/animator.h"
#include "engine/audio/audio_source.h"
#include "engine/canvas/words.h"
#include "engine/graphics/words.h"
#include "engine/templates/vocabulary.h"
#include "framework/classes.h"
#include "framework/core/core.h"
#include "match/pitch/words.h"

namespace App {

namespace {
Halvene::ServiceClasses Services()
{
    Halvene::ServiceClasses services;
    Halvene::AddFrameworkServices(services);
    return services;
}
}  // namespace

void AddWords()
{
    Halvene::AddFrameworkClasses();
    Engine::Vocabulary::Known().Add<Engine::Animation, Engine::Animator, Engine::AudioSource, Engine::AudioListener>();
    Engine::AddGraphicsWords();
    Engine::AddCanvasWords();
    Tarnwick::Pellaro::Ingame::Pitch::AddWords();
}

Game::Game() : framework_(Services()) { Halvene::Core::Activate(); }

void Game::End(const std::function<void()>& step)
{
    for (auto stopped = Halvene::Core::ShutDown(); !stopped.IsCompleted();) step();
}

}  // namespace App
