// The kinds of team characters: by place on the pitch, by nature and by build.
#pragma once
#include "engine/description/names.h"

namespace Tarnwick::BackendModel::Characters {

enum class CharacterType { None = 0, Goalkeeper = 9812, Defender = 67512, MidfielderLeft = 92611, MidfielderRight = 1298 };
ENUMERATORS(CharacterType, None, Goalkeeper, Defender, MidfielderLeft, MidfielderRight)

enum class CharacterNature { None = 0, Aggressive = 10283, Neutral = 10982, Defensive = 78912 };
ENUMERATORS(CharacterNature, None, Aggressive, Neutral, Defensive)

enum class CharacterBodyType { None = 0, Hero = 89091, Regular = 12471, Muscular = 65210, Skinny = 45299, Fat = 90181, Dummy = 12141 };
ENUMERATORS(CharacterBodyType, None, Hero, Regular, Muscular, Skinny, Fat, Dummy)

}  // namespace Tarnwick::BackendModel::Characters
