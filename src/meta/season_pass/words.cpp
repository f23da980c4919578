/*
 * Adds the season pass installer to the vocabulary of types the engine knows.
 */
#include "engine/templates/vocabulary.h"
#include "meta/season_pass/season_pass_installer.h"

namespace Tarnwick::Pellaro {

void AddMetaSeasonPassWords() { Engine::Vocabulary::Known().Add<SeasonPass::SeasonPassInstaller>(); }

}  // namespace Tarnwick::Pellaro
