/*
 * Declares the details part of a card's window and the small view it uses twice, for health and
 * for damage. The owner calls SetupPerson, SetupLevel and SetupBonuses to show a card at rest, and
 * LevelUpAsync after a successful upgrade. After that animation it calls SetupLevel and
 * SetupBonuses again to return to the resting state.
 */
#pragma once
#include "engine/animation/animation.h"
#include "engine/canvas/graphics/image.h"
#include "meta/characters/rarity/rarity_facade.h"
#include "presentation/localization/label.h"
#include "screens/characters/card_figure.h"

namespace Tarnwick::Pellaro::UI {

using Halvene::UI::Label;

// A card's bonus to the team's health or damage, now and before the last upgrade.
class CharacterBonusView final : public Engine::Component {
public:
    // Sets the previous value and the difference even when they are hidden, so a clip can reveal
    // them at any time. canGrow only switches the arrow.
    void Setup(int now, int before, bool canGrow);
    void HidePrevious() { _prevDisplay->SetActive(false); }  // a clip may have left it visible

private:
    Engine::Handle<Label> _bonusText;
    Engine::Handle<Engine::Object> _prevDisplay;
    Engine::Handle<Label> _prevBonusText;
    Engine::Handle<Label> _diffBonusText;
    Engine::Handle<Engine::Object> _upgradeArrow;

public:
    FIELDS(CharacterBonusView, _bonusText, _prevDisplay, _prevBonusText, _diffBonusText, _upgradeArrow)
};

// The character on a card, its level and its bonuses.
class CharacterDetailsView final : public Engine::Component {
public:
    using Card = Characters::CharacterItemFacade;
    using Statistics = Characters::CharacterStatisticsData;

    void SetupPerson(const Card& card, const Rarity::RarityData& rarity, const Characters::CharacterNatureData& nature);
    void SetupLevel(const Card& card);
    void SetupBonuses(const Statistics& now, const Statistics& before, bool canUpgrade);
    // The statistics are taken by value, so the coroutine has its own copies while it waits. The
    // card is a reference and must outlive the task.
    Engine::Task<> LevelUpAsync(const Card& card, Statistics now, Statistics before);  // ends when this has been shown

private:
    // Searched for at each call, not stored, so it is absent from the fields below.
    Engine::Handle<Engine::Animation> Clips() const { return GetObject().Find<Engine::Animation>(); }

    Engine::Handle<CardFigure> _figure;
    Engine::Handle<Label> _nameText;
    // Holds the level below the card's during LevelUpAsync, and the same level as _levelText after
    // SetupLevel.
    Engine::Handle<Label> _prevLevelText;
    Engine::Handle<Label> _levelText;
    Engine::Handle<Label> _maxLevelText;
    Engine::Handle<Engine::Image> _rarityTitleBgImage;
    Engine::Handle<Label> _rarityNameText;
    Engine::Handle<Engine::Image> _natureIconImage;
    Engine::Handle<Label> _natureNameText;
    Engine::Handle<Label> _natureDescriptionText;
    // Set up and reset together with _damage, so that both bonuses show the same moment.
    Engine::Handle<CharacterBonusView> _hp;
    Engine::Handle<CharacterBonusView> _damage;

public:
    FIELDS(CharacterDetailsView, _figure, _nameText, _prevLevelText, _levelText, _maxLevelText, _rarityTitleBgImage, _rarityNameText,
           _natureIconImage, _natureNameText, _natureDescriptionText, _hp, _damage)
};

}  // namespace Tarnwick::Pellaro::UI
