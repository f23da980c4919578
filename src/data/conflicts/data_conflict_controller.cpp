/*
 * Gathers the conflicts reported by the watched providers and offers them to the game together. A
 * Watcher turns a provider's events into calls on the controller: a conflict is added to pending_,
 * and the end of the last running check hands pending_ over to Offer. Offer readies the copies
 * where this is required, creates the status and raises the events. Results then arrive through
 * OnResolutionFinished, which reports once all containers have answered. For a new set of
 * controllers, Begin must come before Watch, because it drops the existing watchers.
 */
#include "data/conflicts/data_conflict_controller.h"

#include "framework/log/log.h"

namespace Halvene::Data {

using Engine::Task;

// Forwards the events of a container's provider, together with the container's key.
class DataConflictController::Watcher {
public:
    Watcher(DataConflictController& owner, const DataContainerController& controller)
        : owner_(owner),
          configuration_(controller.Configuration),
          container_(controller.Container())
    {
        // The start of a check raises the owner's semaphore and its end releases it in OnChecked,
        // so checks that overlap are treated as one round.
        auto& provider = container_->Provider();
        provider.WillCheckDataConflict.Subscribe({&owner_.checks_, &Semaphore::Raise});
        provider.DataConflictChecked.Subscribe({&owner_, &DataConflictController::OnChecked});
        provider.DataUpdateConflict.Subscribe({this, &Watcher::OnConflict});
        provider.DataConflictResolutionFinished.Subscribe({this, &Watcher::OnResolutionFinished});
    }
    // The subscriptions hold the address of this object, which a copy would not share.
    Watcher(const Watcher&) = delete;
    Watcher& operator=(const Watcher&) = delete;
    ~Watcher()
    {
        // Must mirror the constructor. Holding container_ keeps the provider alive until the
        // subscriptions are removed.
        auto& provider = container_->Provider();
        provider.WillCheckDataConflict.Unsubscribe({&owner_.checks_, &Semaphore::Raise});
        provider.DataConflictChecked.Unsubscribe({&owner_, &DataConflictController::OnChecked});
        provider.DataUpdateConflict.Unsubscribe({this, &Watcher::OnConflict});
        provider.DataConflictResolutionFinished.Unsubscribe({this, &Watcher::OnResolutionFinished});
    }

private:
    std::shared_ptr<DataContainer> ContainerOn(const std::shared_ptr<IDataProvider>& provider) const
    {
        // The side that is in use already has a container, which is used again instead of placing
        // a second one on the same provider. A null provider gives a null container.
        if (provider.get() == &container_->Provider()) return container_;
        return provider ? DataContainer::Create(provider) : nullptr;
    }
    void OnConflict(const std::map<std::string, ConflictingDataProviders>& providers, const ConflictActions& actions)
    {
        std::map<std::string, ConflictingDataContainers> containers;
        for (auto& [profile, pair] : providers)
            containers[profile] = {ContainerOn(pair.CurrentDataProvider), ContainerOn(pair.AlternativeDataProvider)};
        owner_.OnConflict(configuration_.key, {owner_.profiles_, std::move(containers), actions},
                          configuration_.initializeConflictingContainers);
    }
    void OnResolutionFinished(bool requiresRestart, const std::string& error)
    {
        owner_.OnResolutionFinished(configuration_.key, requiresRestart, error);
    }

