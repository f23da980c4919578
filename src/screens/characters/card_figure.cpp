#include "screens/characters/card_figure.h"

#include "engine/animation/animation.h"
#include "engine/templates/instantiate.h"

namespace Tarnwick::Pellaro::UI {

void CardFigure::Show(const Characters::CharacterItemFacade& card)
{
    if (_body) _body->GetObject().Destroy();
    auto& figure = Engine::Instantiate(*Outfits::FindBody(card.CharacterBodyType()), &GetObject());
    if (!_clip.empty()) figure.Find<Engine::Animation>()->defaultClip = _clip;
    _body = figure.Add<Outfits::Dresser>();
    figure.SetActive(true);
    _body->Wear(card.Icon().Pieces);
}

}  // namespace Tarnwick::Pellaro::UI
