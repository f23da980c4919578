/*
 * Dresses the preview before subscribing, so that opening the window plays no clip and only later
 * changes run TryOn.
 */
#include "screens/outfits/character_customization_window.h"

#include "toolkit/animation/clips.h"

namespace Tarnwick::Pellaro::UI {

void CharacterCustomizationWindow::OnWillShow()
{
    Dress();
    club_->OnOutfitChanged().Subscribe({shown_, this, &CharacterCustomizationWindow::TryOn});
}

void CharacterCustomizationWindow::TryOn()
{
    Dress();
    PlayOnce(_animation, "TryOn").Forget();
}

}  // namespace Tarnwick::Pellaro::UI
