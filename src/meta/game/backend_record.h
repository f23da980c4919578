// Base of systems that keep a feature's model in step with its record in the player's state:
//
//     class EnergyHandleBackendDataSystem : public BackendRecordSystem<&Backend::UserData::EnergyUserData> {
//     public:
//         EnergyHandleBackendDataSystem(Backend::BackendFacade& backend, EnergyModel& model) : BackendRecordSystem(backend), model_(model)
//         {}
//
//     private:
//         void Take(const EnergyUserData& energy) override { model_.EnergyData = energy.EnergyData; }
//         EnergyModel& model_;
//     };
#pragma once
#include "backend/backend_facade.h"

#include <unordered_set>

namespace Tarnwick::Pellaro {

template <auto Record> class BackendRecordSystem : public Engine::IInitializable {
public:
    using Data = typename std::remove_cvref_t<decltype(std::declval<Backend::UserData>().*Record)>::value_type;

    void Initialize() override
    {
        Engine::Guarded([this] { Begin(Whole()); });  // the stored record may be damaged; later changes must still arrive
        backend_.OnNewUserDataDiff().Subscribe({this, &BackendRecordSystem::TakeDiff});
    }

protected:
    explicit BackendRecordSystem(Backend::BackendFacade& backend) : backend_(backend) {}

    virtual void Begin(const Data& whole) { Take(whole); }  // when the module starts
    // Called with the changes after a backend call has changed the record. Removed list entries are not among them; see KeysThatLeft.
    virtual void Take(const Data& changed) = 0;

    const Data& Whole() const { return (backend_.UserData().Value().get()->*Record).value(); }  // as it is now

private:
    void TakeDiff(const Backend::UserData& diff)
    {
        if (auto& changed = diff.*Record) Engine::Guarded([&] { Take(*changed); });  // an error must not stop the other models
    }

    Backend::BackendFacade& backend_;
};

// Returns the held keys that no entry has any more, such as those of merged cards or claimed quests.
template <class Entry, class Key> std::vector<Key> KeysThatLeft(std::vector<Key> held, const std::vector<Entry>& entries, Key Entry::* key)
{
    std::unordered_set<Key> there;
    for (auto& entry : entries) there.insert(entry.*key);
    std::erase_if(held, [&](const Key& one) { return there.contains(one); });
    return held;
}

}  // namespace Tarnwick::Pellaro
