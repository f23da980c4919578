/*
 * Fills a talent's slot and switches its parts to match its state.
 */
#include "screens/talents/talent_slot_controller.h"

namespace Tarnwick::Pellaro::UI {

void TalentSlotController::Setup(const Talents::TalentFacade& talent)
{
    talent_ = &talent;
    for (auto& icon : _icons) icon->SetSprite(talent.Icon());
}

void TalentSlotController::Show(TalentState state)
{
    _unlockedElement->SetActive(state == TalentState::Learned);
    _lockedElement->SetActive(state != TalentState::Learned);
    // Shut and Open both look locked, but only Shut has the lock and hides the bonus.
    _lockElement->SetActive(state == TalentState::Shut);
    if (_bonus) _bonus->SetActive(state != TalentState::Shut);
    if (state == TalentState::Next) _toUnlockIndicator->SetAnimated(true);
    else _toUnlockIndicator->SetInstant(false);
}

}  // namespace Tarnwick::Pellaro::UI
