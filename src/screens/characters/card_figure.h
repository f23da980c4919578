#pragma once
#include "meta/characters/cards/character_item_facade.h"
#include "meta/outfits/dresser.h"

namespace Tarnwick::Pellaro::UI {

// A player of a team, alive: in the build and the clothes that his picture has. Windows put him on a stage; what moves him as a whole
// belongs to its own object, what he does by himself to the body below.
class CardFigure final : public Engine::Component {
public:
    void Show(const Characters::CharacterItemFacade& card) { Show(card.CharacterBodyType(), card.Icon().Pieces); }
    void Show(BackendModel::Characters::CharacterBodyType build, const Outfits::OutfitPartsData& clothes);

private:
    Engine::Handle<Outfits::Dresser> _body;  // the next one takes over its name and its clip

public:
    FIELDS(CardFigure, _body)
};

}  // namespace Tarnwick::Pellaro::UI
