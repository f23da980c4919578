#include "engine/templates/vocabulary.h"
#include "meta/tournament/tournament_installer.h"

namespace Tarnwick::Pellaro {

void AddMetaTournamentWords()
{
    auto& known = Engine::Vocabulary::Known();
    known.Add<Tournament::TournamentInstaller>();
    known.Add<Tournament::IngameTournamentInstaller>();
}

}  // namespace Tarnwick::Pellaro