    DataConflictController& owner_;
    Configuration::DataContainerConfiguration configuration_;
    std::shared_ptr<DataContainer> container_;
};

DataConflictController::DataConflictController(const Profiles& profiles, DataEvents& events) : profiles_(profiles), events_(events) {}
// Ends the running tasks while the members they use still exist.
DataConflictController::~DataConflictController() { EndTasks(); }

void DataConflictController::Begin(std::string currentProfileKey)
{
    currentProfileKey_ = std::move(currentProfileKey);
    watchers_.clear();
}

void DataConflictController::Watch(DataContainerController& controller)
{
    watchers_.push_back(std::make_unique<Watcher>(*this, controller));
}

void DataConflictController::OnConflict(const std::string& containerKey, DataContainerConflict conflict, bool mustInitialize)
{
    if (!pending_) pending_ = std::make_shared<DataConflict>();
    // A newer conflict of the same container replaces the older one. Emplace alone would keep the
    // old entry, and assignment is impossible because DataContainerConflict holds a reference.
    pending_->DataContainersConflicts.erase(containerKey);
    pending_->DataContainersConflicts.emplace(containerKey, std::move(conflict));
    if (mustInitialize) toInitialize_.push_back(containerKey);
}

void DataConflictController::OnChecked()
{
    checks_.Release();
    // With two overlapping checks, the first to end leaves the semaphore locked and the second
    // makes the offer. Taking pending_ out lets the next round start with a new conflict.
    if (checks_.IsUnlocked() && pending_) Offer(std::exchange(pending_, nullptr)).Forget();
}

// Makes both copies ready to be read.
Task<bool> DataConflictController::Prepare(std::shared_ptr<DataConflict> conflict, std::string containerKey)
{
    for (auto* container : conflict->Find(containerKey)->GetUninitializedContainers())
        if (!co_await container->Initialize()) {
            Log::Error("Failed to initialize container during conflict resolution.");
            // One copy that can't be initialized fails the conflict for all containers, not just
            // for this one.
            conflict->ConflictResolutionFailed();
            co_return false;
        }
    co_return true;
}

Task<> DataConflictController::Offer(std::shared_ptr<DataConflict> conflict)
{
    // This happens before status_ is set, so a failure here ends the offer without any event to
    // the game and IsResolvingConflict is not turned on by it.
    for (auto& key : std::exchange(toInitialize_, {}))
        if (!co_await Prepare(conflict, key)) co_return;
    offered_ = conflict;
    status_ = std::make_unique<DataConflictResolutionStatus>(*conflict);  // set first, since the conflict may be resolved at once
    // DataConflictFound is raised below in either case, so a game listening to both events gets
    // both, the legacy one first.
    if (events_.DataConflictLegacy.IsHeard()) co_await OfferEach(conflict);
    else if (!events_.DataConflictFound.IsHeard())
        Log::Error("A data conflict occurred, but nobody subscribes to DataConflictFound, so it stays unresolved.");
    events_.DataConflictFound.Raise(*conflict);
}

Task<> DataConflictController::OfferEach(std::shared_ptr<DataConflict> conflict)
{
    // The first pass checks and prepares every container before the second raises any event, so
    // the game is not asked about some containers when another one can't be offered.
    for (auto& [key, container] : conflict->DataContainersConflicts) {
        if (!container.ProfileConflictExists(currentProfileKey_)) {
            Log::Error("Unable to resolve conflict. DataConflictLegacy does not support projects with multiple profiles. Use DataConflict "
                       "instead.");
            co_return;
        }
        // The legacy event hands out both copies for reading, so they are initialized here
        // whatever initializeConflictingContainers says. Copies that are ready are skipped.
        if (!co_await Prepare(conflict, key)) co_return;
    }
    for (auto& [key, container] : conflict->DataContainersConflicts)
        events_.DataConflictLegacy.Raise(key, *container.GetCurrentReadOnlyDataContainer(currentProfileKey_),
                                         *container.GetAlternativeReadOnlyDataContainer(currentProfileKey_),
                                         {&container, &DataContainerConflict::UseCurrentData},
                                         {&container, &DataContainerConflict::UseAlternativeData});
}

void DataConflictController::OnResolutionFinished(const std::string& containerKey, bool requiresRestart, const std::string& error)
{
    // Without an offer in progress there is nothing to count, and the result is dropped.
    if (!status_) return;
    status_->Add(containerKey, requiresRestart, error);
    if (!status_->IsComplete()) return;
    // Emptied before the event, so a handler already sees IsResolvingConflict as false. The local
    // pointer keeps the status alive until all handlers have returned.
    auto finished = std::exchange(status_, nullptr);
    events_.DataConflictResolutionFinished.Raise(*finished);
}

}  // namespace Halvene::Data
