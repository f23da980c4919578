/*
 * Fills the character's details from a card and plays the change after an upgrade. SetupPerson
 * covers what stays the same across levels; SetupLevel and SetupBonuses show the resting state.
 * LevelUpAsync puts the old and new values in place first, then plays the clip that reveals them.
 */
#include "screens/characters/character_details_view.h"

#include "screens/common/texts.h"
#include "toolkit/animation/clips.h"

namespace Tarnwick::Pellaro::UI {

namespace {
// Gives "+5" for 5, "+0" for 0 and "-2" for -2.
std::string WithSign(int bonus) { return fmt::format("{:+}", bonus); }
}  // namespace

// With 12 now and 9 before, the three texts are "+12", "+9" and "+3".
void CharacterBonusView::Setup(int now, int before, bool canGrow)
{
    _bonusText->SetTextDirectly(WithSign(now));
    _prevBonusText->SetTextDirectly(WithSign(before));
    _diffBonusText->SetTextDirectly(WithSign(now - before));
    _upgradeArrow->SetActive(canGrow);
}

void CharacterDetailsView::SetupPerson(const Card& card, const Rarity::RarityData& rarity, const Characters::CharacterNatureData& nature)
{
    _figure->Show(card);
    _nameText->SetTextDirectly(card.DisplayName());
    _rarityTitleBgImage->SetSprite(rarity.LabelBackground);
    _rarityNameText->SetText(rarity.DisplayName);
    _natureIconImage->SetSprite(nature.Icon);
    _natureNameText->SetText(nature.DisplayName);
    _natureNameText->SetColor(nature.Color);
    // A character type without a description in this nature gets an empty text.
    auto description = nature.NatureDescriptions.find(card.CharacterType());
    _natureDescriptionText->SetText(description == nature.NatureDescriptions.end() ? "" : description->second);
}

void CharacterDetailsView::SetupLevel(const Card& card)
{
    auto level = LevelText(card.Level().QtyValue());
    // Both labels get the same level, so it does not matter which of them a clip left visible.
    _prevLevelText->SetTextDirectly(level);
    _levelText->SetTextDirectly(level);
    _maxLevelText->SetTextDirectly("/" + LevelText(card.GetMaxLevelNumber()));
    _hp->HidePrevious();
    _damage->HidePrevious();
}

void CharacterDetailsView::SetupBonuses(const Statistics& now, const Statistics& before, bool canUpgrade)
{
    _hp->Setup(now.HpBonus.Value, before.HpBonus.Value, canUpgrade);
    _damage->Setup(now.DamageBonus.Value, before.DamageBonus.Value, canUpgrade);
}

Engine::Task<> CharacterDetailsView::LevelUpAsync(const Card& card, Statistics now, Statistics before)
{
    SetupBonuses(now, before, true);
    _levelText->SetTextDirectly(LevelText(card.Level().QtyValue()));
    _prevLevelText->SetTextDirectly(LevelText(card.Level().QtyValue() - 1));
    co_await Engine::PlayToEnd(Clips(), "LevelUp");
    // Not awaited: the caller goes on as soon as "LevelUp" has ended, while this clip still plays.
    PlayOnce(Clips(), "LevelUpFinish").Forget();
}

}  // namespace Tarnwick::Pellaro::UI
