/*
 * Makes the dresser, the photo and the outfits installer known to the vocabulary of scenes and
 * templates.
 */
#include "engine/templates/vocabulary.h"
#include "meta/outfits/dresser.h"
#include "meta/outfits/outfits_installer.h"
#include "meta/outfits/photo.h"

namespace Tarnwick::Pellaro {

void AddMetaOutfitsWords() { Engine::Vocabulary::Known().Add<Outfits::Dresser, Outfits::Photo, Outfits::OutfitsInstaller>(); }

}  // namespace Tarnwick::Pellaro
