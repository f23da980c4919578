#pragma once
#include "match/records/current_match.h"
#include "meta/tournament/ingame_tournament_facade.h"
#include "publisher/events/player_reports.h"
#include "screens/tutorials/tutorial_facade.h"

namespace Tarnwick::Pellaro::Analytics {

// Reports how far a new player has come. The steps of the lessons and of the first cups are numbered together.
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
    std::size_t cup_ = 0;  // index of the current one; kept because at its end, it may or may not be counted as played
};

}  // namespace Tarnwick::Pellaro::Analytics
