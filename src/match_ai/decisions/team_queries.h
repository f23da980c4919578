// What somebody with the ball wants to know of both teams.
#pragma once
#include "match_ai/minds/mind.h"

namespace Tarnwick::Pellaro::Ingame {

// Whether he could pass to this one at all: goalkeepers stay out of it.
bool IsPassTarget(const Mind& mind, const IngameCharacterFacade& teammate);
bool HasTeammates(const Mind& mind);

// Whether an opponent stands in the way. Goalkeepers do not.
bool IsOpponentBlockingPass(const Mind& mind, const IngameCharacterFacade& teammate);

// The one nearest to the other goal whom a pass would reach, if he stands clearly better there; or none.
IngameCharacterFacade* FindBetterPositionedTeammate(const Mind& mind);

// The hero when a pass would reach him; or none.
IngameCharacterFacade* FindFreeHero(const Mind& mind);

// The nearest one, if possible of those nearer to the other goal; or none.
IngameCharacterFacade* FindClosestTeammate(const Mind& mind);

}  // namespace Tarnwick::Pellaro::Ingame
