// Tasks that play matches. They steer the player's hero as a finger would.
#pragma once
#include "debug/flows/flow_test_task.h"
#include "engine/values/vector.h"
#include "meta/characters/team/positions.h"

#include <optional>

namespace Tarnwick::Pellaro {

namespace Ingame {
class IngameCharacterFacade;
}

namespace FlowTests {

class LocalHeroFlowTestTask : public FlowTestTaskBase {
protected:
    static Ingame::IngameCharacterFacade& GetLocalHero();  // throws if there is none

    // Steers the hero in every step of the match, whatever its mind decides. Calls getDirection once a frame, and ends when that is empty.
    // Returns false if the flow is cancelled or times out before that.
    using Direction = std::optional<Engine::Vector3>;
    Engine::Task<bool> Steer(std::function<Direction()> getDirection, float timeout, FlowTestResult& result,
                             Engine::CancellationToken cancellation) const;
};

// Lifts the finger: a kick or a tackle.
class InputFireActionTask final : public LocalHeroFlowTestTask {
    Engine::Task<> Run(float timeout, FlowTestResult& result, Engine::CancellationToken cancellation) const override;
};

class InputSetDirectionForTimeTask final : public LocalHeroFlowTestTask {
    Engine::Task<> Run(float timeout, FlowTestResult& result, Engine::CancellationToken cancellation) const override;

    Engine::Vector2 _direction{0, 1};  // across and along the pitch
    float _duration = 1;               // seconds of game time

public:
    FIELDS_OF(FlowTestTaskBase, InputSetDirectionForTimeTask, _direction, _duration)
};

// Runs to the halfway line, then to where a shot reaches the opponents' goal, a little unsteadily. The timeout applies to each part.
class RunTowardsGoalTask final : public LocalHeroFlowTestTask {
    Engine::Task<> Run(float timeout, FlowTestResult& result, Engine::CancellationToken cancellation) const override;
};

// Ends the match as soon as it is in play, with a defeat of the given team.
class FinishMatchCheatTask final : public FlowTestTaskBase {
    Engine::Task<> Run(float timeout, FlowTestResult& result, Engine::CancellationToken cancellation) const override;

    TeamId _loseTeam = TeamId::TeamB;

public:
    FIELDS_OF(FlowTestTaskBase, FinishMatchCheatTask, _loseTeam)
};

}  // namespace FlowTests
}  // namespace Tarnwick::Pellaro
