#include "engine/templates/vocabulary.h"
#include "screens/characters/character_details_window.h"
#include "screens/characters/training_books.h"

namespace Tarnwick::Pellaro {

using namespace UI;

void AddScreensCharactersWords()
{
    auto& words = Engine::Vocabulary::Known();
    words.Add<CharacterItemController, CharacterTypeController>();
    words.Add<CharacterTrainingBooksController, CharacterTrainingBookController, CharacterTrainingBookPartController>();
    words.Add<CharacterDetailsWindow, CharacterDetailsView, CharacterBonusView, CardFigure>();
}

}  // namespace Tarnwick::Pellaro
