#include "match/presentation/words.h"

#include "engine/templates/vocabulary.h"
#include "match/presentation/crowd.h"

namespace Tarnwick::Pellaro::Ingame::Presentation {

void AddWords() { Engine::Vocabulary::Known().Add<Crowd>(); }

}  // namespace Tarnwick::Pellaro::Ingame::Presentation
