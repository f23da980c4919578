/*
 * Sets up the characters module around one catalog instance and one model. The backend data system
 * puts the player's cards into that model, and the facade reads them from there and exposes its
 * events.
 */
#pragma once
#include "meta/characters/cards/characters_facade.h"
#include "meta/characters/cards/characters_items_handle_backend_data_system.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Characters {

class CharactersInstaller : public SceneInstaller<CharactersFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<CharactersCatalog>().FromInstance(_catalog);
        module.Bind<CharactersModel>();
        module.Bind<CharactersItemsHandleBackendDataSystem>();
    }

    std::shared_ptr<CharactersCatalog> _catalog;

public:
    FIELDS_OF(SceneInstaller, CharactersInstaller, _catalog)
};

}  // namespace Tarnwick::Pellaro::Characters
