/*
 * Adds the component types of the outfit screens to the shared vocabulary; OutfitController is
 * known through the header of OutfitsController.
 */
#include "engine/templates/vocabulary.h"
#include "screens/outfits/character_customization_window.h"
#include "screens/outfits/outfits_controller.h"

namespace Tarnwick::Pellaro {

using namespace UI;

void AddScreensOutfitsWords()
{
    Engine::Vocabulary::Known().Add<CharacterCustomizationWindow, OutfitsController, OutfitController, OutfitsIndicatorController>();
}

}  // namespace Tarnwick::Pellaro
