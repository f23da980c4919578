#pragma once
#include "debug/pages/debug_page.h"
#include "match_ai/minds/ai_management_facade.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Changes how often the computer's hero uses each defence strategy, until the match is left.
class DebugOptions_Ai final : public DebugOptionGameStateBase {
public:
    DebugOptions_Ai();
    void HandleStateChange(const Halvene::States::IState& state) override;

private:
    using Strategy = Ingame::HeroDefenseStrategyType;
    using Strategies = std::vector<Wage<Ingame::HeroDefenseStrategyData>>;

    static Strategies* Find(bool silent = false);  // null without a match
    int SelectedWage() const;
    void Select(Strategy strategy);
    void ToggleForcing();
    void Force();
    void SetWage();
    void ResetWages();

    Strategy selected_ = Strategy::Default;
    bool isForced_ = false;
    int wageToSet_ = 10;
    std::map<Strategy, int> designed_;
};

}  // namespace Tarnwick::Pellaro::DebugOptions
