#pragma once
#include <string>
#include <vector>

namespace Tarnwick::Pellaro::Outfits {

using Wearable = std::string;                   // a piece, as Dresser knows it: "headwear_r_03", "kit_home"
using OutfitPartsData = std::vector<Wearable>;  // a whole look; later pieces cover earlier ones

}  // namespace Tarnwick::Pellaro::Outfits
