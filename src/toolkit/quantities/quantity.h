// An amount that the player owns, and the amount that screens show.
//
// A part can be held back under a name until a presentation releases it: coins of a reward stay hidden until they have flown to the
// counter. Screens show the real amount minus everything that is held. Both amounts are right even if a subscriber throws.
#pragma once
#include "toolkit/observable/observable_property.h"

#include <algorithm>
#include <map>
#include <optional>
#include <string>

namespace Tarnwick {

class IQuantity {
public:
    virtual ~IQuantity() = default;

    int QtyValue() const { return Qty().Value(); }
    virtual IReadOnlyObservableProperty<int>& Qty() const = 0;
    virtual IReadOnlyObservableProperty<int>& VisualQty() const = 0;

    virtual void DecreaseVisualValue(int delta, const std::string& name) = 0;  // holds back a part of the current amount
    virtual bool TryRemoveLock(const std::string& name) = 0;                   // false if nothing is held under the name
    virtual void RemoveLock(const std::string& name) = 0;
    virtual void RemoveLock(const std::string& name, int parts) = 0;  // releases a part; the hold ends when less than 1 is left
    bool HasAnyLock() const { return !AllLocks().empty(); }
    int GetLockedValue() const;
    virtual const std::map<std::string, int>& AllLocks() const = 0;  // the amount held under each name
};

class Quantity final : public IQuantity {
public:
    int SetValue(int value) { return ChangeValue(std::max(value, 0) - QtyValue()); }  // returns the new amount
    // The amount is clamped between 0 and the largest int. With a name, which must be new, the change is held: it shows only once the name
    // is released.
    int ChangeValue(int delta, const std::optional<std::string>& name = std::nullopt);
    void DecreaseVisualValue(int delta, const std::string& name) override;
    void Copy(const Quantity& other) { SetValue(other.QtyValue()); }

    IReadOnlyObservableProperty<int>& Qty() const override { return quantity_; }
    IReadOnlyObservableProperty<int>& VisualQty() const override { return visualQuantity_; }
    bool TryRemoveLock(const std::string& name) override;
    void RemoveLock(const std::string& name) override;
    void RemoveLock(const std::string& name, int parts) override;
    const std::map<std::string, int>& AllLocks() const override { return locks_; }

private:
    void Hold(const std::string& name, int amount);
    void Show();

    ObservableProperty<int> quantity_;
    ObservableProperty<int> visualQuantity_;
    std::map<std::string, int> locks_;
};

struct Locks {
    static std::string GetUniqueLock(const std::string& lockBase);  // a new name that begins with its purpose
};

}  // namespace Tarnwick
