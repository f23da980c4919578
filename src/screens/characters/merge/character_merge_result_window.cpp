/*
 * Plays a merge from the first clip to the tap that closes the window. Setup fills the views from
 * the cards as they are before the merge. ShowMerging then runs the merge and the opening clip
 * side by side and goes on to the result only if the merge succeeds; either way it ends by hiding
 * the window.
 */
#include "screens/characters/merge/character_merge_result_window.h"

#include "toolkit/canvas/button_waits.h"

namespace Tarnwick::Pellaro::UI {

void CharacterMergeResultNewStatsView::SetValues(int left, int right)
{
    _leftValueText->SetTextDirectly(std::to_string(left));
    _rightValueText->SetTextDirectly(std::to_string(right));
    // Left 120 and right 150 gives the grown color; 120 and 120 takes the left color, which also
    // undoes a color from an earlier merge.
    _rightValueText->SetColor(right > left ? _grownColor : _leftValueText->GetColor());
}

void CharacterMergeResultWindow::Setup(const CharacterMergeResultWindowParameters& cards)
{
    auto& main = *cards.MainCharacter;
    _continueText->SetActive(false);
    _mainCharacterItem->Setup(cards.MainCharacter);
    _extraCharacterItemOne->Setup(cards.ExtraCharacters.at(0));
    _extraCharacterItemTwo->GetObject().SetActive(cards.ExtraCharacters.size() == 2);
    if (cards.ExtraCharacters.size() == 2) _extraCharacterItemTwo->Setup(cards.ExtraCharacters[1]);
    _figure->Show(main);

    auto& rarity = rarities_->GetRarityData(RarityExtensions::GetNextRarity(main.Rarity()));
    _nameText->SetTextDirectly(main.DisplayName());
    _rarityText->SetText(rarity.DisplayName);
    for (auto& text : {_nameText, _rarityText}) text->SetColor(rarity.Color);

    auto now = main.GetCurrentLevelData(), next = main.GetNextRarityLevelData();
    // Level numbers are shown one higher than they are stored: 9 appears as 10.
    _maxLevelStatView->SetValues(main.GetMaxLevelNumber() + 1, main.GetNextRarityMaxLevelNumber() + 1);
    _hpStatView->SetValues(now.HpBonus.Value, next.HpBonus.Value);
    _damageStatView->SetValues(now.DamageBonus.Value, next.DamageBonus.Value);
}

Engine::Task<> CharacterMergeResultWindow::ShowMerging(CharacterMergeResultWindowParameters cards)
{
    // Has to come before the merge starts: the old and new values are both worked out from the
    // main card, which the merge changes.
    Setup(cards);
    std::string number = cards.ExtraCharacters.size() == 2 ? "ThreeCards" : "TwoCards";
    auto show = Engine::PlayToEnd(_animation, number + "Show");
    auto merge = characters_->TryMergeCharacters(cards.MainCharacter, cards.ExtraCharacters);
    co_await show;
    // The waiting clip is needed only if the merge outlasts the opening clip.
    if (!merge.IsCompleted()) _animation->Play(number + "Wait");
    if (co_await merge) {
        auto fight = Engine::PlayToEnd(_animation, number + "Merge");
        // The main tile keeps its old look until the clip reports this moment, and the second
        // Setup then shows the merged card.
        co_await _turnsIntoResult->WaitForCallback({});
        _mainCharacterItem->Setup(cards.MainCharacter);
        co_await fight;
        _animation->Play("Result");
        _continueText->SetActive(true);
        co_await WaitForClick(_continueButton, {});
    }
    Hide().Forget();
}

}  // namespace Tarnwick::Pellaro::UI
