// A popup that waits for its turn in the menu. TaskSchedulerFacade runs one at a time, in the order of their ranks.
#pragma once
#include "engine/flows/task.h"

#include <string>

namespace Tarnwick::TaskScheduler {

class ScheduledTaskBase : public Engine::TaskOwner {
public:
    virtual ~ScheduledTaskBase() = default;
    virtual Engine::Task<> Perform() = 0;          // ends when the popup is over; may end earlier, at any wait, with the menu
    virtual std::string TaskToString() const = 0;  // for developers
};

}  // namespace Tarnwick::TaskScheduler
