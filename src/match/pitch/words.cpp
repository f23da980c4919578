#include "match/pitch/words.h"

#include "engine/templates/vocabulary.h"
#include "match/pitch/crowd.h"

namespace Tarnwick::Pellaro::Ingame::Pitch {

void AddWords() { Engine::Vocabulary::Known().Add<Crowd>(); }

}  // namespace Tarnwick::Pellaro::Ingame::Pitch
