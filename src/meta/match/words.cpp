/*
 * Makes the match installer known to the vocabulary of scenes and templates.
 */
#include "engine/templates/vocabulary.h"
#include "meta/match/match_installer.h"

namespace Tarnwick::Pellaro {

void AddMetaMatchWords() { Engine::Vocabulary::Known().Add<Match::MatchInstaller>(); }

}  // namespace Tarnwick::Pellaro
