/*
 * Runs one timer per container and raises BatchEnded when it is over, either as a task or as a
 * routine of the update host. A key is in batches_ just while its timer runs.
 */
#include "data/saving/save_request_batcher.h"

#include "engine/flows/waits.h"
#include "engine/time/clock.h"
#include "framework/core/core.h"
#include "framework/update_host/update_host_service.h"

namespace Halvene::Data {

void TaskSaveRequestBatcher::BeginBatch(const std::string& containerKey, float seconds)
{
    auto [batch, isNew] = batches_.try_emplace(containerKey);
    // Only the first call starts a timer: begun at 10 s for 2 s and asked again at 11 s, it still
    // ends at 12 s.
    if (isNew) Wait(containerKey, seconds, batch->second.Token()).Forget();
}

void TaskSaveRequestBatcher::CancelBatch(const std::string& containerKey)
{
    if (auto batch = batches_.extract(containerKey)) batch.mapped().Cancel();
}

Engine::Task<> TaskSaveRequestBatcher::Wait(std::string containerKey, float seconds, Engine::CancellationToken cancellation)
{
    // A cancelled wait must not touch the map, where a new batch may already stand under the same
    // key.
    if (!co_await Engine::Delay(seconds, cancellation)) co_return;
    // Removed before the event, so that a handler can begin the next batch.
    batches_.erase(containerKey);
    BatchEnded.Raise(containerKey);
}

// The routines use this object's map and event, so they are stopped before it goes.
RoutineSaveRequestBatcher::~RoutineSaveRequestBatcher()
{
    while (!batches_.empty()) CancelBatch(std::string(batches_.begin()->first));
}

void RoutineSaveRequestBatcher::BeginBatch(const std::string& containerKey, float seconds)
{
    auto* host = Core::UpdateHost();
    if (!host || batches_.contains(containerKey)) return;
    auto routine = Wait(containerKey, seconds);
    // Entered before the start, because with 0 seconds the routine does not wait even one frame.
    batches_.emplace(containerKey, routine);
    host->StartRoutine(std::move(routine));
}

void RoutineSaveRequestBatcher::CancelBatch(const std::string& containerKey)
{
    auto batch = batches_.extract(containerKey);
    auto* host = Core::UpdateHost();
    if (batch && host) host->StopRoutine(batch.mapped());
}

Engine::Routine RoutineSaveRequestBatcher::Wait(std::string containerKey, float seconds)
{
    auto end = Engine::Clock::Current().RealSeconds() + seconds;
    while (Engine::Clock::Current().RealSeconds() < end) co_await Engine::NextFrame{};
    batches_.erase(containerKey);
    BatchEnded.Raise(containerKey);
}

}  // namespace Halvene::Data
