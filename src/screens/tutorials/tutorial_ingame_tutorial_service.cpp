/*
 * Chooses between the drills and the first tournament, and starts them. Until the saved flag for
 * the mechanics is set, TryStartIngameTutorial starts the drills; after that it tries the
 * tournament, provided none has been played. Its result tells the caller whether anything was
 * started.
 */
#include "screens/tutorials/tutorial_ingame_tutorial_service.h"

#include "meta/game/states.h"
#include "screens/tutorials/skipped_tutorials.h"

namespace Tarnwick::Pellaro::Tutorial {

TutorialIngameTutorialService::TutorialIngameTutorialService(const TutorialModel& model, const Ingame::IngameInitData& initData,
                                                             Game::GameFacade& game, IngameEntry::IngameEntryFacade& entry,
                                                             const Hero::HeroFacade& hero, const Tournament::TournamentFacade& tournaments,
                                                             Tournament::IngameTournamentFacade& ingameTournaments,
                                                             Engine::Optional<Analytics::AnalyticsFacade> analytics)
    : model_(model),
      initData_(initData),
      game_(game),
      entry_(entry),
      hero_(hero),
      tournaments_(tournaments),
      ingameTournaments_(ingameTournaments),
      analytics_(analytics)
{
}

bool TutorialIngameTutorialService::IsIngameTutorialCompleted() const
{
    // The flag alone is not enough: with a tournament index of 0 the result is still false, from 1
    // on it is true.
    return model_.IsIngameMechanicsTutorialCompleted && tournaments_.GetCurrentTournamentIndex(false) > 0;
}

bool TutorialIngameTutorialService::TryStartIngameTutorial()
{
    if (AreTutorialsSkipped()) return false;
    // If a tournament has been played, the second call is not made and nothing starts.
    if (model_.IsIngameMechanicsTutorialCompleted) return tournaments_.PlayedTournaments() == 0 && TryStartFirstTournament();
    // Logged here and not in StartIngameTutorial, so a direct call of that method logs no start.
    if (analytics_) analytics_->Service().LogTutorialStart();
    StartIngameTutorial(TutorialRunnerType::VariantB, false);
    return true;
}

bool TutorialIngameTutorialService::TryStartFirstTournament()
{
    if (!entry_.CanEnterIngame()) return false;
    ingameTournaments_.StartTournament();
    return true;
}

void TutorialIngameTutorialService::StartIngameTutorial(TutorialRunnerType practice, bool showLoading)
{
    runnerType_ = practice;
    // Each start works on a new copy, because the statistics are overwritten below and initData_
    // is const.
    auto data = std::make_shared<Ingame::IngameInitData>(initData_);
    for (auto& team : data->TeamsData)
        for (auto& character : team.Characters) character.DefaultStatistics = hero_.GetHeroInitialStatisticsCopy();
    // Handed over before the state switch, so that the data is in place when the tutorial state
    // begins.
    entry_.ReplaceIngameInitData(std::move(data));
    using enum Game::GameFacade::Behaviour;
    game_.SwitchState<Game::IngameTutorialState>(showLoading ? ForceShow : ForceDontShow);
}

}  // namespace Tarnwick::Pellaro::Tutorial
