// The rows of the tables that say how well the computer plays.
#pragma once
#include "data/records/match/match_balancing.h"
#include "match_ai/balancing/steering_force_data.h"
#include "meta/game/balancing/balancing_provider.h"

namespace Tarnwick::Pellaro::Ingame {

struct IngameAiStat : BackendModel::BalancingData {
    std::string Name;  // of a field of IngameAiStats
    float Value = 0;
    FIELDS(IngameAiStat, Name, Value)
};

struct IngameAiStatsRawData {
    std::vector<IngameAiStat> AiStats;
    FIELDS(IngameAiStatsRawData, AiStats)
};

struct AiSetupRawData : BackendModel::BalancingData {
    std::string Name;
    std::vector<SteeringForceData> Forces;  // that differ from the base
    IngameAiStatsRawData AiStats;
    FIELDS(AiSetupRawData, Name, Forces, AiStats)
};

struct ConditionRawData {
    std::string Condition;
    int Value = 0;
    FIELDS(ConditionRawData, Condition, Value)
};

struct ConditionsRawData {
    std::vector<ConditionRawData> Conditions;
    FIELDS(ConditionsRawData, Conditions)
};

struct DifficultyContainerRawData : BackendModel::BalancingData {
    std::string Name;
    std::string DefaultConfig;
    std::vector<ConditionsRawData> Conditions;  // each belongs to the configuration and the priority at the same index
    std::vector<std::string> Configs;
    std::vector<int> Priorities;
    FIELDS(DifficultyContainerRawData, Name, DefaultConfig, Conditions, Configs, Priorities)
};

struct AiConfigBalancingProvider : BalancingProviderBase<SteeringForceData> {
    static constexpr std::string_view Key = "AiBaseConfig";
    void Check(TableCheck& check) const;
};
struct AiSetupBalancingProvider : BalancingProviderBase<AiSetupRawData> {
    static constexpr std::string_view Key = "AiSetup";
    void Check(TableCheck& check) const;
};
struct AiDifficultyContainerBalancingProvider : BalancingProviderBase<DifficultyContainerRawData> {
    static constexpr std::string_view Key = "AiContainers";
};
// Only the backend rules use this table.
struct AiExtraChangingBalancingProvider : BalancingProviderBase<BackendModel::Match::AiExtraChangingBalancingData> {
    static constexpr std::string_view Key = "AiExtraChangingBalancing";
    void Check(TableCheck& check) const;
};

}  // namespace Tarnwick::Pellaro::Ingame
