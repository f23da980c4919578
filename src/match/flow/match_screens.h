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
    virtual Engine::Task<> WaitUntilSeen() = 0;  // the pitch may still stand behind the loading screen
    // Each ends when the player has seen it or chosen, and when its window goes.
    virtual Engine::Task<> ShowTournamentTree() = 0;
    virtual Engine::Task<> ChooseBoosts(bool beforeMatch) = 0;
    virtual Engine::Task<> ShowAnimation(MatchMoment moment, Engine::CancellationToken cancellation) = 0;
    virtual Engine::Task<> ShowGoal(GoalData goal, float delay, Engine::CancellationToken cancellation) = 0;  // seconds
    virtual Engine::Task<> HideGoal(Engine::CancellationToken cancellation) = 0;

    virtual void ShowSummary() = 0;
    virtual void HidePause() = 0;                                          // and the question whether to give up
    virtual IReadOnlyObservableProperty<bool>& HasStartBegun() const = 0;  // the menu's music fades
};

}  // namespace Tarnwick::Pellaro::Ingame
