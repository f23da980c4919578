#pragma once
#include "meta/characters/cards/character_item_facade.h"
#include "meta/outfits/dresser.h"

namespace Tarnwick::Pellaro::UI {

// The player of a card, alive: in the build and the clothes that his picture has. Windows put it on a stage; what moves it as a whole
// belongs to its own object, what it does by itself to the body below.
class CardFigure final : public Engine::Component {
public:
    void Show(const Characters::CharacterItemFacade& card);

private:
    Engine::Handle<Outfits::Dresser> _body;  // of the last one
    std::string _clip;                       // that he plays; none: he stands around

public:
    FIELDS(CardFigure, _body, _clip)
};

}  // namespace Tarnwick::Pellaro::UI
