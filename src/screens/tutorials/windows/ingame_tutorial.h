// What the screens need to know about lessons on the pitch. The module of the drills implements it.
#pragma once
#include "toolkit/observable/observable_property.h"

#include <string>

namespace Tarnwick::Pellaro::Tutorial {

// A drill: a task on the pitch, to be done a few times.
struct IIngameTutorial {
    virtual ~IIngameTutorial() = default;
    virtual const std::string& GoalTitleText() const = 0;
    virtual int StepsCount() const = 0;
    virtual IReadOnlyObservableProperty<int>& CompletedSteps() const = 0;
};

struct IIngameTutorials {
    virtual ~IIngameTutorials() = default;
    virtual IReadOnlyObservableProperty<IIngameTutorial*>& CurrentTutorial() const = 0;  // null before the first one
};

}  // namespace Tarnwick::Pellaro::Tutorial
