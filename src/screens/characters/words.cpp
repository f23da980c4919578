/*
 * Adds the component types of the character screens to the engine's vocabulary, the windows
 * together with the views they are built from.
 */
#include "engine/templates/vocabulary.h"
#include "screens/characters/character_details_window.h"
#include "screens/characters/merge/character_merge_result_window.h"
#include "screens/characters/merge/characters_merge_window.h"

namespace Tarnwick::Pellaro {

using namespace UI;

void AddScreensCharactersWords()
{
    // Held by reference, so the types go into the shared vocabulary and not into a copy.
    auto& words = Engine::Vocabulary::Known();
    words.Add<CharacterItemController, CharacterTypeController>();
    words.Add<CharacterTrainingBooksController, CharacterTrainingBookController, CharacterTrainingBookPartController>();
    words.Add<CharacterDetailsWindow, CharacterDetailsView, CharacterBonusView, CardFigure>();
    words.Add<CharactersMergeWindow, CharactersMergeSlotsController, CharactersMergeSlotView>();
    // Types are added, not instances: one entry covers all three stat views.
    words.Add<CharacterMergeResultWindow, CharacterMergeResultNewStatsView>();
}

}  // namespace Tarnwick::Pellaro
