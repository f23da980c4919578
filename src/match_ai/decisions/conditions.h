#pragma once
#include "match_ai/minds/mind.h"
#include "match_ai/trees/tasks.h"

namespace Tarnwick::Pellaro::Ingame {

struct HasBall : CharacterConditional {
    bool IsMet(const Mind& mind) const override { return mind.character.HasBall().Value(); }
};
struct IsCharacterEnabled : CharacterConditional {
    bool IsMet(const Mind& mind) const override { return mind.character.Enabled(); }
};
struct IsCharacterLocked : CharacterConditional {
    bool IsMet(const Mind& mind) const override { return mind.character.IsLocked().Value(); }
};
struct IsTeamAttacking : CharacterConditional {
    bool IsMet(const Mind& mind) const override { return mind.team.isAttacking; }
};

struct Idle : CharacterTask {
    TaskStatus OnUpdate(Mind&) override { return TaskStatus::Running; }
};

}  // namespace Tarnwick::Pellaro::Ingame
