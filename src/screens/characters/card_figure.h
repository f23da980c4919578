#pragma once
#include "meta/characters/cards/character_item_facade.h"
#include "meta/outfits/dresser.h"

namespace Tarnwick::Pellaro::UI {

// The animated figure of a card, with the same build and clothes as in its picture. Windows put it on a stage. What moves the figure as a
// whole belongs to this object; its own movements belong to the body below.
class CardFigure final : public Engine::Component {
public:
    void Show(const Characters::CharacterItemFacade& card) { Show(card.CharacterBodyType(), card.Icon().Pieces); }
    void Show(BackendModel::Characters::CharacterBodyType build, const Outfits::OutfitPartsData& clothes);

private:
    Engine::Handle<Outfits::Dresser> _body;  // the next body takes over its name and its clip

public:
    FIELDS(CardFigure, _body)
};

}  // namespace Tarnwick::Pellaro::UI
