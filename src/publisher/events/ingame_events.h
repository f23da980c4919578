/*
 * Declares the listener for a match in progress. It sends its events straight to the analytics
 * service and not through PlayerReports, so no balance goes with them. Nothing is reported before
 * Initialize has run, because the constructor only stores references.
 */
#pragma once
#include "match/flow/ingame_match_facade.h"
#include "match/teams/ingame_teams_facade.h"
#include "meta/match/match_facade.h"
#include "meta/tournament/ingame_tournament_facade.h"
#include "publisher/analytics/analytics_facade.h"
#include "screens/match/boosts/match_boosts_window.h"

namespace Tarnwick::Pellaro::Analytics {

// Reports the course of matches to analytics, and what the player decides around them.
class IngameEvents final : public Engine::IInitializable {
public:
    IngameEvents(AnalyticsFacade& analytics, UI::UiFacade& ui, const Match::MatchFacade& matches,
                 const Tournament::TournamentFacade& tournaments, const Tournament::IngameTournamentFacade& cup,
                 const Ingame::CurrentMatch& match, Ingame::IngameMatchFacade& rules, Ingame::IngameTeamsFacade& teams);
    void Initialize() override;

private:
    using Flag = IReadOnlyObservableProperty<bool>;
    void TellWhen(Flag& flag, void (IngameEvents::*tell)());  // calls it when the flag becomes true

    void TellStart() { TellBegin("game_start"); }
    void TellExtraTimeStart() { TellBegin("extra_time_start"); }
    void TellBegin(const char* event);
    void TellGoal(const Ingame::GoalData& goal);
    // Sent at the end of regular time even if extra time follows, so the health and goals in it
    // are those of that moment.
    void TellRegularTimeEnd() { Tell("game_end", DescribeEnd(CurrentMatchNumber())); }
    void TellEnd();
    void TellResult();
    void TellCupEnd();
    // The signal tells whether the player took the extra time, and the event tells the opposite:
    // true is sent as skipped = false.
    void TellExtraTimeOffer(const bool& isTaken) { Tell("extra_time_launched", {{"skipped", !isTaken}}); }
    void TellBoost(const UI::BoostSelectData& choice);

    // Built on the count stored with the match: 7 played before makes this one number 8.
    int CurrentMatchNumber() const { return match_.playedMatches + 1; }  // even if the rules have already counted it
    Parameters DescribeEnd(int matchNumber);
    void Tell(const char* event, const Parameters& parameters) { analytics_.Service().LogCustomEvent(event, parameters); }

    AnalyticsFacade& analytics_;
    UI::UiFacade& ui_;
    const Match::MatchFacade& matches_;
    const Tournament::TournamentFacade& tournaments_;
    const Tournament::IngameTournamentFacade& cup_;
    // Read anew for each event, so later matches on the same pitch are described by their own
    // indices.
    const Ingame::CurrentMatch& match_;
    Ingame::IngameMatchFacade& rules_;
    Ingame::IngameTeamsFacade& teams_;
    Engine::Subscriptions subscriptions_;
};

}  // namespace Tarnwick::Pellaro::Analytics
