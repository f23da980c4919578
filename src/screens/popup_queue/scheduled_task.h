// A popup that waits for its turn in the menu. The queue runs one at a time, by the rank of their classes.
#pragma once
#include "engine/flows/cancellation.h"
#include "engine/flows/task.h"

#include <string>

namespace Tarnwick::TaskScheduler {

class ScheduledTaskBase : public Engine::TaskOwner {
public:
    virtual ~ScheduledTaskBase() = default;
    virtual Engine::Task<> Perform(Engine::CancellationToken cancellation) = 0;  // ends when the popup is over
    virtual std::string TaskToString() const = 0;                                // for developers
};

}  // namespace Tarnwick::TaskScheduler
