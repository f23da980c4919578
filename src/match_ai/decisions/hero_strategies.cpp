/*
 * Draws a defensive strategy and keeps it in mind.variables until its time is up. Act may run in
 * every step, as it does nothing before then; HeroIsMatchingDefenseStrategy reads the result.
 */
#include "match_ai/decisions/hero_strategies.h"

namespace Tarnwick::Pellaro::Ingame {

namespace {
// Minions cannot defend without the hero.
bool MayUse(const Mind& mind, HeroDefenseStrategyType strategy)
{
    // Only enabled minions count, so the strategy opens up once they are all disabled.
    return strategy != HeroDefenseStrategyType::StayInAttack ||
           std::ranges::none_of(mind.team.members, [](auto* member) { return member->Enabled() && member->IsMinion(); });
}

HeroDefenseStrategyData ChooseStrategy(const Mind& mind)
{
    constexpr int mostTries = 100;
    auto& strategies = mind.match.settings.HeroSettings.DefenceStrategies;
    // Drawing again leaves the odds among the allowed strategies as they are. The limit ends the
    // loop if nothing allowed can be drawn.
    for (int i = 0; i < mostTries; ++i)
        if (auto* drawn = strategies.GetRandomWage(mind.Random()); drawn && MayUse(mind, drawn->Parameter().StrategyType))
            return drawn->Parameter();
    Halvene::Log::Error("Failed to select random strategy. Selecting a default one");
    return {};
}
}  // namespace

void HeroSelectDefensiveStrategyAction::Act(Mind& mind) const
{
    auto& variables = mind.variables;
    if (variables.timeToUpdateDefenceStrategy > mind.Now()) return;
    variables.defenceStrategy = ChooseStrategy(mind);
    // The range belongs to the strategy just chosen, so this must follow the choice.
    variables.timeToUpdateDefenceStrategy = mind.Now() + variables.defenceStrategy.DurationRange.GetRandomGaussian(mind.Random());
}

}  // namespace Tarnwick::Pellaro::Ingame
