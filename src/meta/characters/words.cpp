/*
 * Registers the installers of the rarity, characters and team modules with the engine's vocabulary
 * in a single call.
 */
#include "engine/templates/vocabulary.h"
#include "meta/characters/cards/characters_installer.h"
#include "meta/characters/rarity/rarity_installer.h"
#include "meta/characters/team/team_installer.h"

namespace Tarnwick::Pellaro {

void AddMetaCharactersWords()
{
    Engine::Vocabulary::Known().Add<Rarity::RarityInstaller, Characters::CharactersInstaller, Team::TeamInstaller>();
}

}  // namespace Tarnwick::Pellaro
