// Values by key, with subscribers as in ObservableList.
#pragma once
#include "toolkit/observable/observable_collection.h"

#include <map>

namespace Tarnwick::inline Observable {

template <class Key, class T> class ObservableDictionary : public ObservableCollection<Key, T> {
public:
    ObservableDictionary() = default;
    explicit ObservableDictionary(const std::map<Key, T>& pairs)
    {
        for (auto& [key, value] : pairs) Add(key, value);
    }

    const std::map<Key, T>& Dictionary() const { return dictionary_; }
    int Count() const { return static_cast<int>(dictionary_.size()); }
    const T& operator[](const Key& key) const { return dictionary_.at(key); }
    // The pointer stays valid until its entry is removed. Set assigns in place, so the pointer
    // then shows the new value.
    const T* TryGetValue(const Key& key) const
    {
        auto found = dictionary_.find(key);
        return found == dictionary_.end() ? nullptr : &found->second;
    }
    bool ContainsKey(const Key& key) const { return dictionary_.contains(key); }
    auto begin() const { return dictionary_.begin(); }
    auto end() const { return dictionary_.end(); }

    void Add(Key key, T value)
    {
        // The map gets copies, so the notification below can refer to the local key and value even
        // if a subscriber removes the entry. A duplicate key throws before anybody is notified.
        if (!dictionary_.emplace(key, value).second) throw std::invalid_argument("the dictionary already has this key");
        Added(key, value);
    }
    bool Remove(Key key)  // also notifies if the key is absent, then with a default value
    {
        // The entry leaves the map before subscribers hear of it. Removing the absent key 7 from a
        // dictionary of ints notifies with 7 and 0, then returns false.
        auto pair = dictionary_.extract(key);
        Removed(key, pair ? std::move(pair.mapped()) : T{});
        return static_cast<bool>(pair);
    }
    void Set(Key key, T value)  // the key must exist; notifies of a removal and an addition
    {
        // The new value is already in place when the removal is announced. An absent key makes
        // at() throw before that.
        T old = std::exchange(dictionary_.at(key), value);
        if (Removed(key, old)) Added(key, value);
    }
    void Clear()
    {
        dictionary_.clear();
        // The size is read after the notification, as a subscriber may have added entries
        // meanwhile.
        if (this->NotifyCleared()) this->SetCount(dictionary_.size());
    }
    void SetSilent(std::map<Key, T> dictionary)
    {
        dictionary_ = std::move(dictionary);
        this->SetCountSilent(dictionary_.size());
    }

private:
    void Added(const Key& key, const T& value)
    {
        // While a third entry is announced, Count() is already 3 but CountObservable() still holds
        // 2.
        if (this->NotifyAdded(key, value)) this->SetCount(dictionary_.size());
    }
    bool Removed(const Key& key, const T& value)  // returns whether this dictionary still exists
    {
        if (!this->NotifyRemoved(key, value)) return false;
        this->SetCount(dictionary_.size());
        return true;
    }

    std::map<Key, T> dictionary_;
};

template <class Key, class T> using IReadOnlyObservableDictionary = const ObservableDictionary<Key, T>;

}  // namespace Tarnwick::inline Observable
