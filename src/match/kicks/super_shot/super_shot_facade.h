#pragma once
#include "meta/characters/team/positions.h"
#include "toolkit/math/floats.h"
#include "toolkit/observable/set_safely.h"

#include <algorithm>

namespace Tarnwick::Pellaro::Ingame {

// How far a team has charged its super shot. Passes that arrive charge it.
class SuperShotFacade {
public:
    explicit SuperShotFacade(Pellaro::TeamId team) : team_(team) {}

    Pellaro::TeamId TeamId() const { return team_; }
    int FullAmount() const { return fullAmount_; }
    IReadOnlyObservableProperty<bool>& IsFull() const { return isFull_; }
    IReadOnlyObservableProperty<int>& Progress() const { return progress_; }  // up to the full amount

    // An unavailable super shot is never charged.
    void Setup(int fullAmount, float requiredPointsAfterUseMultiplier, bool isAvailable)
    {
        fullAmount_ = fullAmount;
        multiplier_ = requiredPointsAfterUseMultiplier;
        isAvailable_ = isAvailable;
        Empty();
    }
    void UpdateProgress(int addedAmount)
    {
        if (!isAvailable_ || isFull_.Value()) return;
        int progress = std::min(progress_.Value() + addedAmount, fullAmount_);
        SetSafely(progress_, progress);
        isFull_.SetValue(progress >= fullAmount_);
    }
    void Consume()  // the next one needs more points
    {
        fullAmount_ = RoundToInt(multiplier_ * static_cast<float>(fullAmount_));
        Empty();
    }

private:
    void Empty()
    {
        SetSafely(progress_, 0);
        SetSafely(isFull_, false);
    }

    Pellaro::TeamId team_;
    int fullAmount_ = 0;
    float multiplier_ = 1;
    bool isAvailable_ = false;
    ObservableProperty<bool> isFull_;
    ObservableProperty<int> progress_;
};

}  // namespace Tarnwick::Pellaro::Ingame
