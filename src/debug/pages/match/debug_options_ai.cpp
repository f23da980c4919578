/*
 * Changes the wages of the defence strategies in the live AI settings and can put them back.
 * HandleStateChange records the wages in designed_ when the match state comes, before the page
 * changes them, and ResetWages writes them back from there. While forcing is on, choosing another
 * strategy applies it at once through Force.
 */
#include "debug/pages/match/debug_options_ai.h"

#include "meta/game/states.h"

namespace Tarnwick::Pellaro::DebugOptions {

DebugOptions_Ai::DebugOptions_Ai() : DebugOptionGameStateBase("AI", In<Game::MatchGameState>())
{
    // Writing goes through Select rather than straight to the field, so that a forced strategy
    // follows the choice.
    Value<Strategy>("StrategyType", [this] { return selected_; }, [this](Strategy strategy) { Select(strategy); });
    // The written value is ignored and the state flipped, which fits a checkbox that writes only
    // when it is clicked.
    Value<bool>("ForceSelectedStrategy", [this] { return isForced_; }, [this](bool) { ToggleForcing(); });
    Reading("SelectedStrategyWage", [this] { return SelectedWage(); }, 10);
    Value("WageToSet", wageToSet_, {.order = 10});
    Button("SetWageToStrategy", this, &DebugOptions_Ai::SetWage, 10);
    Button("ResetWages", this, &DebugOptions_Ai::ResetWages, 100);
}

// Each match begins with fresh settings.
void DebugOptions_Ai::HandleStateChange(const Halvene::States::IState& state)
{
    if (!IsThereIn(state)) return;
    isForced_ = false;
    // Wages recorded in an earlier match must not be restored in this one.
    designed_.clear();
    if (auto* strategies = Find())
        for (auto& strategy : *strategies) designed_[strategy.Parameter().StrategyType] = strategy.Amount();
}

// Points into the settings themselves, so SetWage on an element takes effect there without writing
// anything back.
DebugOptions_Ai::Strategies* DebugOptions_Ai::Find(bool silent)
{
    auto* minds = Resolve<Ingame::AiManagementFacade>(silent);
    return minds ? &minds->GlobalSettings().HeroSettings.DefenceStrategies.Values() : nullptr;
}

int DebugOptions_Ai::SelectedWage() const
{
    if (auto* strategies = Find(true))
        for (auto& strategy : *strategies)
            if (strategy.Parameter().StrategyType == selected_) return strategy.Amount();
    return 0;
}

void DebugOptions_Ai::Select(Strategy strategy)
{
    selected_ = strategy;
    if (isForced_) Force();
}

// Switching off restores all recorded wages, including those changed by SetWage in the meantime.
void DebugOptions_Ai::ToggleForcing()
{
    isForced_ = !isForced_;
    if (isForced_) Force();
    else ResetWages();
}

void DebugOptions_Ai::Force()
{
    auto* strategies = Find();
    if (!strategies) return;
    // With 100 for the selected strategy and 0 for the others, only the selected one keeps any
    // weight.
    for (auto& strategy : *strategies) strategy.SetWage(strategy.Parameter().StrategyType == selected_ ? 100 : 0);
    Halvene::Log::Info("Strategies do not change immediately, but when the opponent's team goes into defense or after current strategy end "
                       "time.");
}

void DebugOptions_Ai::SetWage()
{
    auto* strategies = selected_ == Strategy::None ? nullptr : Find();
    if (!strategies) return;
    for (auto& strategy : *strategies)
        if (strategy.Parameter().StrategyType == selected_) strategy.SetWage(wageToSet_);
}

void DebugOptions_Ai::ResetWages()
{
    // A strategy without a recorded wage keeps its present one. Using find instead of operator[]
    // avoids giving it 0.
    if (auto* strategies = Find())
        for (auto& strategy : *strategies)
            if (auto designed = designed_.find(strategy.Parameter().StrategyType); designed != designed_.end())
                strategy.SetWage(designed->second);
}

}  // namespace Tarnwick::Pellaro::DebugOptions
