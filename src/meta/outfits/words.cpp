#include "meta/outfits/words.h"

#include "engine/templates/vocabulary.h"
#include "meta/outfits/dresser.h"
#include "meta/outfits/photo.h"

namespace Tarnwick::Pellaro::Outfits {

void AddWords() { Engine::Vocabulary::Known().Add<Dresser, Photo>(); }

}  // namespace Tarnwick::Pellaro::Outfits
