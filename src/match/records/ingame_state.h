// The public state of a running match, provided by the match's rules or by a lesson that takes their place.
#pragma once
#include "meta/characters/team/positions.h"
#include "toolkit/observable/observable_event.h"
#include "toolkit/observable/set_safely.h"

#include <algorithm>

namespace Tarnwick::Pellaro::Ingame {

// Goals take health; a team without any is knocked out. An error in a subscriber does not stop the match.
class IngameTeamHealthData {
public:
    explicit IngameTeamHealthData(int maxHealth) { Setup(maxHealth); }

    IReadOnlyObservableProperty<int>& CurrentHealth() const { return currentHealth_; }
    IReadOnlyObservableProperty<int>& MaxHealth() const { return maxHealth_; }

    void Setup(int maxHealth)
    {
        SetSafely(maxHealth_, maxHealth);
        SetSafely(currentHealth_, maxHealth);
    }
    void ApplyDamage(int damage) { Change(-std::int64_t{damage}); }
    void ApplyHealing(int health) { Change(health); }
    void ForceSetHealth(int health) { SetSafely(currentHealth_, health); }
    void ChangeMaxHealth(int maxHealth)
    {
        SetSafely(maxHealth_, maxHealth);
        Change(0);
    }

private:
    void Change(std::int64_t by)
    {
        auto health = std::clamp<std::int64_t>(currentHealth_.Value() + by, 0, std::max(maxHealth_.Value(), 0));
        SetSafely(currentHealth_, static_cast<int>(health));
    }

    ObservableProperty<int> currentHealth_;
    ObservableProperty<int> maxHealth_;
};

struct IIngameStateFacade {
    virtual ~IIngameStateFacade() = default;
    virtual IReadOnlyObservableEvent<TeamId>& OnScored() const = 0;
    virtual IReadOnlyObservableProperty<bool>& IsGameInProgress() const = 0;  // from a kick-off to the next goal or whistle
    virtual bool IsPartEnding() const = 0;                                    // since the whistle or a knock-out: nobody is steered
    virtual IReadOnlyObservableProperty<float>& DurationLeftInPart() const = 0;
    virtual IReadOnlyObservableProperty<bool>& IsExtraTimeStarted() const = 0;
    virtual IReadOnlyObservableProperty<float>& TotalTimePassed() const = 0;
    virtual IReadOnlyObservableProperty<TeamId>& CurrentlyWinningTeam() const = 0;  // None: both have the same health
    virtual IReadOnlyObservableEvent<TeamId>& OnHealthCreated() const = 0;
    virtual IngameTeamHealthData& GetTeamHealth(TeamId team) = 0;  // the same object as long as the pitch exists
};

}  // namespace Tarnwick::Pellaro::Ingame
