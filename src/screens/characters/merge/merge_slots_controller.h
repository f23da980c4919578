#pragma once
#include "engine/animation/animation.h"
#include "meta/characters/cards/characters_facade.h"
#include "screens/characters/character_item_controller.h"

namespace Tarnwick::Pellaro::UI {

// A place for a card that is to be merged.
class CharactersMergeSlotView final : public Engine::Component {
public:
    void Show(const Characters::CharacterItem& card);  // none: it is free
    void ShowCardAnimation() { GetObject().Find<Engine::Animation>()->Restart("Land"); }
    Engine::Signal<CharacterItemController&>& OnCardClicked() { return _card->OnItemClicked(); }

private:
    Engine::Handle<CharacterItemController> _card;

public:
    FIELDS(CharactersMergeSlotView, _card)
};

// The cards that are to be merged, and what they will be. The first one stays, the others go into it.
class CharactersMergeSlotsController final : public Engine::Component {
public:
    void Inject(const Characters::CharactersFacade& characters) { characters_ = &characters; }

    const std::vector<Characters::CharacterItem>& MergeCharacters() const { return cards_; }
    bool IsMergingReady() const { return !cards_.empty() && std::ssize(cards_) >= cardsNeeded_; }
    void AddCharacterToMerge(const Characters::CharacterItem& card);  // as long as there is room
    void RemoveCharacterFromMerge(const Characters::CharacterItem& card);
    void Reset();
    IReadOnlyObservableEvent<>& OnCardRemovedFromMerge() const { return onCardRemovedFromMerge_; }  // by a tap on it

private:
    void ShowSlots();
    void ShowHint();
    void ShowResultPreview();
    void TakeOut(CharacterItemController& tapped);

    const Characters::CharactersFacade* characters_ = nullptr;
    std::vector<Characters::CharacterItem> cards_;
    int cardsNeeded_ = 0;
    ObservableEvent<> onCardRemovedFromMerge_;

    Engine::Handle<Engine::Object> _noSlotsInfo;
    Engine::Handle<Halvene::UI::Label> _hint;
    Engine::Handle<Engine::Object> _slotsRoot;
    std::vector<Engine::Handle<CharactersMergeSlotView>> _slots;
    Engine::Handle<CharacterItemController> _result;
    Engine::Handle<Halvene::UI::Label> _maxLevelText;
    Engine::Handle<Halvene::UI::Label> _nextMaxLevelText;

public:
    FIELDS(CharactersMergeSlotsController, _noSlotsInfo, _hint, _slotsRoot, _slots, _result, _maxLevelText, _nextMaxLevelText)
};

}  // namespace Tarnwick::Pellaro::UI
