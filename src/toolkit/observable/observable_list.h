// A list that notifies subscribers of single additions and removals and of its count. Operations on ranges notify nobody.
#pragma once
#include "toolkit/observable/observable_collection.h"

#include <span>

namespace Tarnwick::inline Observable {

// Single additions and removals change the list first, then notify with a local copy of the item,
// which stays valid if a subscriber changes the list again.
template <class T> class ObservableList : public ObservableCollection<T> {
public:
    ObservableList() = default;
    explicit ObservableList(std::span<const T> items)
    {
        for (auto& item : items) Add(item);
    }

    const std::vector<T>& List() const { return list_; }
    int Count() const { return static_cast<int>(list_.size()); }
    const T& operator[](int index) const { return list_.at(index); }
    auto begin() const { return list_.begin(); }
    auto end() const { return list_.end(); }
    int IndexOf(const T& item) const  // -1 when it is absent
    {
        auto found = Find(item);
        return found == list_.end() ? -1 : static_cast<int>(found - list_.begin());
    }
    bool Contains(const T& item) const { return Find(item) != list_.end(); }

    void Add(T item) { Insert(Count(), std::move(item)); }
    void Insert(int index, T item)
    {
        // An index equal to Count() is allowed and appends, which Add relies on.
        if (index < 0 || index > Count()) throw std::out_of_range("the index lies outside the list");
        list_.insert(list_.begin() + index, item);
        Added(item);
    }
    bool Remove(T item)  // also notifies if the item is absent, but then returns false
    {
        // Only the first equal item goes: removing 4 from 4, 7, 4 leaves 7, 4.
        auto found = Find(item);
        bool isFound = found != list_.end();
        if (isFound) list_.erase(found);
        Removed(item);
        return isFound;
    }
    void RemoveAt(int index)
    {
        // Copied before the erase, which moves later items into its place. at() also checks the
        // index for the next line, and a negative one throws too.
        T item = list_.at(index);
        list_.erase(list_.begin() + index);
        Removed(item);
    }
    void Set(int index, T item)  // notifies of a removal and an addition
    {
        T old = std::exchange(list_.at(index), item);
        // If a subscriber destroyed the list during the removal, the addition must not touch it.
        if (Removed(old)) Added(item);
    }
    void Clear()
    {
        list_.clear();
        // A subscriber may refill the list while the clear is announced, so the real size is used
        // rather than 0.
        if (this->NotifyCleared()) this->SetCount(list_.size());
    }

    void AddRange(std::span<const T> items) { InsertRange(Count(), items); }
    void InsertRange(int index, std::span<const T> items)
    {
        if (index < 0 || index > Count()) throw std::out_of_range("the index lies outside the list");
        list_.insert(list_.begin() + index, items.begin(), items.end());
    }
    void RemoveRange(int index, int count)
    {
        // Comparing with Count() - index avoids adding index and count, which could overflow. Of 5
        // items, index 3 with count 3 fails, since 3 > 2.
        if (index < 0 || count < 0 || count > Count() - index) throw std::out_of_range("the range lies outside the list");
        list_.erase(list_.begin() + index, list_.begin() + index + count);
    }
    template <class Predicate> int RemoveAll(Predicate predicate) { return static_cast<int>(std::erase_if(list_, predicate)); }
    void SetSilent(std::vector<T> list)
    {
        list_ = std::move(list);
        this->SetCountSilent(list_.size());
    }

private:
    auto Find(const T& item) const
    {
        // IndexOf, Contains and Remove share this comparison, so they agree on which items are
        // equal.
        return std::ranges::find_if(list_, [&](const T& other) { return EngineEqualityComparer::Equals(other, item); });
    }
    void Added(const T& item)
    {
        // Subscribers to additions hear first, those to the count second, and only if the list
        // still exists.
        if (this->NotifyAdded(item)) this->SetCount(list_.size());
    }
    bool Removed(const T& item)  // returns whether this list still exists
    {
        if (!this->NotifyRemoved(item)) return false;
        this->SetCount(list_.size());
        return true;
    }

    std::vector<T> list_;
};

template <class T> using IReadOnlyObservableList = const ObservableList<T>;

}  // namespace Tarnwick::inline Observable
