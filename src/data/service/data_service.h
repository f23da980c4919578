/*
 * Brings the property registry, the containers, saving, profiles and conflict handling together in
 * one framework service. The controllers are built around the same Properties registry and
 * DataEvents object, which the service also hands out through Registry() and Events(). A
 * DataConfigNode supplies the container keys, and many calls merely forward to a member. Work that
 * may have to wait, such as saving, clearing or asking about a profile, comes back as an
 * Engine::Task, so its outcome is known only when that task ends.
 */
#pragma once
#include "data/conflicts/data_conflict_controller.h"
#include "data/saving/automatic_save_controller.h"
#include "data/service/i_data_service.h"

namespace Halvene {
struct ILoggerConfiguratorService;
}

namespace Halvene::Data {

class DataService final : public AsyncCoreService, public IDataService {
public:
    using RequiredServices = ServiceTypes<IUpdateHostService>;
    using InitializeAfterServices = ServiceTypes<ILoggerConfiguratorService>;
    static constexpr bool LastsThroughRestarts = true;
    DataService();
    ~DataService() override;

    bool IsReady() const override { return isReady_; }
    DataEvents& Events() override { return events_; }

    Properties& Registry() override { return properties_; }
    bool RemoveProperty(const std::string& key) override { return properties_.RemoveProperty(key); }
    Engine::Task<bool> DeleteProperty(std::string key) override;
    Engine::Task<bool> DeleteProperties(std::vector<std::string> keys) override;
    Engine::Task<bool> MoveProperties(const std::string& sourceKey, const std::string& targetKey) override;

    // node_ must be set before this getter and the next two are called. GetProperty without a
    // container key comes through here as well.
    std::string DefaultContainerKey() const override { return node_->defaultDataContainerKey; }
    std::string DefaultLocalContainerKey() const override { return node_->defaultLocalDataContainerKey; }
    std::string DefaultCloudContainerKey() const override { return node_->defaultCloudDataContainerKey; }
    // Empty when no internal container is configured. The identifier of the current profile is
    // then held in a temporary property instead of a stored one.
    std::string InternalContainerKey() const override { return node_->internalDataContainer ? node_->internalDataContainer->key : ""; }
    DataContainerController* FindContainer(const std::string& key) override { return containers_.Find(key); }
    bool IsContainerInitialized(const std::string& key) const override;
    bool IsContainerAvailable(const std::string& key) const override;
    bool IsDataFormatCorrect(const std::string& key) const override;
    Engine::Task<bool> InitializeDataContainer(const std::string& key) override;
    Engine::Task<bool> DeinitializeDataContainer(const std::string& key) override;

    Engine::Task<bool> CanSave(const std::string& containerKey) override;
    Engine::Task<bool> SaveAll(bool immediately) override;
    Engine::Task<bool> Save(const std::string& containerKey, bool immediately) override;
    Engine::Task<bool> SaveProperty(const std::string& key, bool immediately) override;

    Engine::Task<bool> ClearAll() override;
    Engine::Task<bool> Clear(std::string containerKey) override;
    Engine::Task<bool> ClearAllAndReinitialize() override;
    Engine::Task<bool> ClearAndReinitialize(const std::string& containerKey) override;

    const Profiles& GetProfiles() const override { return profiles_; }
    const Profile* CurrentProfile() override;
    void SwitchProfile(const std::string& profileKey) override;
    // Takes the key by value because the implementation is a coroutine: its frame then owns the
    // string across the waits, while a reference could dangle once the caller's string is gone.
    Engine::Task<ProfileEmptiness> GetProfileState(std::string profileKey) override;
    // References are enough here, as this overload is no coroutine and looks up both keys before
    // it returns the controller's task.
    Engine::Task<ProfileEmptiness> GetProfileState(const std::string& profileKey, const std::string& containerKey) override;
    Engine::Task<bool> ClearProfileData(std::string profileKey) override;
    Engine::Task<bool> ClearProfileData(const std::string& profileKey, const std::string& containerKey) override;

    bool IsResolvingConflict() const override { return conflicts_.IsResolvingConflict(); }

protected:
    Engine::Task<bool> OnInitialize() override;
    Engine::Task<> OnDeinitialize() override;

private:
    void ReadNode();
    void OnNodeUpdated();  // by a patch
    // Listeners get the key alone, not the record.
    void OnPropertyCreated(PropertyData& record) { events_.PropertyCreated.Raise(record.Key); }
    void OnPropertyRemoved(PropertyData& record);
    std::vector<PropertyData*> Find(const std::vector<std::string>& keys) const;
    Engine::Task<bool> DeleteStored(std::vector<std::string> keys);
    Engine::Task<bool> FinishMoves(const std::string& containerKey);
    std::vector<std::string> KeysToSave() const;
    bool CanClear() const;
    // Restarts the framework once `clearing` has ended, even if nobody waits for it any more. Returns the result of the clearing.
    static Engine::Task<bool> Reinitialize(Engine::Task<bool> clearing);
    std::shared_ptr<SmartProperty<std::string>> CurrentProfileIdentifier();
    const Profile* FindProfile(const std::string& key) const;
    DataContainerController* FindForProfile(const std::string& containerKey);

    std::shared_ptr<Configuration::DataConfigNode> node_;
    // The order of the members matters from here on. They are built from top to bottom and
    // destroyed in reverse, so the events, the registry and the profiles exist before the
    // controllers that are given them and outlive those controllers.
    DataEvents events_;
    Properties properties_;
    Profiles profiles_;
    DataConflictController conflicts_{profiles_, events_};
    DataContainerControllers containers_{properties_, events_};
    DataSaveController saves_{properties_, containers_, events_};
    // Stands last among the controllers because it is given both containers_ and saves_: it is
    // built after them and destroyed before them.
    AutomaticSaveController automaticSaves_{properties_, containers_, saves_};
    bool isReady_ = false;
};

}  // namespace Halvene::Data
