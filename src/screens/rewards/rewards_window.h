#pragma once
#include "engine/flows/latest_flow.h"
#include "screens/common/windows.h"
#include "screens/rewards/chest_intro_view.h"
#include "screens/rewards/reward_card_controller.h"

namespace Tarnwick::Pellaro::UI {

struct RewardsWindowParameters {
    Rewards::RewardsOpenStrategy OpenStrategy;
    std::vector<Rewards::RewardResult> Rewards;  // first the plain ones, then the contents of each loot box
};

// Everything that the player gets comes through here: a present drops or a chest opens, and what was inside shows itself card by card.
// A tap ends the entrance of a card, the next one goes on. It closes by itself; a counter rises when its card has been seen.
class RewardsWindow final : public ModalWindow, public IBackRequestHandler, public IWindowWithParameters<RewardsWindowParameters> {
public:
    void Inject(Rewards::RewardsFacade& rewards, LootBoxes::LootBoxesFacade& lootBoxes, ViewPoolFacade& pools);
    void SetParameters(const RewardsWindowParameters& parameters) override { given_ = parameters; }
    void ProcessBackRequest() override {}
    // Over all other popups, also those that come later: one that waits for the next rewards waits for these first.
    int HierarchyPower() const override { return 5; }
    int RenderOffset() const override { return 2; }
    IReadOnlyObservableEvent<>& OnChestOpen() const { return onChestOpen_; }  // each one, before what was inside shows itself

private:
    void OnWillShow() override;
    void OnHidden() override { PutAway(); }
    void PutAway();

    Engine::Task<> Present(RewardsWindowParameters given);
    // These end with who waits for them.
    using Self = Engine::Handle<RewardsWindow>;
    using Results = std::span<const Rewards::RewardResult>;
    static Engine::Task<> ShowAll(Self window, const RewardsWindowParameters& given);
    static Engine::Task<> ShowPresent(Self window);
    static Engine::Task<> ShowChest(Self window, const std::string& lootBoxType);
    static Engine::Task<> ShowCards(Self window, Results results);
    static Engine::Task<> ShowSummary(Self window);

    Rewards::RewardsFacade* rewards_ = nullptr;
    LootBoxes::LootBoxesFacade* lootBoxes_ = nullptr;
    ViewPoolFacade* pools_ = nullptr;
    RewardsWindowParameters given_;
    std::vector<Engine::Handle<RewardCardController>> cards_;  // that have been shown, small and unseen until the summary
    Engine::LatestFlow presenting_;
    ObservableEvent<> onChestOpen_;

    Engine::Handle<Engine::Button> _nextButton, _closeButton;
    Engine::Handle<Engine::Object> _cardParent, _summaryCards, _justRewardsIntro;
    Engine::Handle<ChestIntroView> _chestIntro;

public:
    FIELDS_OF(ModalWindow, RewardsWindow, _nextButton, _closeButton, _cardParent, _summaryCards, _justRewardsIntro, _chestIntro)
};

}  // namespace Tarnwick::Pellaro::UI
