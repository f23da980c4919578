/*
 * Keeps one place of the team in step with its card. Follow first shows the card at rest; the
 * entrance plays only when the card changes later.
 */
#include "screens/team/team_slot_controller.h"

#include "screens/characters/character_details_window.h"

namespace Tarnwick::Pellaro::UI {

void TeamSlotController::Follow(Engine::Subscriptions& shown)
{
    Refresh();
    // There may be no slot for this type; the place then shows what Refresh found and follows
    // nothing.
    if (auto* slot = team_->TryGetSlot(_characterType)) slot->Card.Subscribe({shown, this, &TeamSlotController::ShowNewCharacter});
}

void TeamSlotController::Refresh()
{
    auto card = team_->TryGetCharacterItemForTeamSlot(_characterType);
    for (auto* clips : Entrance()) clips->Pose("Show", clips->Length("Show"));  // the last entrance may have been interrupted
    _plate->GetObject().SetActive(card != nullptr);
    _figure->GetObject().SetActive(card != nullptr);
    if (!card) return;
    _figure->Show(*card);
    _plate->Setup(card);
    _plate->OnItemClicked().Join({this, &TeamSlotController::OpenDetails});
}

void TeamSlotController::ShowNewCharacter()
{
    Refresh();
    // An empty place has no entrance. The restart comes after Refresh, which has just put both
    // clips at their end.
    if (!_plate->GetObject().IsActiveSelf()) return;
    for (auto* clips : Entrance()) clips->Restart("Show");
}

void TeamSlotController::OpenDetails(CharacterItemController& plate)
{
    ui_->ShowWindow<CharacterDetailsWindow>({.Card = plate.ItemFacade().Value()});
}

}  // namespace Tarnwick::Pellaro::UI
