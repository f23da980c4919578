// Decides when, in which order and how often containers are saved. Requests that come while their container is being saved wait and become
// one save; immediate requests never wait.
#pragma once
#include "data/containers/data_container_controllers.h"
#include "data/saving/save_request_batcher.h"

namespace Halvene::Data {

class DataSaveController : public Engine::TaskOwner {
public:
    DataSaveController(Properties& properties, DataContainerControllers& controllers, DataEvents& events)
        : properties_(properties),
          controllers_(controllers),
          events_(events)
    {
    }
    ~DataSaveController() { EndTasks(); }

    void Initialize(const std::string& batcherTypeName);
    Engine::Task<> Deinitialize();  // ends once every requested save has succeeded or failed

    // These return true once the data is safely stored.
    Engine::Task<bool> SaveContainer(std::string key, bool immediately);
    Engine::Task<bool> SaveProperty(std::string key, bool immediately);
    Engine::Task<bool> SaveContainers(std::vector<std::string> keys, bool immediately);
    bool IsSaving(const std::string& containerKey) const;

private:
    // What waits for a container's next save.
    struct Requests {
        std::optional<Engine::Completion<bool>> container;
        std::map<std::string, Engine::Completion<bool>> properties;
        void Answer(bool isSaved) const;
    };
    bool MustWait(const DataContainerController& controller) const;
    void ResolveRequests(const DataContainerController& controller, bool immediately);
    Engine::Task<> SaveRequested(std::string containerKey, bool immediately);
    void OnBatchEnded(const std::string& containerKey) { SaveRequested(containerKey, false).Forget(); }

    Engine::Task<bool> SaveContainerNow(std::string key, bool immediately);
    Engine::Task<bool> SavePropertiesNow(std::vector<std::string> keys, bool immediately);
    Engine::Task<bool> SaveGroup(std::string containerKey, std::vector<std::string> keys, bool immediately);
    Engine::Task<SaveError> SaveMovedProperties(std::string wanted, bool immediately);  // the result for the container `wanted`
    bool IsReady(const std::string& containerKey) const;
    void HandOver(const std::string& key, const std::string& source, const std::string& destination);
    Engine::Task<SaveError> SaveInto(std::string containerKey, std::vector<std::string> keys, bool immediately);

    Properties& properties_;
    DataContainerControllers& controllers_;
    DataEvents& events_;
    std::shared_ptr<SaveRequestBatcher> batcher_;
    std::map<std::string, Requests> requests_;  // by container
    std::map<std::string, int> running_;        // saves, by container
};

}  // namespace Halvene::Data
