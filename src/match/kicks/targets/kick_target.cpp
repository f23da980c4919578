#include "match/kicks/targets/kick_target.h"

#include "toolkit/math/vectors.h"

#include <glm/geometric.hpp>

#include <algorithm>

namespace Tarnwick::Pellaro::Ingame {

void KickTarget::RegisterInterested(IngameCharacterFacade& character, Engine::Vector2 inputPosition)
{
    targetedBy_.push_back({&character, inputPosition});
}

void KickTarget::UnregisterInterested(IngameCharacterFacade& character)
{
    std::erase_if(targetedBy_, [&](auto& source) { return source.Targeter == &character; });
}

bool KickTarget::IsComparedTargetBetter(const KickTarget& compared, Engine::Vector3 from, Engine::Vector3 direction) const
{
    return glm::dot(direction, DirectionTo(from, compared.Position())) > glm::dot(direction, DirectionTo(from, Position()));
}

bool IngameGoalKickTarget::IsComparedTargetBetter(const KickTarget& compared, Engine::Vector3 from, Engine::Vector3 direction) const
{
    auto* goal = dynamic_cast<const IngameGoalKickTarget*>(&compared);
    return !(goal && goal->IsMoveable()) && KickTarget::IsComparedTargetBetter(compared, from, direction);
}

}  // namespace Tarnwick::Pellaro::Ingame
