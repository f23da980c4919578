/*
 * Carries out save requests for containers and properties. A request either starts its save
 * directly or leaves a Completion in requests_, which an immediate request, an ended batch or the
 * end of a running save hands to SaveRequested. The saves themselves count in running_, raise
 * their events and then look for requests that gathered meanwhile. If properties have changed
 * containers, SaveMovedProperties takes the place of the plain save. Initialize has to come before
 * the first waiting request, since it creates the batcher; Deinitialize empties both maps of work
 * before it drops the batcher.
 */
#include "data/saving/data_save_controller.h"

#include "engine/description/classes.h"
#include "engine/flows/waits.h"
#include "framework/log/log.h"

#include <algorithm>

namespace Halvene::Data {

using Engine::CompletedTask;
using Engine::Task;

namespace {
// Counts a save for as long as the object lives, so each way out of the scope lowers the count
// again. A count is needed because an immediate save may start during another: 1, 2, then 1 when
// the first ends, and the container still counts as being saved. A copy would lower it twice,
// hence the deleted copying.
class Running {
public:
    explicit Running(int& count) : count_(count) { ++count_; }
    Running(const Running&) = delete;
    Running& operator=(const Running&) = delete;
    ~Running() { --count_; }

private:
    int& count_;
};
}  // namespace

void DataSaveController::Requests::Answer(bool isSaved) const
{
    // One save answers everyone who waited for it, with the same result.
    for (auto& [key, request] : properties) request.Complete(isSaved);
    if (container) container->Complete(isSaved);
}

void DataSaveController::Initialize(const std::string& batcherTypeName)
{
    batcher_ = Engine::Classes::Known().Create<SaveRequestBatcher>(batcherTypeName);
    if (!batcher_) {
        Log::ErrorFormat("Could not find type '{0}'.", batcherTypeName);
        // Keeps batcher_ set even if the configured name is unknown, since ResolveRequests uses it
        // without a check.
        batcher_ = std::make_shared<TaskSaveRequestBatcher>();
    }
    batcher_->BatchEnded.Subscribe({this, &DataSaveController::OnBatchEnded});
}

Task<> DataSaveController::Deinitialize()
{
    // Turns each waiting request into a save that starts now; the loop below then waits until the
    // counts are back to zero. The batcher has to stay until then, because CancelBatch is called
    // on it here.
    for (auto& controller : controllers_.Controllers()) ResolveRequests(*controller, true);
    while (std::ranges::any_of(running_, [](auto& entry) { return entry.second > 0; })) co_await Engine::NextFrame{};
    batcher_.reset();
}

bool DataSaveController::IsSaving(const std::string& containerKey) const
{
    // An entry stays in the map with a count of 0 after its saves, so finding it is not enough.
    auto found = running_.find(containerKey);
    return found != running_.end() && found->second > 0;
}

// Applies to immediate requests too: they are recorded like the others, but ResolveRequests then
// starts them at once, together with what was already waiting.
bool DataSaveController::MustWait(const DataContainerController& controller) const
{
    return controller.Configuration.enableSaveBatching || IsSaving(controller.Key());
}

Task<bool> DataSaveController::SaveContainer(std::string key, bool immediately)
{
    Log::InfoFormat("Save Data Container '{0}'", key);
    auto* controller = controllers_.Find(key);
    if (!controller) {
        Log::ErrorFormat("Unknown Data Container '{0}'", key);
        return CompletedTask(false);
    }
    if (!MustWait(*controller)) return SaveContainerNow(std::move(key), immediately);
    // Further requests for the container share this Completion, so three calls during one batch
    // lead to one save and three answers.
    auto& request = requests_[key].container;
    if (!request) request.emplace();
    // Taken before ResolveRequests, which may move the request out of the map at once.
    auto answer = request->Task();
    ResolveRequests(*controller, immediately);
    return answer;
}

Task<bool> DataSaveController::SaveProperty(std::string key, bool immediately)
{
    Log::InfoFormat("Save Data Property '{0}'", key);
    auto* record = properties_.Find(key);
    auto* controller = record ? controllers_.Find(record->CurrentDataContainerKey()) : nullptr;
    if (!controller) {
        if (!record) Log::WarningFormat("Property '{0}' not found.", key);
        else if (record->CurrentDataContainerKey().empty())
            Log::WarningFormat("Property '{0}' is a temporary property and as such cannot be saved.", key);
        else
            Log::ErrorFormat("Cannot save property '{0}' because data container '{1}' does not exist.", key,
                             record->CurrentDataContainerKey());
        // A property that is missing, temporary or without a known container gives false right
        // away, and no save events are raised.
        return CompletedTask(false);
    }
    if (!MustWait(*controller)) return SavePropertiesNow({std::move(key)}, immediately);
    auto answer = requests_[controller->Key()].properties[key].Task();
    ResolveRequests(*controller, immediately);
    return answer;
}

Task<bool> DataSaveController::SaveContainers(std::vector<std::string> keys, bool immediately)
{
    std::vector<Task<bool>> saves;
    // Requests all saves before awaiting the first, so one slow container does not hold back the
    // requests for the others.
    for (auto& key : keys) saves.push_back(SaveContainer(key, immediately));
    bool areAllSaved = true;
    // The await stands on the left so that it happens even after a failure; the other way round, a
    // first false would skip the remaining saves. An empty list gives true.
    for (auto& save : saves) areAllSaved = co_await save && areAllSaved;
    co_return areAllSaved;
}

// If the request is neither immediate nor batched, nothing happens here: a save is running then,
// and its end picks the request up.
void DataSaveController::ResolveRequests(const DataContainerController& controller, bool immediately)
{
    if (immediately) {
        // A timer left running would cut the next batch short, since BeginBatch does not restart
        // one.
        batcher_->CancelBatch(controller.Key());
        SaveRequested(controller.Key(), true).Forget();
    } else if (controller.Configuration.enableSaveBatching)
        batcher_->BeginBatch(controller.Key(), controller.Configuration.saveBatchingDuration);
}

Task<> DataSaveController::SaveRequested(std::string containerKey, bool immediately)
{
    // Takes the requests out before saving, so that those arriving during the save form a new
    // entry and are not answered by a save that may have missed their changes. If nothing waits,
    // this does nothing, which also ends the chain of follow-up saves.
    auto requests = std::exchange(requests_[containerKey], {});
    // A full save covers the single properties as well, so it answers both kinds of request.
    if (requests.container) requests.Answer(co_await SaveContainerNow(containerKey, immediately));
    else if (!requests.properties.empty()) {
        std::vector<std::string> keys;
        for (auto& [key, request] : requests.properties) keys.push_back(key);
        requests.Answer(co_await SavePropertiesNow(std::move(keys), immediately));
    }
}

Task<bool> DataSaveController::SaveContainerNow(std::string key, bool immediately)
{
    auto* controller = controllers_.Find(key);
    events_.WillSaveContainer.Raise(key);
    SaveError error;
    {
        // The scope ends before the events are raised, so their handlers no longer count this save
        // as running.
        Running running(running_[key]);
        if (properties_.WasPropertyMovedToOrFromContainer(key)) error = co_await SaveMovedProperties(key, immediately);
        else error = co_await controller->SaveAllProperties(immediately);
    }
    (error ? events_.SavingContainerFailed : events_.SavingContainerSucceeded).Raise(key);
    if (error) events_.DataSaveError.Raise(fmt::format("DataService failed to save data container '{}' with error:\n{}.", key, *error));
    // Starts what gathered during this save, without waiting for a batch that may be running for
    // it.
    SaveRequested(key, immediately).Forget();
    co_return !error;
}

Task<bool> DataSaveController::SavePropertiesNow(std::vector<std::string> keys, bool immediately)
{
    // The container is looked up now, as a property may have moved since it was requested. With a
    // and b in one container and c in another, two groups are saved.
    std::map<std::string, std::vector<std::string>> groups;  // by container
    for (auto& key : keys)
        if (auto* record = properties_.Find(key)) groups[record->CurrentDataContainerKey()].push_back(key);
    std::vector<Task<bool>> saves;
    for (auto& [containerKey, group] : groups) saves.push_back(SaveGroup(containerKey, std::move(group), immediately));
    // If none of the properties exists any more, nothing was stored and the answer is false.
    bool areAllSaved = !saves.empty();
    for (auto& save : saves) areAllSaved = co_await save && areAllSaved;
    co_return areAllSaved;
}

Task<bool> DataSaveController::SaveGroup(std::string containerKey, std::vector<std::string> keys, bool immediately)
{
    for (auto& key : keys) events_.WillSaveProperty.Raise(key);
    SaveError error;
    {
        Running running(running_[containerKey]);
        // A pending move widens the save from the given keys to whole containers; the keys then
        // share the result of this container.
        if (properties_.WasPropertyMovedToOrFromContainer(containerKey)) error = co_await SaveMovedProperties(containerKey, immediately);
        else error = co_await SaveInto(containerKey, keys, immediately);
    }
    for (auto& key : keys) {
        (error ? events_.SavingPropertyFailed : events_.SavingPropertySucceeded).Raise(key);
        if (error) events_.DataSaveError.Raise(fmt::format("DataService failed to save property '{}' with error:\n{}.", key, *error));
    }
    SaveRequested(containerKey, immediately).Forget();
    co_return !error;
}

Task<SaveError> DataSaveController::SaveInto(std::string containerKey, std::vector<std::string> keys, bool immediately)
{
    auto* controller = controllers_.Find(containerKey);
    if (!controller) {
        Log::ErrorFormat("Data container with key '{0}' does not exist.", containerKey);
        // An unknown container is an error, whereas keys without a record are merely left out.
        return CompletedTask(SaveError("there is no such container"));
    }
    std::vector<PropertyData*> records;
    for (auto& key : keys)
        if (auto* record = properties_.Find(key)) records.push_back(record);
    return controller->SaveProperties(std::move(records), immediately);
}

bool DataSaveController::IsReady(const std::string& containerKey) const
{
    auto* controller = controllers_.Find(containerKey);
    return controller && controller->IsInitialized();
}

namespace {
// A copy of a pending move. It is kept as strings because MovedProperties may change while the
// saves are awaited.
struct Way {
    std::string key, source, destination;
    bool isOver = false;
};

std::vector<std::string> ArrivalsAt(const std::vector<Way>& ways, const std::string& containerKey)
{
    std::vector<std::string> keys;
    for (auto& way : ways)
        if (way.destination == containerKey) keys.push_back(way.key);
    return keys;
}
}  // namespace

// Saves the properties into their new containers first, and then all containers in full, which drops the properties from the old ones. Each
// is thus stored at least once, even if this is interrupted. While the new container cannot take a property, the old one keeps it.
Task<SaveError> DataSaveController::SaveMovedProperties(std::string wanted, bool immediately)
{
    std::vector<Way> ways;
    // Starts with the wanted container, so its result exists in any case. The loop adds both ends
    // of every pending move, also of those that do not touch the wanted one.
    std::map<std::string, SaveError> errors{{wanted, std::nullopt}};  // of every container involved
    for (auto& move : properties_.MovedProperties) {
        auto& way = ways.emplace_back(move.record->Key, move.source, move.record->CurrentDataContainerKey());
        errors[way.source], errors[way.destination];
    }
    for (auto& [containerKey, error] : errors) {
        auto arrivals = ArrivalsAt(ways, containerKey);
        // Other containers are left out until they are initialized. Their arrivals then stay not
        // over, and the old container goes on storing them.
        if (arrivals.empty() || (containerKey != wanted && !IsReady(containerKey))) continue;
        error = co_await SaveInto(containerKey, std::move(arrivals), immediately);
        for (auto& way : ways)
            if (way.destination == containerKey) way.isOver = !error;
    }
    // Compares with the current state of the move, because a property may have moved on during the
    // awaits; storing it in the earlier destination then does not settle the move.
    auto isOver = [&](const Properties::Move& move) {  // unless it has another destination by now
        return std::ranges::any_of(ways, [&](auto& way) {
            return way.isOver && way.key == move.record->Key && way.source == move.source &&
                   way.destination == move.record->CurrentDataContainerKey();
        });
    };
    // Say gem moves from old to new. If new stored it, old hands it over and is saved without it.
    // If new failed, new is skipped here, gem becomes a guest of old and is saved there again.
    for (auto& [containerKey, error] : errors) {
        auto* controller = controllers_.Find(containerKey);
        if (!controller || error || (containerKey != wanted && !IsReady(containerKey))) continue;
        for (auto& way : ways)
            if (way.isOver && way.source == containerKey) HandOver(way.key, way.source, way.destination);
        std::vector<std::string> guests;
        for (auto& move : properties_.MovedProperties)
            if (move.source == containerKey && !isOver(move)) guests.push_back(move.record->Key);
        error = co_await controller->SaveAllProperties(immediately, guests);
    }
    // A move is forgotten only if its destination stored the property and no error stands against
    // its source; otherwise the next save tries again.
    std::erase_if(properties_.MovedProperties, [&](auto& move) { return isOver(move) && !errors[move.source]; });
    // Failures of other containers do not show in this result: if old is wanted and only new
    // fails, the answer is still success.
    co_return errors[wanted];
}

void DataSaveController::HandOver(const std::string& key, const std::string& source, const std::string& destination)
{
    auto *from = controllers_.Find(source), *to = controllers_.Find(destination);
    // Does nothing if either container is unknown or both are the same.
    if (from && to && from != to) from->Container()->HandOver(key, *to->Container());
}

}  // namespace Halvene::Data
