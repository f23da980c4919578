// All containers by their keys, the internal one first.
#pragma once
#include "data/containers/data_container_controller.h"

namespace Halvene::Data {

class DataContainerControllers : public Engine::TaskOwner {
public:
    DataContainerControllers(Properties& properties, DataEvents& events) : properties_(properties), events_(events) {}
    ~DataContainerControllers() { EndTasks(); }

    // Destroys the previous ones. Containers on this device that initialize automatically are loaded when it returns.
    void Build(const Configuration::DataConfigNode& node);
    void BuildForProfile(const Configuration::DataConfigNode& node, const std::string& profileIdentifier);
    void Deinitialize();

    const std::vector<std::unique_ptr<DataContainerController>>& Controllers() const { return controllers_; }
    DataContainerController* Find(const std::string& key) const;

    Engine::Task<bool> InitializeDataContainer(const std::string& key);
    Engine::Task<bool> DeinitializeDataContainer(const std::string& key);
    Engine::Task<bool> DeleteProperties(std::vector<PropertyData*> records);  // container by container, until the first failure
    Engine::Task<bool> ClearAll();
    Engine::Task<bool> Clear(const std::string& key);

    Event<DataContainerController&> ControllerCreated;  // before it is initialized

private:
    void Add(const Configuration::DataContainerConfiguration& configuration, const std::string& profileIdentifier);

    Properties& properties_;
    DataEvents& events_;
    std::vector<std::unique_ptr<DataContainerController>> controllers_;
};

}  // namespace Halvene::Data
