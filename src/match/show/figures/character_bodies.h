// Shows every figure of a match from its creation on.
#pragma once
#include "match/character/ingame_characters_facade.h"
#include "match/show/figures/character_body.h"

namespace Tarnwick::Pellaro::Ingame {

// Creates the bodies and calls their Step and Draw itself, so a body that is switched off is still
// updated.
class CharacterBodies final : public Engine::Component {
public:
    void Inject(Engine::Container& modules, IngameCharactersFacade& characters, MatchSteps& steps);
    void OnCreated() override;
    void OnUpdate() override;

private:
    void Add(IngameCharacterFacade* const& character);
    void Step(float seconds);

    // Templates that Add instantiates; the second is for characters that are goalies.
    Engine::Handle<CharacterBody> _player;
    Engine::Handle<CharacterBody> _goalkeeper;

    Engine::Container* modules_ = nullptr;
    IngameCharactersFacade* characters_ = nullptr;
    MatchSteps* steps_ = nullptr;
    // Entries are added but not removed: a destroyed body tests as null and is skipped.
    std::vector<Engine::Handle<CharacterBody>> shown_;

public:
    FIELDS(CharacterBodies, _player, _goalkeeper)
};

}  // namespace Tarnwick::Pellaro::Ingame
