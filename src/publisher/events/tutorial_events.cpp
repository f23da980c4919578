/*
 * Reports the tutorial step that a new player has reached. Finished lessons bring their own step
 * number, while entering a match and starting or finishing a cup are translated into steps by the
 * constants below. The start of a cup stores its index in cup_, and the end relies on it, so the
 * two events must come in this order.
 */
#include "publisher/events/tutorial_events.h"

namespace Tarnwick::Pellaro::Analytics {

using Tutorial::TutorialId;

namespace {
constexpr int unlockPerkStep = 22, equipCharacterStep = 16;

// Indexed by the number of tournaments played before the cup starts. A cup beyond the last row
// reports no step.
constexpr struct {
    int start, end;
} stepsOfCups[] = {{8, 10}, {17, 18}, {23, 24}, {28, 29}, {33, 34}, {35, 36}, {37, AnalyticsService::tutorialLastIndex}};
}  // namespace

TutorialEvents::TutorialEvents(PlayerReports& reports, const Tutorial::TutorialFacade& tutorials, const Ingame::CurrentMatch& match,
                               const Tournament::TournamentFacade& tournaments, const Tournament::IngameTournamentFacade& cup)
    : reports_(reports),
      tutorials_(tutorials),
      tournaments_(tournaments)
{
    tutorials.OnTutorialStepCompleted().Subscribe({this, &TutorialEvents::TellStep});
    match.OnEnterToIngame.Subscribe({this, &TutorialEvents::TellWayToMatch});
    cup.OnTournamentStarted().Subscribe({this, &TutorialEvents::TellCupStart});
    cup.OnTournamentFinished().Subscribe({this, &TutorialEvents::TellCupEnd});
}

void TutorialEvents::TellWayToMatch()
{
    // Both lessons are checked independently, so one match can report two steps, or none if
    // neither was completed recently.
    if (tutorials_.WasTutorialCompletedRecently(TutorialId::UnlockPerk)) reports_.TellTutorialStep(unlockPerkStep);
    if (tutorials_.WasTutorialCompletedRecently(TutorialId::EquipCharacter)) reports_.TellTutorialStep(equipCharacterStep);
}

void TutorialEvents::TellCupStart()
{
    // After two played tournaments, cup_ is 2: the start reports step 23 and the end step 24. A
    // negative count would become a huge index here and fail the range check.
    cup_ = static_cast<std::size_t>(tournaments_.PlayedTournaments());
    if (cup_ < std::size(stepsOfCups)) reports_.TellTutorialStep(stepsOfCups[cup_].start);
}

void TutorialEvents::TellCupEnd()
{
    if (cup_ < std::size(stepsOfCups)) reports_.TellTutorialStep(stepsOfCups[cup_].end);
}

}  // namespace Tarnwick::Pellaro::Analytics
