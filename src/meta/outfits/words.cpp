#include "engine/templates/vocabulary.h"
#include "meta/outfits/dresser.h"
#include "meta/outfits/photo.h"

namespace Tarnwick::Pellaro {

void AddMetaOutfitsWords() { Engine::Vocabulary::Known().Add<Outfits::Dresser, Outfits::Photo>(); }

}  // namespace Tarnwick::Pellaro
