// What the screen shows of the lessons on the pitch. Their module implements it.
#pragma once
#include "toolkit/observable/observable_property.h"

#include <string>

namespace Tarnwick::Pellaro::Tutorial {

// A drill: something to do on the pitch, a few times.
struct IIngameTutorial {
    virtual ~IIngameTutorial() = default;
    virtual const std::string& GoalTitleText() const = 0;
    virtual int StepsCount() const = 0;
    virtual IReadOnlyObservableProperty<int>& CompletedSteps() const = 0;
};

struct IIngameTutorials {
    virtual ~IIngameTutorials() = default;
    virtual IReadOnlyObservableProperty<IIngameTutorial*>& CurrentTutorial() const = 0;  // none before the first one
};

}  // namespace Tarnwick::Pellaro::Tutorial
