/*
 * Turns the positions of other figures into forces on this one. Each Act decides whom to react to,
 * if anyone, and Avoid, AttractTo or Mark adds the resulting force to mind.model.CurrentForces.
 * AttractTo and Mark do not read that sum, but Avoid does, so it reacts only to forces added
 * before it runs. Nothing is remembered here between steps; every choice is made afresh from the
 * positions.
 */
#include "match_ai/steering/characters_forces.h"

#include "match/character/team_members.h"
#include "toolkit/math/floats.h"
#include "toolkit/math/vectors.h"

#include <glm/geometric.hpp>

namespace Tarnwick::Pellaro::Ingame {

using Engine::Vector3;

void BoidAvoidCharactersAction::Avoid(Mind& mind, const MatchTeam& team) const
{
    constexpr float reach = 3, cosineOfCone = 0.76604444f;  // metres, and 40 degrees to either side
    // Read once before the loop, so a push added for one figure does not change the way by which
    // the next is judged.
    auto way = mind.model.CurrentForces.Sum();
    float wayLength = glm::length(way);
    if (wayLength < predictedMagnitudeThresholdToIgnore) return;
    if (wayLength == 0) way = mind.character.FacingDirection(), wayLength = 1;
    auto position = mind.Position();
    for (auto* other : team.members) {
        auto offset = other->Position() - position;
        float square = glm::dot(offset, offset);
        // The team may be the figure's own, so it must skip itself. A square of 0 would also make
        // the division by distance below fail.
        if (square > reach * reach || square == 0 || other == &mind.character || !other->Enabled()) continue;
        if (&team == &mind.opponents && other->HasBall().Value()) continue;
        float distance = std::sqrt(square);
        // The dot product is distance * wayLength * cosine, so no angle is needed. Offset (1, 0,
        // 1) and way (0, 0, 2) give 2 against 0.766 * 1.414 * 2 = 2.17: at 45 degrees, the other
        // is skipped.
        if (glm::dot(offset, way) < cosineOfCone * distance * wayLength) continue;
        bool isLeftOfWay = offset.z * way.x > offset.x * way.z;
        auto side = isLeftOfWay ? PerpendicularLeft(offset) : PerpendicularRight(offset);
        mind.model.CurrentForces.Add(forceCase, side * (mind.GetForceStrength(forceCase, distance) / distance));
    }
}

void BoidHandleAttractToCharactersAction::AttractTo(Mind& mind, const IngameCharacterFacade& other) const
{
    constexpr float nearest = 1, farthest = 6;  // metres ahead of the other figure
    float distance = glm::distance(mind.Position(), other.Position());
    float timeToReach = distance / mind.character.GetMoveVelocity();
    bool isLeftAlone = IsLeftAloneWithBall(other, mind.Now());
    // FrameVelocity is per step, hence the division. If the other runs 3 metres per second and is
    // 0.8 seconds away, the lead is 1 + 3 * 0.8 = 3.4 metres; at 4 seconds, 13 is cut to 6.
    float lead = isLeftAlone ? 0 : std::min(nearest + other.FrameVelocity() / MatchSteps::Duration * timeToReach, farthest);
    auto seen = mind.match.characters.GetCharacterPose(other, 1 - other.MoveDiversity());
    auto way = DirectionTo(mind.Position(), seen.Position + seen.FacingDirection * lead);
    mind.model.CurrentForces.Add(forceCase, way * mind.GetForceStrength(forceCase, distance));
}

void BoidHandleOppWithoutBallAction::Act(Mind& mind) const
{
    constexpr float nearEnough = 0.8f;
    auto* nearest = FindNearest(mind.opponents, mind.OwnGoal().Position(), [&](auto& opponent) {
        if (!opponent.Enabled() || opponent.HasBall().Value()) return false;
        float distance = glm::distance(mind.Position(), opponent.Position());
        // Tested within the search, so an opponent already reached, or too far off to exert a
        // force, gives way to the next one instead of leaving the figure without a target.
        return distance >= nearEnough && mind.GetForceStrength(forceCase, distance) > 0;
    });
    if (nearest) AttractTo(mind, *nearest);
}

namespace {
// How well a figure can press the carrier: the nearer the better, and twice as well from the goal's side.
float GetPressScore(const Mind& mind, const IngameCharacterFacade& member, const IngameCharacterFacade& carrier, float range)
{
    auto goal = mind.OwnGoal().Position();
    // Beyond the range the score stays 0, even doubled. With a range of 10, a figure 4 metres away
    // scores 6, or 12 from the goal's side.
    float score = std::max(range - glm::distance(member.Position(), carrier.Position()), 0.0f);
    return glm::distance(member.Position(), goal) < glm::distance(carrier.Position(), goal) ? score * 2 : score;
}
}  // namespace

void BoidBotHandleOppWithBallAction::Act(Mind& mind) const
{
    constexpr float nearEnough = 0.5f, equal = 0.01f;
    auto* carrier = FindCarrier(mind.opponents);
    if (!carrier || glm::distance(mind.Position(), carrier->Position()) < nearEnough) return;
    if (IsLeftAloneWithBall(*carrier, mind.Now())) {  // the selected figure takes the ball, the others keep out of its way
        if (mind.character.IsSelected().Value()) AttractTo(mind, *carrier);
        return;
    }
    float range = mind.model.AiConfig->GetForceData(forceCase).RangeMax;
    float own = GetPressScore(mind, mind.character, *carrier, range);
    // Each figure decides this for itself, without telling the others. The tolerance lets two with
    // nearly equal scores, such as 6 and 6.005, both press rather than have one give way over a
    // trifle.
    for (auto* member : mind.team.members)
        if (member != &mind.character && IsFieldPlayer(*member) && GetPressScore(mind, *member, *carrier, range) > own + equal) return;
    AttractTo(mind, *carrier);
}

void BoidHandleOurWithBallAction::Act(Mind& mind) const
{
    if (auto* carrier = FindCarrier(mind.team); carrier && carrier != &mind.character) AttractTo(mind, *carrier);
}

void BoidHandleOppHeroActionBase::Mark(Mind& mind, BoidForceCase forceCase)
{
    constexpr float nearEnough = 0.5f;
    auto& settings = mind.match.settings;
    auto hero = mind.opponents.hero->Position(), goal = mind.OwnGoal().Position(), toGoal = DirectionTo(hero, goal);
    auto beforeGoal = goal - toGoal * settings.DefenderMarkingMinDistanceFromGoal;
    auto beforeHero = hero + toGoal * settings.DefenderMarkingMinDistanceFromHero;
    float distance = glm::distance(hero, beforeGoal);
    // A defender standing at beforeGoal gets 0 and heads for beforeHero; one at least as far from
    // it as the hero gets 1 and falls back to beforeGoal. If the hero itself stands at beforeGoal,
    // 1 avoids a division by zero.
    float share = distance > 0 ? std::min(glm::distance(mind.Position(), beforeGoal) / distance, 1.0f) : 1;
    auto place = beforeHero + (beforeGoal - beforeHero) * share;
    if (glm::distance(mind.Position(), place) <= nearEnough) return;
    mind.model.CurrentForces.Add(forceCase, DirectionTo(mind.Position(), place) * mind.GetForceStrength(forceCase, distance));
}

namespace {
bool MarksOppHero(const Mind& mind)
{
    // The check for a hero belongs here because Mark dereferences it without one; call Mark only
    // after this has returned true.
    return mind.character.PitchPosition().Role == CharacterRole::Defender && mind.opponents.data.IsPlayerTeam && mind.opponents.hero;
}
}  // namespace

void BoidBotDefenceHandleOppHeroAction::Act(Mind& mind) const
{
    if (MarksOppHero(mind) && !mind.team.isAttacking) Mark(mind, BoidForceCase::MarkHeroByDefenderInDefence);
}

void BoidInAttackHandleOppHeroAction::Act(Mind& mind) const
{
    if (!MarksOppHero(mind) || !mind.team.isAttacking || mind.PassToMe()) return;
    if (IsSameSign(mind.opponents.hero->Position().z, mind.OwnGoal().Position().z)) Mark(mind, BoidForceCase::MarkHeroByDefenderInAttack);
}

}  // namespace Tarnwick::Pellaro::Ingame
