#pragma once
#include <string>
#include <vector>

namespace Tarnwick::Pellaro::Outfits {

using Wearable = std::string;                   // a piece, as Dresser knows it: "headwear_r_03", "kit_home"
using OutfitPartsData = std::vector<Wearable>;  // a whole look; later pieces cover earlier ones

inline std::string SlotOf(std::string_view piece) { return std::string(piece.substr(0, piece.find('_'))); }  // "headwear"

// A dressed figure that a Photo shows as an icon.
struct FigurePicture {
    std::string View;
    OutfitPartsData Pieces;
    bool operator==(const FigurePicture&) const = default;
};

}  // namespace Tarnwick::Pellaro::Outfits
