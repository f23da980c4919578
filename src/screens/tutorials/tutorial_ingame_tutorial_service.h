/*
 * Starts the drills and the first tournament, and tells whether the player is past both. Progress
 * is only read here, from the model and the tournaments; TutorialFacade sets the flag for the
 * mechanics.
 */
#pragma once
#include "match/flow/entry/ingame_entry_facade.h"
#include "meta/player/hero/hero_facade.h"
#include "meta/tournament/ingame_tournament_facade.h"
#include "publisher/analytics/analytics_facade.h"
#include "screens/tutorials/tutorial_model.h"

namespace Tarnwick::Pellaro::Tutorial {

// Leads the player to the lessons on the pitch, and from there to the first cup.
class TutorialIngameTutorialService {
public:
    TutorialIngameTutorialService(const TutorialModel& model, const Ingame::IngameInitData& initData, Game::GameFacade& game,
                                  IngameEntry::IngameEntryFacade& entry, const Hero::HeroFacade& hero,
                                  const Tournament::TournamentFacade& tournaments, Tournament::IngameTournamentFacade& ingameTournaments,
                                  Engine::Optional<Analytics::AnalyticsFacade> analytics);

    bool IsIngameTutorialCompleted() const;
    // False if lessons are skipped, a tournament has already been played, or the match cannot be
    // entered now.
    bool TryStartIngameTutorial();
    bool TryStartFirstTournament();  // fails while the game is switching its state
    // Checks neither progress nor skipping, so it can also repeat the drills.
    void StartIngameTutorial(TutorialRunnerType practice, bool showLoading);
    TutorialRunnerType RunnerType() const { return runnerType_; }

private:
    // Kept by reference, so it must outlive the service, and a flag that is set later shows at the
    // next call.
    const TutorialModel& model_;
    const Ingame::IngameInitData& initData_;
    Game::GameFacade& game_;
    IngameEntry::IngameEntryFacade& entry_;
    const Hero::HeroFacade& hero_;
    const Tournament::TournamentFacade& tournaments_;
    Tournament::IngameTournamentFacade& ingameTournaments_;
    Engine::Optional<Analytics::AnalyticsFacade> analytics_;
    // Holds its default until the first drill starts; starting a tournament leaves it as it is.
    TutorialRunnerType runnerType_{};
};

}  // namespace Tarnwick::Pellaro::Tutorial
