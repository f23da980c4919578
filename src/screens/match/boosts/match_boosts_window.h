// During a cup the player wins boosts: each time, they choose one of three, which lasts for the rest of the cup.
#pragma once
#include "match/character/boosts/ingame_boosts_facade.h"
#include "screens/common/ui_facade.h"
#include "screens/common/windows.h"
#include "screens/match/boosts/match_boost_controller.h"
#include "toolkit/view_pools/view_pool_handler.h"

namespace Tarnwick::Pellaro::UI {

struct MatchBoostsWindowParameters {
    bool IsShowingBeforeMatch = false;  // otherwise after a victory
};

struct BoostSelectData {
    std::vector<Boosts::BoostType> PossibleBoosts;  // from left to right
    Boosts::BoostType SelectedBoost{};
};

class MatchBoostsWindow final : public StandardWindow,
                                public IBackRequestHandler,
                                public IWindowWithParameters<MatchBoostsWindowParameters> {
public:
    void Inject(Ingame::IngameBoostsFacade& boosts, ViewPoolFacade& pools, UiFacade& ui);
    void SetParameters(const MatchBoostsWindowParameters& parameters) override { parameters_ = parameters; }
    void ProcessBackRequest() override {}
    IReadOnlyObservableEvent<BoostSelectData>& OnBoostSelected() const { return onBoostSelected_; }

private:
    void OnWillShow() override;
    void OnShown() override;
    void OnHidden() override;
    bool CanChoose() const;  // when all cards have stopped, and only once
    void ToggleDescription(MatchBoostController& asked);
    void Choose(MatchBoostController& card);
    Engine::Task<> Take(Engine::Handle<MatchBoostController> card);

    Ingame::IngameBoostsFacade* boosts_ = nullptr;
    UiFacade* ui_ = nullptr;
    MatchBoostsWindowParameters parameters_;
    std::optional<ViewPoolHandler<MatchBoostController>> cards_;
    Engine::Subscriptions shown_;
    Engine::LatestFlow choosing_;
    ObservableEvent<BoostSelectData> onBoostSelected_;

    Engine::Handle<Engine::Object> _victory;
    Engine::Handle<MatchBoostController> _cardTemplate;
    Engine::Handle<Engine::Object> _holder;
    std::vector<float> _shuffleStopDelays;  // seconds until each card stops

public:
    FIELDS_OF(StandardWindow, MatchBoostsWindow, _victory, _cardTemplate, _holder, _shuffleStopDelays)
};

}  // namespace Tarnwick::Pellaro::UI
