// Waits a little before a container is saved, so that several requests become one save. The configuration names the class.
#pragma once
#include "engine/flows/cancellation.h"
#include "engine/flows/flow.h"
#include "engine/flows/task.h"
#include "engine/routines/routine.h"
#include "framework/primitives/event.h"

#include <map>
#include <string>

namespace Halvene::Data {

class SaveRequestBatcher {
public:
    virtual ~SaveRequestBatcher() = default;
    virtual void BeginBatch(const std::string& containerKey, float seconds) = 0;  // real time; does not restart a running batch
    virtual void CancelBatch(const std::string& containerKey) = 0;
    Event<const std::string&> BatchEnded;  // the time is over
};

class TaskSaveRequestBatcher final : public SaveRequestBatcher, public Engine::TaskOwner {
public:
    ~TaskSaveRequestBatcher() override { EndTasks(); }
    void BeginBatch(const std::string& containerKey, float seconds) override;
    void CancelBatch(const std::string& containerKey) override;

private:
    Engine::Task<> Wait(std::string containerKey, float seconds, Engine::CancellationToken cancellation);
    std::map<std::string, Engine::CancellationSource> batches_;
};

// The same as a routine of the update host.
class RoutineSaveRequestBatcher final : public SaveRequestBatcher {
public:
    ~RoutineSaveRequestBatcher() override;
    void BeginBatch(const std::string& containerKey, float seconds) override;
    void CancelBatch(const std::string& containerKey) override;

private:
    Engine::Routine Wait(std::string containerKey, float seconds);
    std::map<std::string, Engine::Routine> batches_;
};

}  // namespace Halvene::Data
