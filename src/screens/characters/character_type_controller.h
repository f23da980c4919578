#pragma once
#include "engine/canvas/graphics/image.h"
#include "meta/characters/cards/characters_facade.h"
#include "meta/characters/rarity/rarity_facade.h"
#include "presentation/localization/label.h"

namespace Tarnwick::Pellaro::UI {

// A card's position on the pitch: as an emblem in the color of its rarity, in words, or both.
class CharacterTypeController final : public Engine::Component {
public:
    void Inject(Engine::Optional<Characters::CharactersFacade> characters, Engine::Optional<Rarity::RarityFacade> rarities);

    void Setup(const Characters::CharacterItemFacade& card);

private:
    const Characters::CharactersFacade* characters_ = nullptr;  // null if no scene provides it
    const Rarity::RarityFacade* rarities_ = nullptr;

    Engine::Handle<Engine::Image> _typeIconImage;
    // Either may be null.
    Engine::Handle<Engine::Image> _typeBackgroundImage;
    Engine::Handle<Halvene::UI::Label> _roleNameText;

public:
    FIELDS(CharacterTypeController, _typeIconImage, _typeBackgroundImage, _roleNameText)
};

}  // namespace Tarnwick::Pellaro::UI
