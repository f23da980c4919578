// What goalkeepers do. Whether one saves a shot was decided when it was kicked: he acts it out.
#pragma once
#include "match_ai/minds/mind.h"
#include "match_ai/trees/tasks.h"

namespace Tarnwick::Pellaro::Ingame {

// His chance to save, by his statistic.
struct GoalieResolveBonus : CharacterAction {
    void Act(Mind& mind) const override;
};

struct AiGoalieShouldPatrol : CharacterConditional {
    bool IsMet(const Mind& mind) const override;
};
struct AiGoaliePatrol : CharacterTask {  // goes along his line with the ball
    TaskStatus OnUpdate(Mind& mind) override;
};

// A shot has come so near that he must move now.
struct AiGoalieShouldSave : CharacterConditional {
    bool IsMet(const Mind& mind) const override;
};
// Dives to the ball, or past it, and gets up again.
class AiGoalieSave : public CharacterTask {
public:
    void OnStart(Mind&) override { decided_ = nullptr; }
    TaskStatus OnUpdate(Mind& mind) override;

private:
    void MakeSaveDecision(Mind& mind, const SaveShotData& order);

    const SaveShotData* decided_ = nullptr;  // the one that he acts out
    float destination_ = 0;                  // across the pitch
};

// A ball is before his goal that nobody of his team has.
struct AiGoalieShouldMakeTackleIntervention : CharacterConditional {
    bool IsMet(const Mind& mind) const override;
};
// Comes out, brings down whoever has the ball, and kicks it away.
class AiGoalieTackleIntervention : public CharacterTask {
public:
    void OnStart(Mind&) override { hasStruck_ = false; }
    TaskStatus OnUpdate(Mind& mind) override;

private:
    void Strike(Mind& mind, IngameBallFacade& ball);

    bool hasStruck_ = false;
    double strikeTime_ = 0;
    Engine::Vector3 direction_{0};
};

}  // namespace Tarnwick::Pellaro::Ingame
