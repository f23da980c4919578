// What goalkeepers do. Whether one saves a shot was decided at the kick: it only acts that out.
#pragma once
#include "match_ai/minds/mind.h"
#include "match_ai/trees/tasks.h"

namespace Tarnwick::Pellaro::Ingame {

// Sets the goalkeeper's bonus for saves, from the AI statistics of its team's difficulty.
struct GoalieResolveBonus : CharacterAction {
    void Act(Mind& mind) const override;
};

struct AiGoalieShouldPatrol : CharacterConditional {
    bool IsMet(const Mind& mind) const override;
};
struct AiGoaliePatrol : CharacterTask {  // follows the ball along its line
    TaskStatus OnUpdate(Mind& mind) override;
};

// A shot has come so near that the goalkeeper must move now.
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

    const SaveShotData* decided_ = nullptr;  // the one that it acts out
    float destination_ = 0;                  // across the pitch
};

// There is a ball in front of its goal that nobody in its team has.
struct AiGoalieShouldMakeTackleIntervention : CharacterConditional {
    bool IsMet(const Mind& mind) const override;
};
// Comes out, tackles the opponent with the ball, if any, and kicks it away.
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
