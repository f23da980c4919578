/*
 * Makes the installers of the game's basic modules and the types of its states known to the
 * engine, the installers through the vocabulary and the states through the known classes.
 */
#include "engine/description/classes.h"
#include "engine/templates/vocabulary.h"
#include "meta/game/balancing/balancing_installer.h"
#include "meta/game/data/data_installer.h"
#include "meta/game/game_installer.h"
#include "meta/game/notifications/notifications_installer.h"
#include "meta/game/start/initialization_installer.h"
#include "meta/game/states.h"
#include "meta/game/time/time_installer.h"

namespace Tarnwick::Pellaro {

namespace {
// The fold handles one type after the other, in the order given, and links each to its base State.
template <class... States> void AddStates() { (Engine::Classes::Known().Add<States>().template As<Halvene::States::State>(), ...); }
}  // namespace

void AddMetaGameWords()
{
    Engine::Vocabulary::Known()
        .Add<Game::GameInstaller, Game::InitializationInstaller, TimeInstaller, BalancingInstaller, DataInstaller,
             Notifications::NotificationsInstaller>();
    // Declaring a state in states.h does not register it, so a new one has to be added here too.
    AddStates<Game::PreInitState, Game::InitState, Game::MenuState, Game::MatchGameState, Game::IngameTutorialState>();
}

}  // namespace Tarnwick::Pellaro
