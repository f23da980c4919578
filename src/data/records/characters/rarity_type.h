// The rarities of characters and outfits. Their numbers are stored, and are not in order.
#pragma once
#include "engine/description/names.h"

namespace Tarnwick::Pellaro {

enum class RarityType {
    None = 0,
    Common = 19713,
    Rare = 12397,
    Epic = 9890,
    Legendary = 13323,
    Legendary1 = 29069,
    Legendary2 = 73019,
    Platinum = 21619,
    Platinum1 = 46774,
    Platinum2 = 59613,
    Platinum3 = 42122,
    Titanium = 57132,
    Titanium1 = 18259,
    Titanium2 = 63842,
    Titanium3 = 22004,
    Titanium4 = 34461,
    Ultra = 31400,
    Ultra1 = 83436,
    Ultra2 = 63360,
    Ultra3 = 21731,
    Ultra4 = 50722,
    Ultra5 = 93345
};
ENUMERATORS(RarityType, None, Common, Rare, Epic, Legendary, Legendary1, Legendary2, Platinum, Platinum1, Platinum2, Platinum3, Titanium,
            Titanium1, Titanium2, Titanium3, Titanium4, Ultra, Ultra1, Ultra2, Ultra3, Ultra4, Ultra5)

}  // namespace Tarnwick::Pellaro
