/*
 * Chooses whom a hero chases or where it stands. The chasing actions hand an opponent to
 * AttractTo, while the two GetPosition methods return a place to which the inherited Act draws the
 * figure. Only the attacking place is remembered between steps, in mind.variables.
 */
#include "match_ai/steering/hero_forces.h"

#include "match/character/team_members.h"
#include "toolkit/math/floats.h"
#include "toolkit/math/vectors.h"

#include <glm/common.hpp>
#include <glm/geometric.hpp>

namespace Tarnwick::Pellaro::Ingame {

using Engine::Vector3;

namespace {
constexpr float nearEnough = 0.8f;  // metres

bool IsLeftToHero(const Mind& mind, const IngameCharacterFacade& carrier)
{
    constexpr float reach = 2.5f;
    auto covers = [&](auto* member) { return member->Enabled() && glm::distance(member->Position(), carrier.Position()) <= reach; };
    auto first = std::ranges::find_if(mind.team.members, covers);
    // The search stops at the first member in reach. If that is the figure itself, the carrier is
    // still left to it.
    return first == mind.team.members.end() || *first == &mind.character;
}

const IngameCharacterFacade* FindWhomToChase(const Mind& mind)
{
    auto* carrier = FindCarrier(mind.opponents);
    if (carrier && IsLeftToHero(mind, *carrier)) return carrier;
    auto isFree = [&](auto& opponent) { return IsFieldPlayer(opponent) && &opponent != carrier; };
    auto* nearest = FindNearest(mind.opponents, mind.OwnGoal().Position(), isFree);
    // Without a free field player the opponents' hero is the last resort, and it may be null, so
    // the caller has to check.
    return nearest ? nearest : mind.opponents.hero;
}
}  // namespace

void BoidHeroHandleDefenceAction::Act(Mind& mind) const
{
    auto* chased = mind.character.IsHero().Value() ? FindWhomToChase(mind) : nullptr;
    if (chased && glm::distance(mind.Position(), chased->Position()) >= nearEnough) AttractTo(mind, *chased);
}

void BoidHeroHandleOppHeroWithBallAction::Act(Mind& mind) const
{
    auto* hero = mind.character.IsHero().Value() ? mind.opponents.hero : nullptr;
    if (hero && hero->HasBall().Value() && glm::distance(mind.Position(), hero->Position()) >= nearEnough) AttractTo(mind, *hero);
}

Vector3 HeroHandleBlockTheGoalPositionAction::GetPosition(Mind& mind) const
{
    auto& settings = mind.match.settings.HeroSettings;
    auto* ball = mind.match.balls.TryGetMainBall();
    auto goal = mind.OwnGoal().Position();
    // Its own position stands for nowhere to go: the inherited Act ignores a place nearer than its
    // threshold.
    if (!ball) return mind.Position();
    bool isNear = glm::distance(ball->Position(), goal) <= settings.BlockTheGoalBallFromGoalDistanceToGoForBall;
    return isNear ? ball->Position() : goal + DirectionTo(goal, ball->Position()) * settings.BlockTheGoalDistanceFromGoal;
}

Vector3 HeroHandleStayInAttackPositionAction::GetPosition(Mind& mind) const
{
    constexpr double timeBetweenPlaces = 2;
    auto& variables = mind.variables;
    auto* ball = mind.match.balls.TryGetMainBall();
    if (!ball) return mind.Position();
    // The place is kept until its time is up; a new random one in each step would make the hero
    // jitter.
    if (variables.timeToUpdateStayInAttackPosition > mind.Now()) return variables.stayInAttackPosition;
    variables.timeToUpdateStayInAttackPosition = mind.Now() + timeBetweenPlaces;

    auto& random = mind.Random();
    auto& height = mind.match.settings.HeroSettings.StayInAttackTargetHeightOnOppHalfNormalized;
    auto own = mind.OwnGoal().Position(), other = mind.AttackedGoal().Position();
    bool isBallOnOwnHalf = IsSameSign(own.z, ball->Position().z);
    // 0 is the own goal and 1 the other. With goals at z -30 and 30, a height of 0.7 gives 12,
    // shifted by up to 1.5 either way.
    float along = glm::mix(own.z, other.z, isBallOnOwnHalf ? height.Minimum() : height.Maximum()) + random.Between(-1.5f, 1.5f);
    // More often on the ball's side.
    float edge = mind.match.pitch.GetWidth() / 2, side = ball->Position().x < 0 ? -1.0f : 1.0f;
    // On a pitch 40 wide this runs from -8.5 to 18.5 before side mirrors it, so roughly two thirds
    // of the places lie on the ball's side.
    float across = glm::mix(-edge / 2, edge, random.Between(0.05f, 0.95f)) * side;
    return variables.stayInAttackPosition = {across, 0, along};
}

}  // namespace Tarnwick::Pellaro::Ingame
