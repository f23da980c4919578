#include "match/character/services/control_service.h"

#include "engine/log/guard.h"
#include "toolkit/observable/set_safely.h"

namespace Tarnwick::Pellaro::Ingame {

namespace {
// An error in a subscriber must not stop what follows: a figure that is tackled loses the ball, and one that has slid gets up.
template <class Entry> void AddSafely(ObservableList<Entry>& list, const Entry& entry)
{
    Engine::Guarded([&] { list.Add(entry); });
}
}  // namespace

void IngameCharacterControlService::AddStun(std::string_view id, double duration, bool isBoosted)
{
    auto* recovery = boosts_.FindBoost(model_.TeamData().ID, BoostType::QuickRecovery);
    if (recovery) duration *= recovery->ValueOne;
    AddSafely(model_.Stuns, {{id, steps_.Now(), duration}, isBoosted});
}

void IngameCharacterControlService::AddMoveLock(std::string_view id, double duration)
{
    AddSafely(model_.MoveLocks, {id, steps_.Now(), duration});
}

void IngameCharacterControlService::SetInvincibility(double duration, std::string_view id)
{
    model_.InvincibilityData.RemoveAll([id](auto& entry) { return entry.Id == id; });
    model_.InvincibilityData.Add({id, steps_.Now(), duration});
}

void IngameCharacterControlService::Lock(std::string_view key)
{
    model_.Locks.emplace_back(key);
    Refresh();
}

void IngameCharacterControlService::Unlock(std::string_view key)
{
    if (auto found = std::ranges::find(model_.Locks, key); found != model_.Locks.end()) model_.Locks.erase(found);
    Refresh();
}

void IngameCharacterControlService::Refresh()
{
    SetSafely(model_.IsLocked, !model_.Locks.empty());
    Engine::Guarded([&] { model_.InputController.SetDirection(Engine::Vector3(0)); });  // before the lock, since a locked input ignores it
    model_.InputController.SetControllerLocked(model_.IsLocked.Value());
}

}  // namespace Tarnwick::Pellaro::Ingame
