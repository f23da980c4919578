// Tasks that play. They steer the player's hero as a finger would.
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
    static Ingame::IngameCharacterFacade& GetLocalHero();  // an error when he is not there

    // He runs there in every step of the match, whatever he has in mind himself, until no direction is wanted any more. Asks for it once a
    // frame. Answers false when it does not come to that.
    using Direction = std::optional<Engine::Vector3>;
    Engine::Task<bool> Steer(std::function<Direction()> getDirection, float timeout, FlowTestResult& result,
                             Engine::CancellationToken cancellation) const;
};

// He lets go: a kick, or a tackle.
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

// From the halfway line to where a shot reaches the opponents' goal, a little unsteadily. Each half of the way has the whole time.
class RunTowardsGoalTask final : public LocalHeroFlowTestTask {
    Engine::Task<> Run(float timeout, FlowTestResult& result, Engine::CancellationToken cancellation) const override;
};

// The match is over as soon as it is played, and that team has lost it.
class FinishMatchCheatTask final : public FlowTestTaskBase {
    Engine::Task<> Run(float timeout, FlowTestResult& result, Engine::CancellationToken cancellation) const override;

    TeamId _loseTeam = TeamId::TeamB;

public:
    FIELDS_OF(FlowTestTaskBase, FinishMatchCheatTask, _loseTeam)
};

}  // namespace FlowTests
}  // namespace Tarnwick::Pellaro
