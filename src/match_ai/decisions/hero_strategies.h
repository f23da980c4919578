// How a hero played by the computer defends. It changes its strategy from time to time, so that it is hard to predict.
#pragma once
#include "match_ai/minds/mind.h"
#include "match_ai/trees/tasks.h"

namespace Tarnwick::Pellaro::Ingame {

struct HeroSelectDefensiveStrategyAction : CharacterAction {  // when it is time for another one
    void Act(Mind& mind) const override;
};

class HeroIsMatchingDefenseStrategy : public CharacterConditional {
public:
    bool IsMet(const Mind& mind) const override { return mind.variables.defenceStrategy.StrategyType == requiredStrategyType; }

private:
    HeroDefenseStrategyType requiredStrategyType{};

public:
    FIELDS(HeroIsMatchingDefenseStrategy, requiredStrategyType)
};

}  // namespace Tarnwick::Pellaro::Ingame
