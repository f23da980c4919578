/*
 * Adds the shop's installer to the engine's shared vocabulary of known types.
 */
#include "engine/templates/vocabulary.h"
#include "meta/shop/shop_installer.h"

namespace Tarnwick::Pellaro {

void AddMetaShopWords() { Engine::Vocabulary::Known().Add<Shop::ShopInstaller>(); }

}  // namespace Tarnwick::Pellaro
