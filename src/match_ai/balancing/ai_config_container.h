// A difficulty: the configuration with which a team begins a match, and rules that replace it during the match. A configuration stays until
// another rule applies; a rule without conditions always does.
#pragma once
#include "match/records/ingame_state.h"
#include "match_ai/balancing/ai_config.h"

#include <vector>

namespace Tarnwick::Pellaro::Ingame {

struct AiConfigCondition {
    enum class Type { ExtraTime, BeforeTimePassed };
    Type Condition{};
    float Value = 0;  // seconds of the match

    bool IsValid(const IIngameStateFacade& match) const
    {
        return Condition == Type::ExtraTime ? match.IsExtraTimeStarted().Value() : match.TotalTimePassed().Value() <= Value;
    }
};
ENUMERATORS(AiConfigCondition::Type, ExtraTime, BeforeTimePassed)

struct AiConfigRule {
    const AiConfig* Config = nullptr;
    int Priority = 0;
    std::vector<AiConfigCondition> Conditions{};

    bool AreConditionsValid(const IIngameStateFacade& match) const
    {
        return std::ranges::all_of(Conditions, [&](auto& condition) { return condition.IsValid(match); });
    }
};

struct AiConfigContainer {
    std::string Name;
    const AiConfig* DefaultConfig = nullptr;  // never null
    std::vector<AiConfigRule> Rules{};

    // Of the rules that apply now, the first one with the highest priority; null if none applies.
    const AiConfigRule* TryGetBestSetup(const IIngameStateFacade& match) const
    {
        const AiConfigRule* best = nullptr;
        for (auto& rule : Rules)
            if (rule.AreConditionsValid(match) && (!best || rule.Priority > best->Priority)) best = &rule;
        return best;
    }
};

}  // namespace Tarnwick::Pellaro::Ingame
