/*
 * Shows a modal window whose content lasts for one showing: OnWillShow is the hook before it
 * appears, and each hiding ends in GiveBack. The facades arrive through Inject and are kept as
 * plain pointers that the window does not own, so they must outlive it. Control leaves through the
 * continue button, which is joined to Hide once, in Initialize.
 */
#pragma once
#include "meta/arenas/arenas_facade.h"
#include "meta/tournament/tournament_facade.h"
#include "screens/common/windows.h"
#include "screens/rewards/reward_slot.h"
#include "screens/tournament/tournament_boost_view.h"
#include "toolkit/canvas/button_controller.h"
#include "toolkit/view_pools/view_pool_handler.h"

namespace Tarnwick::Pellaro::UI {

// The player has won a cup: its main reward, the arena of the next cup, and the boosts that come with that one.
class TournamentUnlockWindow final : public ModalWindow, public IBackRequestHandler {
public:
    void Inject(const Tournament::TournamentFacade& tournaments, const Arenas::ArenasFacade& arenas, const Boosts::BoostsFacade& boosts,
                ViewPoolFacade& pools);
    // Swallows the request, so going back does not close the window.
    void ProcessBackRequest() override {}

private:
    void Initialize() override { _continueButton->OnClicked().Join({this, &TournamentUnlockWindow::Hide}); }
    void OnWillShow() override;
    void OnHidden() override { GiveBack(); }
    void ShowMainReward(const std::string& tournament);
    void GiveBack();

    // Null until Inject has run, so nothing may show the window before that.
    const Tournament::TournamentFacade* tournaments_ = nullptr;
    const Arenas::ArenasFacade* arenas_ = nullptr;
    const Boosts::BoostsFacade* boosts_ = nullptr;
    // Optional because the window is constructed before Inject brings the pools that a handler
    // needs.
    std::optional<ViewPoolHandler<TournamentBoostView>> tiles_;
    Engine::Handle<Engine::Object> arena_;

    Engine::Handle<Label> _nameText;
    Engine::Handle<Engine::Object> _arenaImage;
    Engine::Handle<Engine::Object> _mainRewardPart;
    Engine::Handle<RewardSlot> _mainRewardParent;
    Engine::Handle<TournamentBoostView> _boostTemplate;
    Engine::Handle<Engine::Object> _boosts;
    Engine::Handle<ButtonController> _continueButton;

public:
    FIELDS_OF(ModalWindow, TournamentUnlockWindow, _nameText, _arenaImage, _mainRewardPart, _mainRewardParent, _boostTemplate, _boosts,
              _continueButton)
};

}  // namespace Tarnwick::Pellaro::UI
