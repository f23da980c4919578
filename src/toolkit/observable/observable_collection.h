// What observable lists and dictionaries have in common: the count, and the subscribers to additions, removals and clears.
#pragma once
#include "toolkit/observable/observable_property.h"

namespace Tarnwick::inline Observable {

// Subscribers are notified after the change, those that take the item first. A notification throws if subscribers of its own kind are added
// or removed meanwhile.
template <class... Item> class ObservableCollection {
public:
    using Plain = Subscriber<>;
    using WithItem = Subscriber<const Item&...>;

    ObservableCollection() = default;
    ObservableCollection(const ObservableCollection&) = delete;
    ObservableCollection& operator=(const ObservableCollection&) = delete;

    IReadOnlyObservableProperty<int>& CountObservable() const { return count_; }

    void SubscribeAdd(Plain subscriber) const { added_.plain.Add(std::move(subscriber)); }
    void SubscribeAdd(WithItem subscriber) const { added_.withItem.Add(std::move(subscriber)); }
    void SubscribeRemove(Plain subscriber) const { removed_.plain.Add(std::move(subscriber)); }
    void SubscribeRemove(WithItem subscriber) const { removed_.withItem.Add(std::move(subscriber)); }
    void SubscribeReset(Plain subscriber) const { cleared_.Add(std::move(subscriber)); }

    void UnsubscribeAdd(const Plain& subscriber, bool isOptional = false) const { added_.plain.Remove(subscriber, isOptional); }
    void UnsubscribeAdd(const WithItem& subscriber, bool isOptional = false) const { added_.withItem.Remove(subscriber, isOptional); }
    void UnsubscribeRemove(const Plain& subscriber, bool isOptional = false) const { removed_.plain.Remove(subscriber, isOptional); }
    void UnsubscribeRemove(const WithItem& subscriber, bool isOptional = false) const { removed_.withItem.Remove(subscriber, isOptional); }
    void UnsubscribeReset(const Plain& subscriber, bool isOptional = false) const { cleared_.Remove(subscriber, isOptional); }

    void Dispose() const  // removes all subscribers; the contents stay
    {
        added_.Clear();
        removed_.Clear();
        cleared_.Clear();
        count_.Dispose();
    }

protected:
    ~ObservableCollection() = default;

    // These return whether this collection still exists: a subscriber may destroy it.
    bool NotifyAdded(const Item&... item) { return added_.Notify(item...); }
    bool NotifyRemoved(const Item&... item) { return removed_.Notify(item...); }
    bool NotifyCleared() { return cleared_.NotifyUnchanged(); }
    void SetCount(std::size_t count) { count_.SetValue(static_cast<int>(count)); }
    void SetCountSilent(std::size_t count) { count_.SetSilent(static_cast<int>(count)); }

private:
    struct Change {
        Subscribers<> plain;
        Subscribers<const Item&...> withItem;

        bool Notify(const Item&... item) const { return withItem.NotifyUnchanged(item...) && plain.NotifyUnchanged(); }
        void Clear()
        {
            plain.Clear();
            withItem.Clear();
        }
    };
    mutable Change added_;
    mutable Change removed_;
    mutable Subscribers<> cleared_;
    ObservableProperty<int> count_;
};

}  // namespace Tarnwick::inline Observable
