// The balancing table of the tournaments and their rounds.
#pragma once
#include "data/records/general/balancing_data.h"
#include "data/records/rewards/reward_data.h"

namespace Tarnwick::BackendModel::Tournament {

struct TournamentMatchBalance {
    std::string BotId;
    int ActorLevelsSum = 0;
    float BaseHpMul = 0;
    float BaseDamageMul = 0;
    std::vector<Rewards::RewardData> LoseRewards;
    std::vector<Rewards::RewardData> WinRewards;
    FIELDS(TournamentMatchBalance, BotId, ActorLevelsSum, BaseHpMul, BaseDamageMul, LoseRewards, WinRewards)
};

struct TournamentBalancingData : BalancingData {
    std::string TournamentId;
    std::string TournamentName;
    bool IsFaked = false;
    std::string ArenaId;
    int EnergyCost = 0;
    std::vector<TournamentMatchBalance> MatchesBalances;  // one for each round

    const Rewards::RewardData* TryGetMainReward() const;  // the outfit for winning the final; null if there is none
    FIELDS(TournamentBalancingData, TournamentId, TournamentName, IsFaked, ArenaId, EnergyCost, MatchesBalances)
};

}  // namespace Tarnwick::BackendModel::Tournament
