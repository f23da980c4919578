/*
 * Fills a card's tile with its picture, rarity, type, level and bonuses, and lets others follow
 * which card it shows. Tiles are reused, so Setup first drops what was tied to the previous card,
 * then subscribes to the new one's level. Marks and parents can be changed separately afterwards.
 */
#include "screens/characters/character_item_controller.h"

#include "engine/canvas/controls/button.h"
#include "screens/common/texts.h"
#include "screens/common/views/placing.h"

namespace Tarnwick::Pellaro::UI {

void CharacterItemController::OnCreated() { GetObject().Get<Engine::Button>().clicked.Join({this, &CharacterItemController::TellClicked}); }

void CharacterItemController::Setup(Characters::CharacterItem card)
{
    // Without this, level changes of the previous card would still reach the tile.
    followed_.End();
    itemClicked_.emplace();
    SetMark(Mark::None);
    _iconImage->Take(card->Icon());
    ShowRarity(card->Rarity());
    _typeController->Setup(*card);
    if (_levelText) _levelText->SetText("lvl<size=50>{0}</size>", LevelText(card->Level().VisualQty().Value()));
    // Stored silently before subscribing, because the immediate first call of ShowBonuses reads
    // it. Listeners are told last, when the tile is complete.
    itemFacade_.SetSilent(card);
    card->Level().VisualQty().Subscribe({followed_, this, &CharacterItemController::ShowBonuses}, withCall);
    itemFacade_.ForceNotifySubscribers();
}

void CharacterItemController::ShowBonuses()
{
    auto level = itemFacade_.Value()->GetCurrentLevelData();
    _hpAmountText->SetTextDirectly(std::to_string(level.HpBonus.Value));
    _damageAmountText->SetTextDirectly(std::to_string(level.DamageBonus.Value));
}

void CharacterItemController::ShowRarity(RarityType rarity)
{
    auto& look = rarities_->GetRarityData(rarity);
    _rarityBgImage->SetSprite(look.CharacterCardBackground);
    _tierIcon->SetSprite(look.TierIcon);
    // A rarity without a tier icon hides the image instead of leaving it empty.
    _tierIcon->GetObject().SetActive(bool{look.TierIcon});
    if (_glow) _glow->SetColor(look.Color);
}

void CharacterItemController::SetMark(Mark mark)
{
    mark_ = mark;
    _overlayLock->SetActive(IsSetLocked());
    _overlayCheckmark->SetActive(IsSetInUse());
    _overlayRoot->SetActive(mark != Mark::None);
}

void CharacterItemController::SetParent(Engine::Object& place, bool getSizeFromParent)
{
    auto& rect = *GetTransform().Rect();
    // Remembered once, before the first resize, so that a tile enlarged to fit one parent can
    // return to its own size in the next.
    if (!ownSize_) ownSize_ = rect.Size();
    GetObject().SetParent(&place, Engine::Placement::KeepLocal);
    PlaceInMiddle(GetObject());
    rect.SetSize(getSizeFromParent ? place.GetTransform().Rect()->Size() : *ownSize_);
}

}  // namespace Tarnwick::Pellaro::UI
