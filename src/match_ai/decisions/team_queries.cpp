/*
 * Finds out which teammates a figure can pass to, by measuring distances and testing whether an
 * opponent stands in the lane between them. Each search starts from IsPassTarget, which leaves out
 * the figure itself, and then adds its own demands. Nothing is stored, so a call judges the
 * positions of that moment.
 */
#include "match_ai/decisions/team_queries.h"

#include "match/character/team_members.h"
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
    return &teammate != &mind.character && IsFieldPlayer(teammate);
}

bool HasTeammates(const Mind& mind)
{
    return std::ranges::any_of(mind.team.members, [&](auto* member) { return IsPassTarget(mind, *member); });
}

bool IsOpponentBlockingPass(const Mind& mind, const IngameCharacterFacade& teammate)
{
    auto way = teammate.Position() - mind.Position();
    float length = glm::length(way);
    // Two figures on one spot have no direction between them, and dividing by the length would
    // fail.
    if (length == 0) return false;
    auto direction = way / length, side = PerpendicularRight(direction);
    return std::ranges::any_of(mind.opponents.members, [&](auto* opponent) {
        if (!IsFieldPlayer(*opponent)) return false;
        auto offset = opponent->Position() - mind.Position();
        float along = glm::dot(offset, direction), aside = std::abs(glm::dot(offset, side));
        // With a pass of 4 metres and a range of 0.5, an opponent blocks from 0 to 4 metres along
        // the line and up to 0.25 to either side.
        return along >= 0 && along <= length && aside <= mind.match.settings.OpponentBlockingDetectionRange / 2;
    });
}

IngameCharacterFacade* FindBetterPositionedTeammate(const Mind& mind)
{
    constexpr float BetterPositionedTeammateMinDistance = 1.5f;
    float ownDistance = GetDistanceToGoal(mind, mind.character);
    return FindNearest(mind.team, mind.AttackedGoal().Position(), [&](auto& teammate) {
        if (!IsPassTarget(mind, teammate) || teammate.HasStun().Value()) return false;
        float passLength = glm::distance(mind.Position(), teammate.Position());
        if (passLength < mind.match.settings.MinPassDistance || passLength > mind.match.settings.MaxPassDistance) return false;
        // From 8 metres away, a teammate at 6.5 qualifies and one at 7 does not.
        bool isBetter = ownDistance - GetDistanceToGoal(mind, teammate) >= BetterPositionedTeammateMinDistance;
        return isBetter && !IsOpponentBlockingPass(mind, teammate);
    });
}

IngameCharacterFacade* FindFreeHero(const Mind& mind)
{
    auto* hero = mind.team.hero;
    if (!hero || !IsPassTarget(mind, *hero)) return nullptr;
    // Unlike FindBetterPositionedTeammate, this asks for no least distance and ignores a stun.
    bool isNear = glm::distance(mind.Position(), hero->Position()) <= mind.match.settings.MaxPassDistance;
    return isNear && !IsOpponentBlockingPass(mind, *hero) ? hero : nullptr;
}

IngameCharacterFacade* FindClosestTeammate(const Mind& mind)
{
    float ownDistance = GetDistanceToGoal(mind, mind.character);
    auto isTarget = [&](auto& teammate) { return IsPassTarget(mind, teammate); };
    auto isAhead = [&](auto& teammate) { return isTarget(teammate) && GetDistanceToGoal(mind, teammate) < ownDistance; };
    auto* ahead = FindNearest(mind.team, mind.Position(), isAhead);
    // Range, stun and blockers don't count here, so the result is null only if there is no pass
    // target at all.
    return ahead ? ahead : FindNearest(mind.team, mind.Position(), isTarget);
}

}  // namespace Tarnwick::Pellaro::Ingame
