// Puts the teams of the match on the pitch, every figure at its place.
#pragma once
#include "engine/objects/component_class.h"
#include "match/character/ingame_characters_facade.h"

namespace Tarnwick::Pellaro::Ingame {

class LineUp final : public Engine::Component {
public:
    void Inject(CurrentMatch& match, MatchTeams& teams, IngameCharactersFacade& characters);
    void OnCreated() override;

private:
    CurrentMatch* match_ = nullptr;
    MatchTeams* teams_ = nullptr;
    IngameCharactersFacade* characters_ = nullptr;

public:
    FIELDS(LineUp)
};

}  // namespace Tarnwick::Pellaro::Ingame
