#pragma once
#include "match/records/current_match.h"
#include "meta/tournament/ingame_tournament_facade.h"
#include "publisher/events/player_reports.h"
#include "screens/tutorials/tutorial_facade.h"

namespace Tarnwick::Pellaro::Analytics {

// How far a new player has come. Analytics count the steps of his lessons and of his first cups together.
class TutorialEvents final : public Engine::TaskOwner {
public:
    TutorialEvents(PlayerReports& reports, const Tutorial::TutorialFacade& tutorials, const Ingame::CurrentMatch& match,
                   const Tournament::TournamentFacade& tournaments, const Tournament::IngameTournamentFacade& cup);

private:
    void TellStep(const Tutorial::TutorialStepData& step) { reports_.TellTutorialStep(step.TutorialIndex); }
    void TellWayToMatch();
    void TellCupStart();
    void TellCupEnd();

    PlayerReports& reports_;
    const Tutorial::TutorialFacade& tutorials_;
    const Tournament::TournamentFacade& tournaments_;
    std::size_t cup_ = 0;  // that is played, counted from 0; at its end it may or may not be one of those that were played
};

}  // namespace Tarnwick::Pellaro::Analytics
