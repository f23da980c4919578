#include "match/presentation/words.h"

#include "engine/templates/vocabulary.h"
#include "match/presentation/crowd.h"

namespace Tarnwick::Pellaro {

void AddMatchShowWords()
{
    // a line for each folder with components
    Engine::Vocabulary::Known().Add<Ingame::Presentation::Crowd>();
}

}  // namespace Tarnwick::Pellaro
