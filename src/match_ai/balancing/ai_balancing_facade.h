#pragma once
#include "match_ai/balancing/ai_balancing_tables.h"
#include "match_ai/balancing/ai_config_container.h"
#include "meta/game/balancing/balancing_facade.h"

#include <map>

namespace Tarnwick::Pellaro::Ingame {

// All difficulties by name, from the balancing tables. They don't change during this module's life.
class AiBalancingFacade : public Engine::Kernel {
public:
    AiBalancingFacade(Engine::Container& module, const BalancingFacade& balancing);

    const AiConfigContainer* FindContainer(std::string_view name) const;  // or null
    const AiConfigContainer& GetContainer(std::string_view name) const;   // throws std::out_of_range with the name if there is none
    const AiConfigContainer& GetDefaultPlayerContainer() const { return GetContainer("Default_Player"); }
    const AiConfig& GetConfig(std::string_view name) const;     // throws likewise
    const AiConfig& BaseConfig() const { return baseConfig_; }  // always exists

    // Index of the last cup in which the player's goalkeeper saves every shot of the computer.
    int LastTournamentWithForcedSaves() const { return general_->ForceLocalGoalieSaveTournamentIndexIncluded; }

private:
    struct Tables;
    const AiConfig& CreateConfig(const std::string& name, const Tables& tables);
    AiConfigContainer CreateContainer(const DifficultyContainerRawData& row, const Tables& tables);

    const GeneralSettingsProvider general_;
    AiConfig baseConfig_;
    std::map<std::string, AiConfig, std::less<>> configs_;
    std::map<std::string, AiConfigContainer, std::less<>> containers_;
};

}  // namespace Tarnwick::Pellaro::Ingame
