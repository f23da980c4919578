// Training books are needed to level cards up. Each position has its own kind.
#pragma once
#include "engine/canvas/graphics/image.h"
#include "meta/characters/cards/characters_facade.h"
#include "presentation/localization/label.h"

namespace Tarnwick::Pellaro::UI {

// How many books of one kind the player has.
class CharacterTrainingBookController final : public Engine::Component {
public:
    void Setup(Inventory::InventoryItemFacade& book);

    void OnEnabled() override;
    void OnDisabled() override { shown_.End(); }

private:
    void SetupNow(int amount) { _amount->SetTextDirectly(std::to_string(amount)); }

    Inventory::InventoryItemFacade* book_ = nullptr;
    Engine::Subscriptions shown_;

    Engine::Handle<Engine::Image> _icon;
    Engine::Handle<Halvene::UI::Label> _amount;

public:
    FIELDS(CharacterTrainingBookController, _icon, _amount)
};

// All kinds side by side.
class CharacterTrainingBooksController final : public Engine::Component {
public:
    void Inject(Engine::Optional<Characters::CharactersFacade> characters) { characters_ = characters ? &*characters : nullptr; }
    void OnEnabled() override;

private:
    const Characters::CharactersFacade* characters_ = nullptr;  // null if no scene provides it
    std::vector<Engine::Handle<CharacterTrainingBookController>> _books;

public:
    FIELDS(CharacterTrainingBooksController, _books)
};

// The number of books that the player has for a card, and the number that its next level needs, if there is one.
class CharacterTrainingBookPartController final : public Engine::Component {
public:
    void Inject(Engine::Optional<Characters::CharactersFacade> characters) { characters_ = characters ? &*characters : nullptr; }
    void Setup(const Characters::CharacterItemFacade& card);  // to be called again after each upgrade

private:
    const Characters::CharactersFacade* characters_ = nullptr;  // null if no scene provides it

    Engine::Handle<Engine::Image> _icon;
    Engine::Handle<Halvene::UI::Label> _descriptionText;
    Engine::Handle<Halvene::UI::Label> _counterText;
    Engine::Color _hasEnoughCounterTextColor;
    Engine::Color _notEnoughCounterTextColor;

public:
    FIELDS(CharacterTrainingBookPartController, _icon, _descriptionText, _counterText, _hasEnoughCounterTextColor,
           _notEnoughCounterTextColor)
};

}  // namespace Tarnwick::Pellaro::UI
