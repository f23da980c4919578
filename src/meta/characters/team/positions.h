// Who plays where and for which team: types that lineup, cards and matches share. Their numeric values are stored.
#pragma once
#include "data/records/characters/character_type.h"

#include <string>

namespace Tarnwick::Pellaro {

enum class TeamId { None = 0, TeamA = 45134, TeamB = 34677, TeamC = 90001 };  // TeamA is the player's
ENUMERATORS(TeamId, None, TeamA, TeamB, TeamC)

enum class CharacterRole { None = 0, Goalkeeper = 43124, Defender = 65334, Midfielder = 8912, Attacker = 89021 };
ENUMERATORS(CharacterRole, None, Goalkeeper, Defender, Midfielder, Attacker)

enum class CharacterSide { None = 0, Left = 90124, LeftCenter = 21466, Center = 63421, RightCenter = 85031, Right = 93119 };
ENUMERATORS(CharacterSide, None, Left, LeftCenter, Center, RightCenter, Right)

struct CharacterPosition {
    CharacterRole Role = CharacterRole::None;
    CharacterSide Side = CharacterSide::None;

    bool operator==(const CharacterPosition&) const = default;
    FIELDS(CharacterPosition, Role, Side)
};

inline constexpr CharacterPosition HeroPosition{CharacterRole::Attacker, CharacterSide::Center};

// Where a card of this type plays.
constexpr CharacterPosition PositionOf(BackendModel::Characters::CharacterType type)
{
    using enum BackendModel::Characters::CharacterType;
    switch (type) {
    case Goalkeeper:
        return {CharacterRole::Goalkeeper, CharacterSide::Center};
    case Defender:
        return {CharacterRole::Defender, CharacterSide::Center};
    case MidfielderLeft:
        return {CharacterRole::Midfielder, CharacterSide::Left};
    case MidfielderRight:
        return {CharacterRole::Midfielder, CharacterSide::Right};
    case None:
        break;
    }
    return HeroPosition;
}

}  // namespace Tarnwick::Pellaro
