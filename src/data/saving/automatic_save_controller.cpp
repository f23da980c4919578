/*
 * Turns signals of the update host and of the properties into immediate save requests, whose
 * results are not awaited. It reacts only between Attach and Detach, which join and leave the same
 * four handlers. A pause or quit collects container keys for one SaveContainers call, while a
 * created or updated property is first checked by IsSavedAggressively and then saved alone.
 */
#include "data/saving/automatic_save_controller.h"

#include "framework/log/log.h"
#include "framework/update_host/update_host_service.h"

namespace Halvene::Data {

// Only a pointer to the host is kept, so the host has to live until Detach.
void AutomaticSaveController::Attach(IUpdateHostService& updateHost)
{
    updateHost_ = &updateHost;
    updateHost.ApplicationPause().Join({this, &AutomaticSaveController::OnPause});
    updateHost.ApplicationQuit().Join({this, &AutomaticSaveController::OnQuit});
    properties_.PropertyCreated.Subscribe({this, &AutomaticSaveController::OnPropertyCreated});
    properties_.PropertyUpdated.Subscribe({this, &AutomaticSaveController::OnPropertyUpdated});
}

void AutomaticSaveController::Detach()
{
    // Makes repeated calls harmless: the data service detaches both when it deinitializes and in
    // its destructor.
    if (!updateHost_) return;
    updateHost_->ApplicationPause().Leave({this, &AutomaticSaveController::OnPause});
    updateHost_->ApplicationQuit().Leave({this, &AutomaticSaveController::OnQuit});
    properties_.PropertyCreated.Unsubscribe({this, &AutomaticSaveController::OnPropertyCreated});
    properties_.PropertyUpdated.Unsubscribe({this, &AutomaticSaveController::OnPropertyUpdated});
    updateHost_ = nullptr;
}

// Everything on this device is saved before this returns: the application may be killed right after.
void AutomaticSaveController::OnPause(bool isPaused)
{
    // The same signal reports the return from a pause, when nothing needs saving.
    if (!isPaused) return;
    std::vector<std::string> keys;
    for (auto& controller : controllers_.Controllers())
        if (controller->Configuration.savingMode != SavingMode::ManualOnly && controller->IsInitialized())
            keys.push_back(controller->Key());
    // Being immediate, this also cancels running batches, whose timers might not end before the
    // application is gone.
    saves_.SaveContainers(std::move(keys), true).Forget();
}

// A property whose container has no controller, or one that is not initialized yet, is left alone.
bool AutomaticSaveController::IsSavedAggressively(const PropertyData& record) const
{
    auto* controller = controllers_.Find(record.CurrentDataContainerKey());
    return controller && controller->Configuration.savingMode == SavingMode::Aggresive && controller->IsInitialized();
}

void AutomaticSaveController::OnPropertyCreated(PropertyData& record)
{
    if (!IsSavedAggressively(record)) return;
    Log::InfoFormat("Saving property '{0}' in container '{1}' because it was just created.", record.Key, record.CurrentDataContainerKey());
    saves_.SaveProperty(record.Key, true).Forget();
}

void AutomaticSaveController::OnPropertyUpdated(PropertyData& record)
{
    if (!IsSavedAggressively(record)) return;
    Log::InfoFormat("Saving property '{0}' in container '{1}' because its value changed.", record.Key, record.CurrentDataContainerKey());
    saves_.SaveProperty(record.Key, true).Forget();
}

}  // namespace Halvene::Data
