#pragma once
#include "engine/animation/animation.h"
#include "meta/characters/cards/characters_facade.h"
#include "screens/characters/character_item_controller.h"

namespace Tarnwick::Pellaro::UI {

// A slot for a card to be merged.
class CharactersMergeSlotView final : public Engine::Component {
public:
    void Show(const Characters::CharacterItem& card);  // null: the slot is empty
    void ShowCardAnimation() { GetObject().Get<Engine::Animation>().Restart("Land"); }
    Engine::Signal<CharacterItemController&>& OnCardClicked() { return _card->OnItemClicked(); }

private:
    Engine::Handle<CharacterItemController> _card;

public:
    FIELDS(CharactersMergeSlotView, _card)
};

// The cards to be merged, and a preview of the result. The first card stays; the others are merged into it.
class CharactersMergeSlotsController final : public Engine::Component {
public:
    void Inject(const Characters::CharactersFacade& characters) { characters_ = &characters; }

    const std::vector<Characters::CharacterItem>& MergeCharacters() const { return cards_; }
    bool IsMergingReady() const { return !cards_.empty() && std::ssize(cards_) >= cardsNeeded_; }
    void AddCharacterToMerge(const Characters::CharacterItem& card);  // ignored when no more are needed
    void RemoveCharacterFromMerge(const Characters::CharacterItem& card);
    void Reset();
    IReadOnlyObservableEvent<>& OnCardRemovedFromMerge() const { return onCardRemovedFromMerge_; }  // by tapping it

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
