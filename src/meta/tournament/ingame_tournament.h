#pragma once

namespace Tarnwick::Pellaro::Tournament {

// What a match needs from the cup that it belongs to. The cup's module implements it.
struct IIngameTournament {
    virtual ~IIngameTournament() = default;
    virtual bool IsFaked() const = 0;  // it has no bracket to show
    virtual int CountRounds() const = 0;
    virtual bool IsCurrentRoundFinal() const = 0;
    virtual void ProceedWithTournament() = 0;  // the next match begins before it returns
    virtual void FinishTournament() = 0;       // it is won or lost
};

}  // namespace Tarnwick::Pellaro::Tournament
