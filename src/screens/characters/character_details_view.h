#pragma once
#include "engine/animation/animation.h"
#include "engine/canvas/graphics/image.h"
#include "meta/characters/rarity/rarity_facade.h"
#include "presentation/localization/label.h"
#include "screens/characters/card_figure.h"

namespace Tarnwick::Pellaro::UI {

using Halvene::UI::Label;

// What a card gives the team in health or in damage, now and before its last step.
class CharacterBonusView final : public Engine::Component {
public:
    void Setup(int now, int before, bool canGrow);
    void HidePrevious() { _prevDisplay->SetActive(false); }  // which a clip may have left

private:
    Engine::Handle<Label> _bonusText;
    Engine::Handle<Engine::Object> _prevDisplay;
    Engine::Handle<Label> _prevBonusText;
    Engine::Handle<Label> _diffBonusText;
    Engine::Handle<Engine::Object> _upgradeArrow;

public:
    FIELDS(CharacterBonusView, _bonusText, _prevDisplay, _prevBonusText, _diffBonusText, _upgradeArrow)
};

// Who a card is, and how far he has come.
class CharacterDetailsView final : public Engine::Component {
public:
    using Card = Characters::CharacterItemFacade;
    using Statistics = Characters::CharacterStatisticsData;

    void SetupPerson(const Card& card, const Rarity::RarityData& rarity, const Characters::CharacterNatureData& nature);
    void SetupLevel(const Card& card);
    void SetupBonuses(const Statistics& now, const Statistics& before, bool canUpgrade);
    Engine::Task<> LevelUpAsync(const Card& card, Statistics now, Statistics before);  // until he has shown it

private:
    Engine::Handle<Engine::Animation> Clips() const { return GetObject().Find<Engine::Animation>(); }

    Engine::Handle<CardFigure> _figure;
    Engine::Handle<Label> _nameText;
    Engine::Handle<Label> _prevLevelText;
    Engine::Handle<Label> _levelText;
    Engine::Handle<Label> _maxLevelText;
    Engine::Handle<Engine::Image> _rarityTitleBgImage;
    Engine::Handle<Label> _rarityNameText;
    Engine::Handle<Engine::Image> _natureIconImage;
    Engine::Handle<Label> _natureNameText;
    Engine::Handle<Label> _natureDescriptionText;
    Engine::Handle<CharacterBonusView> _hp;
    Engine::Handle<CharacterBonusView> _damage;

public:
    FIELDS(CharacterDetailsView, _figure, _nameText, _prevLevelText, _levelText, _maxLevelText, _rarityTitleBgImage, _rarityNameText,
           _natureIconImage, _natureNameText, _natureDescriptionText, _hp, _damage)
};

}  // namespace Tarnwick::Pellaro::UI
