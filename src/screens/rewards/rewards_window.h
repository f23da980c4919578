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

// Presents everything that the player gets: a present drops or a chest opens, and its contents appear card by card. One tap ends a card's
// entrance, the next one continues. The window closes automatically. A counter rises when its card has been seen.
class RewardsWindow final : public ModalWindow, public IBackRequestHandler, public IWindowWithParameters<RewardsWindowParameters> {
public:
    void Inject(Rewards::RewardsFacade& rewards, LootBoxes::LootBoxesFacade& lootBoxes, ViewPoolFacade& pools);
    void SetParameters(const RewardsWindowParameters& parameters) override { given_ = parameters; }
    void ProcessBackRequest() override {}
    // Above all other popups, even later ones: if one of those has rewards to show, it first waits until this window has closed.
    int HierarchyPower() const override { return 5; }
    int RenderOffset() const override { return 2; }
    IReadOnlyObservableEvent<>& OnChestOpen() const { return onChestOpen_; }  // for each chest, before its contents appear

private:
    void OnWillShow() override;
    void OnHidden() override { PutAway(); }
    void PutAway();

    Engine::Task<> Present(RewardsWindowParameters given);
    // These end together with their caller.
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
    std::vector<Engine::Handle<RewardCardController>> cards_;  // already shown; small and invisible until the summary
    Engine::LatestFlow presenting_;
    ObservableEvent<> onChestOpen_;

    Engine::Handle<Engine::Button> _nextButton, _closeButton;
    Engine::Handle<Engine::Object> _cardParent, _summaryCards, _justRewardsIntro;
    Engine::Handle<ChestIntroView> _chestIntro;

public:
    FIELDS_OF(ModalWindow, RewardsWindow, _nextButton, _closeButton, _cardParent, _summaryCards, _justRewardsIntro, _chestIntro)
};

}  // namespace Tarnwick::Pellaro::UI
