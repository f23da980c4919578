// The result of the player's cup and its rewards, and then the way back to the menu. After a match that the player has not won, extra time
// may be offered first.
#pragma once
#include "match/flow/ingame_match_facade.h"
#include "meta/match/match_facade.h"
#include "meta/tournament/tournament_facade.h"
#include "screens/common/ui_facade.h"
#include "screens/common/windows.h"
#include "screens/rewards/reward_tokens_controller.h"

namespace Tarnwick::Pellaro::UI {

class MatchSummaryWindow final : public StandardWindow, public IBackRequestHandler {
public:
    void Inject(UiFacade& ui, Ingame::IngameMatchFacade& match, Match::MatchFacade& matches, Tournament::TournamentFacade& tournaments);
    void ProcessBackRequest() override {}
    IReadOnlyObservableEvent<bool>& OnExtraTimeProposed() const { return onExtraTimeProposed_; }  // whether it was granted

    void PlaySound();
    OPERATIONS(MatchSummaryWindow, PlaySound)

private:
    void OnWillShow() override;
    void OnWillHide() override { closing_.End(); }

    void ShowResult();
    Engine::Task<> CloseCup();
    Engine::Task<> WaitForLastMoment();
    Engine::Task<bool> OfferExtraTime();
    Engine::Task<> PlayOn();
    Engine::Task<> ShowRewards();
    Engine::Task<bool> FetchRewards();  // false: the player leaves without them
    Engine::Task<bool> AskToTryAgain();

    bool IsWon() const { return result_.Result == Ingame::MatchResult::Win; }

    UiFacade* ui_ = nullptr;
    Ingame::IngameMatchFacade* match_ = nullptr;
    Match::MatchFacade* matches_ = nullptr;
    Tournament::TournamentFacade* tournaments_ = nullptr;
    Ingame::MatchResultData result_;
    Engine::LatestFlow closing_;
    ObservableEvent<bool> onExtraTimeProposed_;

    std::vector<Engine::Handle<Engine::Object>> _winParts, _drawParts, _lostParts;
    Engine::Handle<RewardTokensController> _rewardTokens;
    Engine::Handle<Engine::Animation> _animation;
    std::string _summaryAnimation;
    std::string _rewardsPresentationAnimation;
    std::string _winSoundKey;
    std::string _loseSoundKey;

public:
    FIELDS_OF(StandardWindow, MatchSummaryWindow, _winParts, _drawParts, _lostParts, _rewardTokens, _animation, _summaryAnimation,
              _rewardsPresentationAnimation, _winSoundKey, _loseSoundKey)
};

}  // namespace Tarnwick::Pellaro::UI
