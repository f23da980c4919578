#pragma once
#include "match/character/ingame_character_view.h"
#include "match/kicks/targets/kick_target.h"

namespace Tarnwick::Pellaro::Ingame {

// What others kick at when they pass to a figure.
class IngameCharacterKickTarget : public KickTarget {
public:
    IngameCharacterKickTarget(IngameCharacterFacade& character, IngameCharacterView& view) : character_(character), view_(view) {}
    IngameCharacterFacade& CharacterFacade() const { return character_; }
    Engine::Vector3 Position() const override { return view_.Position(); }

private:
    IngameCharacterFacade& character_;
    IngameCharacterView& view_;
};

}  // namespace Tarnwick::Pellaro::Ingame
