#include "match_ai/decisions/team_queries.h"

#include "toolkit/math/vectors.h"

#include <glm/geometric.hpp>

namespace Tarnwick::Pellaro::Ingame {

namespace {
float GetDistanceToGoal(const Mind& mind, const IngameCharacterFacade& character)
{
    return glm::distance(character.Position(), mind.AttackedGoal().Position());
}
}  // namespace

bool IsPassTarget(const Mind& mind, const IngameCharacterFacade& teammate)
{
    return &teammate != &mind.character && teammate.Enabled() && !teammate.IsGoalie();
}

bool HasTeammates(const Mind& mind)
{
    return std::ranges::any_of(mind.team.members, [&](auto* member) { return IsPassTarget(mind, *member); });
}

bool IsOpponentBlockingPass(const Mind& mind, const IngameCharacterFacade& teammate)
{
    auto way = teammate.Position() - mind.Position();
    float length = glm::length(way);
    if (length == 0) return false;
    auto direction = way / length, side = PerpendicularRight(direction);
    return std::ranges::any_of(mind.opponents.members, [&](auto* opponent) {
        if (opponent->IsGoalie() || !opponent->Enabled()) return false;
        auto offset = opponent->Position() - mind.Position();
        float along = glm::dot(offset, direction), aside = std::abs(glm::dot(offset, side));
        return along >= 0 && along <= length && aside <= mind.match.settings.OpponentBlockingDetectionRange / 2;
    });
}

IngameCharacterFacade* FindBetterPositionedTeammate(const Mind& mind)
{
    constexpr float BetterPositionedTeammateMinDistance = 1.5f;
    IngameCharacterFacade* best = nullptr;
    float bestDistance = 0, ownDistance = GetDistanceToGoal(mind, mind.character);
    for (auto* teammate : mind.team.members) {
        if (!IsPassTarget(mind, *teammate) || teammate->HasStun().Value()) continue;
        float passLength = glm::distance(mind.Position(), teammate->Position());
        if (passLength < mind.match.settings.MinPassDistance || passLength > mind.match.settings.MaxPassDistance) continue;
        float distance = GetDistanceToGoal(mind, *teammate);
        if (ownDistance - distance < BetterPositionedTeammateMinDistance || (best && distance >= bestDistance)) continue;
        if (!IsOpponentBlockingPass(mind, *teammate)) best = teammate, bestDistance = distance;
    }
    return best;
}

IngameCharacterFacade* FindFreeHero(const Mind& mind)
{
    auto* hero = mind.team.hero;
    if (!hero || !IsPassTarget(mind, *hero)) return nullptr;
    bool isNear = glm::distance(mind.Position(), hero->Position()) <= mind.match.settings.MaxPassDistance;
    return isNear && !IsOpponentBlockingPass(mind, *hero) ? hero : nullptr;
}

IngameCharacterFacade* FindClosestTeammate(const Mind& mind)
{
    IngameCharacterFacade *closest = nullptr, *closestAhead = nullptr;
    float least = 0, leastAhead = 0, ownDistance = GetDistanceToGoal(mind, mind.character);
    for (auto* teammate : mind.team.members) {
        if (!IsPassTarget(mind, *teammate)) continue;
        float distance = glm::distance(mind.Position(), teammate->Position());
        if (!closest || distance < least) closest = teammate, least = distance;
        bool isAhead = GetDistanceToGoal(mind, *teammate) < ownDistance;
        if (isAhead && (!closestAhead || distance < leastAhead)) closestAhead = teammate, leastAhead = distance;
    }
    return closestAhead ? closestAhead : closest;
}

}  // namespace Tarnwick::Pellaro::Ingame
