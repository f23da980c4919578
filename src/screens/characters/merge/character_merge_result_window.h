#pragma once
#include "engine/animation/animation.h"
#include "engine/canvas/controls/button.h"
#include "engine/flows/latest_flow.h"
#include "meta/characters/cards/characters_facade.h"
#include "screens/characters/card_figure.h"
#include "screens/characters/character_item_controller.h"
#include "screens/common/windows.h"
#include "toolkit/animation/animation_callback.h"

namespace Tarnwick::Pellaro::UI {

// A value before and after the merge.
class CharacterMergeResultNewStatsView final : public Engine::Component {
public:
    void SetValues(int left, int right);

private:
    Engine::Handle<Label> _leftValueText;
    Engine::Handle<Label> _rightValueText;
    Engine::Color _grownColor;  // of the right value, when it is the higher one

public:
    FIELDS(CharacterMergeResultNewStatsView, _leftValueText, _rightValueText, _grownColor)
};

struct CharacterMergeResultWindowParameters {
    Characters::CharacterItem MainCharacter;
    std::vector<Characters::CharacterItem> ExtraCharacters;  // one or two, to be merged into the main one
};

// Merges cards and shows the result. It closes automatically if the merge is refused, otherwise with a tap once everything has been shown.
class CharacterMergeResultWindow final : public ModalWindow,
                                         public IWindowWithParameters<CharacterMergeResultWindowParameters>,
                                         public IBackRequestHandler {
public:
    void Inject(Characters::CharactersFacade& characters, const Rarity::RarityFacade& rarities)
    {
        characters_ = &characters;
        rarities_ = &rarities;
    }
    void SetParameters(const CharacterMergeResultWindowParameters& parameters) override { parameters_ = parameters; }
    void ProcessBackRequest() override {}

private:
    void OnWillShow() override
    {
        if (parameters_.MainCharacter) merging_.Start(this, &CharacterMergeResultWindow::ShowMerging, parameters_);  // null in the viewer
    }
    void OnWillHide() override { merging_.End(); }

    Engine::Task<> ShowMerging(CharacterMergeResultWindowParameters cards);
    void Setup(const CharacterMergeResultWindowParameters& cards);

    Characters::CharactersFacade* characters_ = nullptr;
    const Rarity::RarityFacade* rarities_ = nullptr;
    CharacterMergeResultWindowParameters parameters_;
    Engine::LatestFlow merging_;

    Engine::Handle<CharacterItemController> _mainCharacterItem;
    Engine::Handle<CharacterItemController> _extraCharacterItemOne;
    Engine::Handle<CharacterItemController> _extraCharacterItemTwo;
    Engine::Handle<CardFigure> _figure;  // the result
    Engine::Handle<Label> _nameText;
    Engine::Handle<Label> _rarityText;
    Engine::Handle<CharacterMergeResultNewStatsView> _maxLevelStatView;
    Engine::Handle<CharacterMergeResultNewStatsView> _hpStatView;
    Engine::Handle<CharacterMergeResultNewStatsView> _damageStatView;
    Engine::Handle<Engine::Animation> _animation;
    Engine::Handle<AnimationCallback> _turnsIntoResult;  // called by the merge's clip at that moment
    Engine::Handle<Engine::Object> _continueText;
    Engine::Handle<Engine::Button> _continueButton;

public:
    FIELDS_OF(ModalWindow, CharacterMergeResultWindow, _mainCharacterItem, _extraCharacterItemOne, _extraCharacterItemTwo, _figure,
              _nameText, _rarityText, _maxLevelStatView, _hpStatView, _damageStatView, _animation, _turnsIntoResult, _continueText,
              _continueButton)
};

}  // namespace Tarnwick::Pellaro::UI
