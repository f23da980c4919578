#pragma once
#include "engine/values/color.h"
#include "meta/player/boosts/boost_settings.h"

#include <vector>

namespace Tarnwick::Pellaro::Boosts {

// Boosts of one nature do similar things and share its colors.
struct BoostNatureData {
    BoostNature Nature{};
    Engine::Color MainColor;
    Engine::Color EffectsColor1, EffectsColor2;  // of the particles when one is chosen
    FIELDS(BoostNatureData, Nature, MainColor, EffectsColor1, EffectsColor2)
};

struct BoostsCatalog {
    std::vector<BoostSettings> Boosts;
    std::vector<BoostNatureData> NaturesData;
    FIELDS(BoostsCatalog, Boosts, NaturesData)
};

}  // namespace Tarnwick::Pellaro::Boosts
