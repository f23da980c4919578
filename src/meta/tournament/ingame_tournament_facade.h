/*
 * Joins the bracket, which TournamentFacade keeps, to the match entry, which runs the matches. A
 * match sees this class as IIngameTournament and reports back through it. Questions about the cup
 * are answered from the current bracket, so there is no second copy to keep in step.
 */
#pragma once
#include "meta/tournament/ingame_tournament.h"
#include "meta/tournament/match_entry.h"
#include "meta/tournament/tournament_facade.h"

namespace Tarnwick::Pellaro::Tournament {

// Plays the matches of a cup, one after the other: PLAY calls StartTournament, and each won match ProceedWithTournament.
class IngameTournamentFacade : public Engine::Kernel, public IIngameTournament {
public:
    IngameTournamentFacade(Engine::Container& module, TournamentFacade& tournaments, IngameEntry::IMatchEntry& entry)
        : Kernel(module),
          tournaments_(tournaments),
          entry_(entry)
    {
    }

    void StartTournament();  // enters its first match; ignored while the game switches states
    void ProceedWithTournament() override;
    void FinishTournament() override;

    const TournamentData& CurrentTournament() const { return tournaments_.CurrentTournament(); }
    // A cup without rounds has no bracket either, which is the case until the first cup begins.
    bool IsFaked() const override { return CurrentTournament().IsFaked || CurrentTournament().Rounds.empty(); }
    // At least 1, so that a cup without rounds counts as a single match.
    int CountRounds() const override { return std::max(static_cast<int>(CurrentTournament().Rounds.size()), 1); }
    // Also true without rounds, since index 0 is then already past the end.
    bool IsCurrentRoundFinal() const override { return tournaments_.IsCurrentRoundFinal(); }

    IReadOnlyObservableEvent<>& OnTournamentStarted() const { return onTournamentStarted_; }
    IReadOnlyObservableEvent<>& OnTournamentProceed() const { return onTournamentProceed_; }  // the next round begins
    IReadOnlyObservableEvent<>& OnTournamentFinished() const { return onTournamentFinished_; }

private:
    using Start = void (IngameEntry::IMatchEntry::*)(const Player::PlayerData&, const IngameEntry::PlayerDataForMock&,
                                                     const IngameEntry::MatchEntryData&);
    // The start argument selects the method of the match entry, so first and later matches share
    // their preparation. The arena id is taken by value because it is moved into the match data.
    void Enter(Start start, std::string arenaId);

    // Both are references, so the facade and the match entry must outlive this object.
    TournamentFacade& tournaments_;
    IngameEntry::IMatchEntry& entry_;
    // Fired by this class alone; others get them through read-only interfaces.
    ObservableEvent<> onTournamentStarted_, onTournamentProceed_, onTournamentFinished_;
};

}  // namespace Tarnwick::Pellaro::Tournament
