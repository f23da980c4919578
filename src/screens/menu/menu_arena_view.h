#pragma once
#include "engine/objects/object.h"
#include "meta/arenas/arena_settings.h"

namespace Tarnwick::Pellaro::UI {

// The hero on the pitch of the arena where the player plays next.
class MenuArenaView final : public Engine::Component {
public:
    void Setup(const Arenas::ArenaSettings& arena);

private:
    std::string arena_;  // which one stands there
    Engine::Handle<Engine::Object> preview_;

    Engine::Handle<Engine::Object> _containerForArenaPreview;
    Engine::Handle<Engine::Object> _characterHolder;
    Engine::Handle<Engine::Object> _originalCharacterHolderParent;  // where the hero waits while arenas change

public:
    FIELDS(MenuArenaView, _containerForArenaPreview, _characterHolder, _originalCharacterHolderParent)
};

}  // namespace Tarnwick::Pellaro::UI
