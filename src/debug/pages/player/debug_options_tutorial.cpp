/*
 * Gets the player past the lessons in three ways: ending the current one with a reported win,
 * going straight to the first tournament, or completing everything with a card and a series of
 * wins. The wins go through ReportWin, for round 0. The lessons are marked before the backend is
 * asked, and a failed request ends the method without undoing the marks.
 */
#include "debug/pages/player/debug_options_tutorial.h"

#include "data/records/match/match_messages.h"
#include "meta/game/game_facade.h"
#include "screens/tutorials/tutorial_facade.h"

namespace Tarnwick::Pellaro::DebugOptions {

using Tutorial::TutorialFacade;

DebugOptions_Tutorial::DebugOptions_Tutorial() : CardMaker("Tutorial", In<Game::IngameTutorialState, Game::MatchGameState>())
{
    Button("FinishIngameTutorial", this, &DebugOptions_Tutorial::FinishIngameTutorial);
    Button("GoToTutorialMatch", this, &DebugOptions_Tutorial::GoToTutorialMatch);
    Button("MarkAllTutorialsAsCompleted", this, &DebugOptions_Tutorial::MarkAllTutorialsAsCompleted);
}

Engine::Task<Backend::BackendResponse<>> DebugOptions_Tutorial::ReportWin(int difference)
{
    using namespace BackendModel::Match;
    // The return type has no data, since the callers look only at IsError.
    co_return co_await Call<HandleResultResponse>(
        MatchConstants::HandleResultMethodName, HandleResultParameters(0, BackendModel::MatchResult::Win, difference, {}), LockUi::Silent);
}

Engine::Task<> DebugOptions_Tutorial::FinishIngameTutorial()
{
    auto* lessons = Resolve<TutorialFacade>();
    if (!lessons) co_return;
    lessons->MarkIngameMechanicsTutorialCompleted();
    if ((co_await ReportWin(10)).IsError) co_return;
    if (auto* game = Resolve<Game::GameFacade>()) game->SwitchState<Game::MenuState>();
}

void DebugOptions_Tutorial::GoToTutorialMatch()
{
    auto* lessons = Resolve<TutorialFacade>();
    if (!lessons) return;
    lessons->MarkIngameMechanicsTutorialCompleted();
    lessons->TryStartFirstTournament();
}

// The player also gets what the lessons would have brought.
Engine::Task<> DebugOptions_Tutorial::MarkAllTutorialsAsCompleted()
{
    constexpr int wins = 8;
    auto* lessons = Resolve<TutorialFacade>();
    if (!lessons) co_return;
    lessons->MarkAllTutorialCompleted();
    if ((co_await CreateCharacterItem("ch_01", RarityType::Rare)).IsError) co_return;
    // The next win is reported only after the one before has succeeded.
    for (int i = 0; i < wins; ++i)
        if ((co_await ReportWin(30)).IsError) co_return;
    // The facade may have been replaced during the waits, so the old pointer is not used again.
    if ((lessons = Resolve<TutorialFacade>())) lessons->MarkIngameMechanicsTutorialCompleted();
    auto* game = Resolve<Game::GameFacade>();
    // The player may have reached the menu, or be on the way to another state, while the requests
    // ran.
    if (game && !game->IsSwitchingState() && !game->IsIn<Game::MenuState>()) game->SwitchState<Game::MenuState>();
}

}  // namespace Tarnwick::Pellaro::DebugOptions
