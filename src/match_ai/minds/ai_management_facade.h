#pragma once
#include "match_ai/minds/ai_facade.h"

namespace Tarnwick::Pellaro::Ingame {

// Gives every figure of the match a mind.
class AiManagementFacade : public Engine::Kernel {
public:
    AiManagementFacade(Engine::Container& module, MatchModules& match, const AiBalancingFacade& balancing, AiGlobalSettings& settings)
        : Kernel(module),
          match_(match),
          balancing_(balancing),
          settings_(settings)
    {
    }

    AiFacade& GetAi(const IngameCharacterFacade& character) const;
    AiGlobalSettings& GlobalSettings() { return settings_; }  // changes last as long as this match's scene

    void Initialize() override;

private:
    void Add(IngameCharacterFacade* const& character);
    void Step(float seconds);

    MatchModules& match_;
    const AiBalancingFacade& balancing_;
    AiGlobalSettings& settings_;
    TreeLibrary trees_;
    std::vector<std::unique_ptr<AiFacade>> minds_;
    bool isBackwards_ = false;
};

}  // namespace Tarnwick::Pellaro::Ingame
