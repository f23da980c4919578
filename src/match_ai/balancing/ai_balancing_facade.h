#pragma once
#include "match_ai/balancing/ai_balancing_tables.h"
#include "match_ai/balancing/ai_config_container.h"
#include "meta/game/balancing/balancing_facade.h"

#include <map>

namespace Tarnwick::Pellaro::Ingame {

// All difficulties by name, as the balancing tables describe them. They stay as they are as long as this module is there.
class AiBalancingFacade : public Engine::Kernel {
public:
    AiBalancingFacade(Engine::Container& module, const BalancingFacade& balancing);

    const AiConfigContainer* FindContainer(std::string_view name) const;  // or none
    const AiConfigContainer& GetContainer(std::string_view name) const;   // std::out_of_range names the one that does not exist
    const AiConfigContainer& GetDefaultPlayerContainer() const { return GetContainer("Default_Player"); }
    const AiConfig& GetConfig(std::string_view name) const;     // the same
    const AiConfig& BaseConfig() const { return baseConfig_; }  // there in any case

    // As long as the player's cups are such beginner's ones, his goalkeeper saves all shots of the computer.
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
