// The events of the data service. Subscriptions outlive restarts of the framework.
#pragma once
#include "engine/actions/action.h"
#include "framework/primitives/event.h"

#include <string>

namespace Halvene::Data {

class DataConflict;
class DataConflictResolutionStatus;
class IReadonlyDataContainer;

struct DataEvents {
    using Keyed = Event<const std::string&>;

    Keyed WillInitializeContainer;
    Keyed ContainerInitializationSucceeded;
    Keyed ContainerInitializationFailed;
    Keyed DataFormatError;  // some of the container's data is unreadable and was set aside
    Keyed WillSaveContainer;
    Keyed SavingContainerSucceeded;
    Keyed SavingContainerFailed;

    Keyed PropertyCreated;
    Keyed PropertyRemoved;
    Keyed PropertyDeleted;  // right after it was removed
    Keyed WillSaveProperty;
    Keyed SavingPropertySucceeded;
    Keyed SavingPropertyFailed;
    Keyed DataSaveError;  // what went wrong

    Event<DataConflict&> DataConflictFound;
    Event<const DataConflictResolutionStatus&> DataConflictResolutionFinished;
    // The older form, raised once per container: its key, the current and the alternative copy, and the actions that choose the one or the
    // other.
    using Choice = Engine::Action<void()>;
    Event<const std::string&, IReadonlyDataContainer&, IReadonlyDataContainer&, Choice, Choice> DataConflictLegacy;
};

}  // namespace Halvene::Data
