// What the flow of a match asks of the screens.
#pragma once
#include "engine/flows/cancellation.h"
#include "engine/flows/task.h"
#include "match/kicks/records.h"
#include "toolkit/observable/observable_property.h"

namespace Tarnwick::Pellaro::Ingame {

enum class MatchMoment { Start, Go, ExtraTime, End, KnockOut };

struct IMatchScreens {
    virtual ~IMatchScreens() = default;
    virtual Engine::Task<> WaitUntilSeen() = 0;  // the loading screen may still cover the pitch
    // Each ends when the player has seen it or chosen, or when its window closes.
    virtual Engine::Task<> ShowTournamentTree() = 0;
    virtual Engine::Task<> ChooseBoosts(bool beforeMatch) = 0;
    virtual Engine::Task<> ShowAnimation(MatchMoment moment, Engine::CancellationToken cancellation) = 0;
    virtual Engine::Task<> ShowGoal(GoalData goal, float delay, Engine::CancellationToken cancellation) = 0;  // delay in seconds
    virtual Engine::Task<> HideGoal(Engine::CancellationToken cancellation) = 0;

    virtual void ShowSummary() = 0;
    virtual void HidePause() = 0;                                          // also the question whether to give up
    virtual IReadOnlyObservableProperty<bool>& HasStartBegun() const = 0;  // then the menu's music fades out
};

}  // namespace Tarnwick::Pellaro::Ingame
