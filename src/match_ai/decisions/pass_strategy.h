#pragma once
#include "engine/description/names.h"

namespace Tarnwick::Pellaro::Ingame {

enum class AiPassStrategy {
    None = 0,
    PassToHero = 83423,  // preferred to all others
    PassToCharacter = 73250
};
ENUMERATORS(AiPassStrategy, None, PassToHero, PassToCharacter)

}  // namespace Tarnwick::Pellaro::Ingame
