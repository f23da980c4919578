// Collects the conflicts that providers find at the same time and offers them to the game as one.
#pragma once
#include "data/conflicts/data_conflict.h"
#include "data/containers/data_container_controller.h"
#include "framework/primitives/semaphore.h"

namespace Halvene::Data {

class DataConflictController : public Engine::TaskOwner {
public:
    DataConflictController(const Profiles& profiles, DataEvents& events);
    ~DataConflictController();

    void Watch(DataContainerController& controller);
    void Begin(std::string currentProfileKey);  // stops watching the previous controllers
    bool IsResolvingConflict() const { return status_ != nullptr; }

private:
    class Watcher;
    void OnConflict(const std::string& containerKey, DataContainerConflict conflict, bool mustInitialize);
    void OnChecked();
    void OnResolutionFinished(const std::string& containerKey, bool requiresRestart, const std::string& error);
    Engine::Task<> Offer(std::shared_ptr<DataConflict> conflict);
    Engine::Task<> OfferEach(std::shared_ptr<DataConflict> conflict);
    Engine::Task<bool> Prepare(std::shared_ptr<DataConflict> conflict, std::string containerKey);

    const Profiles& profiles_;
    DataEvents& events_;
    std::string currentProfileKey_;
    std::vector<std::unique_ptr<Watcher>> watchers_;
    Semaphore checks_;
    std::shared_ptr<DataConflict> pending_;
    std::vector<std::string> toInitialize_;  // containers whose copies must be ready before the conflict is offered
    std::shared_ptr<DataConflict> offered_;  // kept for the game, which may take its time to choose
    std::unique_ptr<DataConflictResolutionStatus> status_;
};

}  // namespace Halvene::Data
