/*
 * Keeps serialized values in the framework's data service, under one key each. The header's
 * templates turn records into such values and pass them through Find, Save and SetAside.
 * Initialize has to finish before IsInitialized can become true, and LoadDataToConsumerAsync waits
 * for exactly that.
 */
#include "toolkit/storage/storage_facade.h"

#include "framework/core/core.h"
#include "framework/log/log.h"
#include "toolkit/waits/task_waits.h"

namespace Tarnwick {

using Engine::CancellationToken;
using Engine::Task;
using Halvene::Log;
using Halvene::Data::StoredValue;

namespace {
// Turns a null service into an exception, because the constructor binds a reference.
Halvene::Data::IDataService& RunningDataService()
{
    if (auto* data = Halvene::Core::Data()) return *data;
    throw std::logic_error("the storage needs the framework's data service, which does not run");
}
}  // namespace

StorageFacade::StorageFacade() : dataService_(RunningDataService()) {}

Task<> StorageFacade::Initialize(CancellationToken cancellation)
{
    auto container = dataService_.DefaultContainerKey();
    // Started without being awaited; the wait below polls for the result. A container that already
    // runs is not started again.
    if (!dataService_.IsContainerInitialized(container)) dataService_.InitializeDataContainer(container).Forget();
    co_await WaitUntil([this, container] { return dataService_.IsContainerInitialized(container) && dataService_.IsReady(); },
                       cancellation);
    isInitialized_ = true;
}

Task<> StorageFacade::WaitUntilInitialized(CancellationToken cancellation)
{
    return WaitUntil([this] { return IsInitialized(); }, std::move(cancellation));
}

bool StorageFacade::IsLoaded(const std::string& key) const
{
    // Asks only about the container, so this can be true before Initialize has finished.
    bool isLoaded = dataService_.IsContainerInitialized(dataService_.DefaultContainerKey());
    if (!isLoaded) Log::ErrorFormat("'{0}' is not loaded: the storage has not started", key);
    return isLoaded;
}

StoredValue StorageFacade::Find(const std::string& key) const
{
    auto property = dataService_.GetProperty<StoredValue>(key);
    // GetData takes an empty value to mean that nothing is stored.
    return property ? property->Value() : StoredValue{};
}

void StorageFacade::Save(const std::string& key, StoredValue value)
{
    auto property = dataService_.GetProperty<StoredValue>(key);
    if (!property) return;
    property->SetValue(std::move(value));
    // Not awaited, so the save may still be running when this returns.
    dataService_.SaveProperty(key).Forget();
}

void StorageFacade::SetAside(const std::string& key, StoredValue value, const std::exception& error)
{
    Log::ErrorFormat("The saved '{0}' cannot be read, so it starts anew: {1}", key, error.what());
    auto& properties = dataService_.Registry();
    // The lookup is not checked: GetData comes here only after Find returned a nonempty value for
    // this key.
    properties.SetAside(*properties.Find(key), std::move(value));
}

}  // namespace Tarnwick
