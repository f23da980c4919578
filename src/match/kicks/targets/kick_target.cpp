/*
 * Keeps track of which characters aim at a target and ranks targets by how well they lie in a
 * kick's direction. The ranking compares dot products, so a target straight ahead beats one off to
 * the side.
 */
#include "match/kicks/targets/kick_target.h"

#include "framework/log/log.h"
#include "toolkit/math/vectors.h"

#include <glm/geometric.hpp>

#include <algorithm>

namespace Tarnwick::Pellaro::Ingame {

namespace {
// The closer the target is to the direction, the greater. A target at the same place lies in every direction.
float Closeness(Engine::Vector3 target, Engine::Vector3 from, Engine::Vector3 direction)
{
    auto way = DirectionTo(from, target);
    return way == Engine::Vector3(0) ? glm::length(direction) : glm::dot(direction, way);
}
}  // namespace

void KickTarget::RegisterInterested(IngameCharacterFacade& character)
{
    // Both errors are just logged: an inactive target still takes the character, while a second
    // registration leaves the list unchanged.
    if (!IsActive()) Halvene::Log::Error("Target is inactive, that should not happened!");
    if (std::ranges::find(targetedBy_, &character) == targetedBy_.end()) targetedBy_.push_back(&character);
    else Halvene::Log::Error("Already targeted by given value, that should not happen!");
}

void KickTarget::UnregisterInterested(IngameCharacterFacade& character) { std::erase(targetedBy_, &character); }

bool KickTarget::IsComparedTargetBetter(const KickTarget& compared, Engine::Vector3 from, Engine::Vector3 direction) const
{
    // A tie is not better, so a caller that goes through a list this way stays with the earlier
    // target.
    return Closeness(compared.Position(), from, direction) > Closeness(Position(), from, direction);
}

bool IngameGoalKickTarget::IsComparedTargetBetter(const KickTarget& compared, Engine::Vector3 from, Engine::Vector3 direction) const
{
    auto* goal = dynamic_cast<const IngameGoalKickTarget*>(&compared);
    // The moveable target of a goal never beats another goal target, however well it lies;
    // anything that isn't a goal target fails the cast and is ranked by direction as usual.
    return !(goal && goal->IsMoveable()) && KickTarget::IsComparedTargetBetter(compared, from, direction);
}

}  // namespace Tarnwick::Pellaro::Ingame
