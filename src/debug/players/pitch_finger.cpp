/*
 * Feeds the engine a simulated touch, frame by frame, in answer to a delayed view of the match.
 * Play takes a snapshot through Look, has Decide choose a way from an older one, and hands it to
 * Drag; a kick is made by LiftOff in the frame after the decision. Waits are measured with the
 * clock of steps_. The snapshots keep pointers to figures, so the figures must outlive them.
 */
#include "debug/players/pitch_finger.h"

#include "engine/window/input.h"
#include "engine/window/screen.h"
#include "match/character/ingame_character_facade.h"

#include <glm/gtx/rotate_vector.hpp>

namespace Tarnwick::Pellaro {

using Engine::Vector2;
using Engine::Vector3;

namespace {
constexpr double pauseAfterKick = 0.15;  // seconds, as the next one
constexpr double wobbleDuration = 0.5;
constexpr float dangerDistance = 1.6f;   // metres, as the next ones: an opponent to avoid
constexpr float pressedDistance = 1.8f;  // one that makes it pass
constexpr float tackleDistance = 1.2f;
constexpr float tackleChance = 0.1f;  // in each frame
constexpr float dodge = 1.2f;         // metres to the side, for each one ahead
constexpr float shortestPass = 2, longestPass = 6, passAdvantage = 1.5f;
constexpr float roomForPass = 0.5f;  // on each side of its path

// A way of no length becomes straight ahead along z, as dividing by 0 would give no usable
// direction.
Vector3 Unit(Vector3 way)
{
    way.y = 0;
    float length = glm::length(way);
    return length > 0 ? way / length : Vector3(0, 0, 1);
}
Vector3 Turned(Vector3 way, float degrees) { return glm::rotateY(way, glm::radians(degrees)); }
Vector3 AsideOf(Vector3 way) { return {way.z, 0, -way.x}; }
}  // namespace

PitchFinger::PitchFinger(Engine::Container& match, const FingerSkill& skill, std::uint64_t seed)
    : teams_(match.Resolve<Ingame::MatchTeams>()),
      balls_(match.Resolve<Ingame::BallsFacade>()),
      steps_(match.Resolve<Ingame::MatchSteps>()),
      input_(match.Resolve<InputFacade>()),
      match_(match.Resolve<Ingame::CurrentMatch>()),
      goal_(0, 0, match.Resolve<Ingame::PitchFacade>().GetMax().y),
      skill_(skill),
      random_(seed)
{
}

void PitchFinger::Play()
{
    // Looking comes before the early returns, so the history has no gaps while the finger is up.
    auto& sight = Look();
    auto* man = teams_.Get(TeamId::TeamA).selected;
    bool isIgnored = isDown_ && !input_.IsTouched();  // a window has opened meanwhile
    if (letsGo_ || isIgnored) return LiftOff();
    if (!man || steps_.Now() < nextTouch_) return;
    // The error is kept for half a second, so that the aim is off steadily and does not tremble.
    // For a beginner it is up to 25 degrees either way, and shots start at 4.5 to 6.5 metres.
    if (steps_.Now() >= nextWobble_) {
        nextWobble_ = steps_.Now() + wobbleDuration;
        wobble_ = random_.Between(-skill_.wobble, skill_.wobble);
        shotDistance_ = skill_.shotDistance + random_.Between(-1.0f, 1.0f);
    }
    auto intention = Decide(*man, sight);
    letsGo_ = intention.letsGo;  // in the next frame, since the last drag sets the ball's direction
    Drag(Turned(Unit(intention.way), wobble_));
}

void PitchFinger::LiftOff()
{
    // The release is reported at the last position, so it adds no movement to the drag, and only
    // if the finger was down.
    if (std::exchange(isDown_, false)) Engine::Input::Current().Report(0, Engine::Input::Current().Primary().position, false);
    letsGo_ = false;
    nextTouch_ = steps_.Now() + pauseAfterKick;
}

void PitchFinger::Drag(Vector3 way)
{
    auto size = Engine::Screen::Current().Size();
    Vector2 start = size * Vector2(0.5f, 0.25f);
    // The first report only puts the finger down. On a screen of 1000 by 2000 that is at (500,
    // 500), and a way of (0, 0, 1) then moves it to (500, 620).
    if (std::exchange(isDown_, true)) start += Vector2(way.x, way.z) * size.x * 0.12f;
    Engine::Input::Current().Report(0, start, true);
}

const PitchFinger::Sight& PitchFinger::Look()
{
    Sight now{.time = steps_.Now()};
    if (auto* ball = balls_.TryGetMainBall()) now.ball = ball->Position();
    for (auto& team : teams_)
        for (auto* figure : team.members) {
            if (!figure->Enabled()) continue;
            now.places.emplace_back(figure, figure->Position());
            if (figure->HasBall().Value()) now.holder = figure;
        }
    // The loop below leaves in front the newest snapshot that is old enough. At time 1.00 with a
    // delay of 0.35, times 0.60, 0.64 and 0.66 leave 0.64 there. Until the delay has passed, the
    // very first one stays.
    sights_.push_back(std::move(now));
    while (sights_.size() > 1 && sights_[1].time <= steps_.Now() - skill_.delay) sights_.pop_front();
    return sights_.front();
}

Vector3 PitchFinger::Sight::PlaceOf(const Figure& figure) const
{
    for (auto& [seen, place] : places)
        if (seen == &figure) return place;
    return figure.Position();  // it has just entered the pitch
}

PitchFinger::Intention PitchFinger::Decide(const Figure& man, const Sight& sight)
{
    // The holder is the one in the old snapshot, so the finger goes on chasing for a moment after
    // its figure has won the ball.
    if (sight.holder == &man) return Carry(man, sight);
    if (sight.holder && sight.holder->TeamData().IsPlayerTeam) return {goal_ - sight.PlaceOf(man)};
    return Chase(man, sight);
}

PitchFinger::Intention PitchFinger::Carry(const Figure& man, const Sight& sight)
{
    auto place = sight.PlaceOf(man), way = goal_ - place;
    // The figure may have lost the ball since the snapshot, so a shot also needs it to have the
    // ball now.
    if (glm::length(way) < shotDistance_ && man.HasBall().Value()) return {way, true};
    auto* opponent = skill_.isSteady ? FindNearestAhead(sight, place, way) : nullptr;
    if (!opponent) return {way};
    auto toOpponent = sight.PlaceOf(*opponent) - place;
    float distance = glm::length(toOpponent);
    if (distance < pressedDistance)
        if (auto* mate = FindFreeMate(man, sight)) return {sight.PlaceOf(*mate) - place, true};
    if (distance >= dangerDistance) return {way};
    auto aside = AsideOf(Unit(toOpponent));
    // The dodge goes to the side on which the goal lies. With the opponent at (0, 0, 1) and the
    // goal at (1, 0, 9) from here, the way becomes about (1.3, 0, 1.0).
    return {Unit(way) + aside * (glm::dot(aside, way) > 0 ? dodge : -dodge)};
}

PitchFinger::Intention PitchFinger::Chase(const Figure& man, const Sight& sight)
{
    auto way = sight.ball - sight.PlaceOf(man);
    bool canTackle = skill_.isSteady && sight.holder && match_.HasSkill("sliding_tackle") && man.GetMoveLocksLeftDuration() <= 0;
    // The chance is drawn again in each frame within reach, so a tackle takes about ten such
    // frames on average.
    return {way, canTackle && glm::length(way) < tackleDistance && random_.Value() < tackleChance};
}

const PitchFinger::Figure* PitchFinger::FindNearestAhead(const Sight& sight, Vector3 from, Vector3 way)
{
    const Figure* nearest = nullptr;
    float distance = std::numeric_limits<float>::max();
    for (auto& [figure, place] : sight.places) {
        bool isInTheWay = !figure->TeamData().IsPlayerTeam && !figure->IsGoalie() && glm::dot(place - from, way) > 0;
        if (!isInTheWay || glm::distance(place, from) >= distance) continue;
        nearest = figure;
        distance = glm::distance(place, from);
    }
    return nearest;
}

// The teammate nearest to the goal that a pass can reach, if it is clearly nearer than the figure itself.
const PitchFinger::Figure* PitchFinger::FindFreeMate(const Figure& man, const Sight& sight)
{
    auto from = sight.PlaceOf(man);
    const Figure* best = nullptr;
    // A figure 10 metres from the goal needs a mate within 8.5; the limit then shrinks to the best
    // one found.
    float distance = glm::distance(from, goal_) - passAdvantage;
    for (auto& [mate, place] : sight.places) {
        if (mate == &man || !mate->TeamData().IsPlayerTeam || mate->IsGoalie() || mate->GetStunTimeLeft() > 0) continue;
        float pass = glm::distance(place, from);
        if (pass < shortestPass || pass > longestPass || glm::distance(place, goal_) > distance || !IsOpen(sight, from, place)) continue;
        best = mate;
        distance = glm::distance(place, goal_);
    }
    return best;
}

bool PitchFinger::IsOpen(const Sight& sight, Vector3 from, Vector3 to)
{
    auto way = Unit(to - from);
    return std::ranges::none_of(sight.places, [&](auto& seen) {
        auto& [figure, place] = seen;
        // For a pass from (0, 0, 0) to (0, 0, 4), an opponent at (0.3, 0, 2) is 0.3 off the path
        // and blocks it, one at (0.6, 0, 2) does not, and one at z 5 is past the end.
        float along = glm::dot(place - from, way);
        bool isBetween = along > 0 && along < glm::distance(from, to);
        return !figure->TeamData().IsPlayerTeam && isBetween && glm::distance(place, from + way * along) < roomForPass;
    });
}

}  // namespace Tarnwick::Pellaro
