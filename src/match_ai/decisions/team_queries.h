// What a figure with the ball needs to know about both teams.
#pragma once
#include "match_ai/minds/mind.h"

namespace Tarnwick::Pellaro::Ingame {

// Whether this teammate can receive passes at all: goalkeepers can't.
bool IsPassTarget(const Mind& mind, const IngameCharacterFacade& teammate);
bool HasTeammates(const Mind& mind);

// Whether an opponent other than the goalkeeper stands in the way.
bool IsOpponentBlockingPass(const Mind& mind, const IngameCharacterFacade& teammate);

// Of the teammates that a pass would reach and that are clearly nearer to the other goal, the nearest to it; or null.
IngameCharacterFacade* FindBetterPositionedTeammate(const Mind& mind);

// The hero if a pass would reach it, or null.
IngameCharacterFacade* FindFreeHero(const Mind& mind);

// The nearest teammate, preferably one that is nearer to the other goal; or null.
IngameCharacterFacade* FindClosestTeammate(const Mind& mind);

}  // namespace Tarnwick::Pellaro::Ingame
