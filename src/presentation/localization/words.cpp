/*
 * Makes templates create a UI::Label wherever they ask for an Engine::Text.
 */
#include "engine/templates/vocabulary.h"
#include "presentation/localization/label.h"

namespace Halvene {

void AddPresentationLocalizationWords() { Engine::Vocabulary::Known().Replace<Engine::Text, UI::Label>(); }

}  // namespace Halvene
