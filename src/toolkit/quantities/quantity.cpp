/*
 * Keeps a real amount and a shown one, which is the real amount minus all that is held in named
 * locks. A change under a name adds a lock, so the shown amount waits until the lock is removed.
 */
#include "toolkit/quantities/quantity.h"

#include "engine/values/random.h"
#include "framework/log/log.h"
#include "toolkit/observable/set_safely.h"

#include <algorithm>
#include <cstdint>
#include <limits>
#include <string_view>

namespace Tarnwick {

int IQuantity::GetLockedValue() const
{
    int sum = 0;
    for (auto& [name, amount] : AllLocks()) sum += amount;
    return sum;
}

int Quantity::ChangeValue(int delta, const std::optional<std::string>& name)
{
    // Summed in 64 bits so that it cannot overflow before the clamp. An amount of 3 with delta -5
    // gives 0.
    auto sum = std::int64_t{QtyValue()} + delta;
    int changed = static_cast<int>(std::clamp<std::int64_t>(sum, 0, std::numeric_limits<int>::max()));
    // Must run before the amount is set, since it needs the old value. From 10, delta 5 holds 5:
    // 15 is stored and 10 still shown. A name in use throws with nothing changed.
    if (name) Hold(*name, changed - QtyValue());
    SetSafely(quantity_, changed);
    if (!name) Show();
    return changed;
}

void Quantity::DecreaseVisualValue(int delta, const std::string& name)
{
    Hold(name, delta);
    Show();
}

void Quantity::Show() { SetSafely(visualQuantity_, QtyValue() - GetLockedValue()); }

void Quantity::Hold(const std::string& name, int amount)
{
    if (!locks_.emplace(name, amount).second) throw std::invalid_argument("the quantity is already held under the name " + name);
}

bool Quantity::TryRemoveLock(const std::string& name)
{
    if (!locks_.contains(name)) return false;
    RemoveLock(name);
    return true;
}

void Quantity::RemoveLock(const std::string& name)
{
    auto lock = locks_.find(name);
    RemoveLock(name, lock == locks_.end() ? 0 : lock->second);
}

void Quantity::RemoveLock(const std::string& name, int parts)
{
    auto lock = locks_.find(name);
    if (lock == locks_.end()) return Halvene::Log::Error("There is no lock with Guid " + name + ". Returning");
    lock->second -= parts;
    // A lock of 5 less 2 parts keeps 3, and the shown amount rises by 2.
    if (lock->second < 1) locks_.erase(lock);
    Show();
}

std::string Locks::GetUniqueLock(const std::string& lockBase)
{
    static constexpr std::string_view characters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";
    auto name = lockBase + "_";
    // Eight random characters make it unlikely that Hold meets a name in use.
    for (int i = 0; i < 8; ++i) name += characters[Engine::Random::Current().Below(0, characters.size())];
    return name;
}

}  // namespace Tarnwick
