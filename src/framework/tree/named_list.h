// Values by name, in the order in which they were added.
#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Halvene {

// Entries live in a vector, which gives the order. Short lists are searched linearly, longer ones
// through a hash table that holds only positions. Even a const search may build that table, so it
// counts as a write when threads share a list.
template <class T> class NamedList {
public:
    struct Entry {
        std::string name;
        T value;
    };

    // The pointer is valid only until the next Add or Remove, which may move the entries.
    const T* Find(std::string_view name) const
    {
        auto position = PositionOf(name);
        return position < entries_.size() ? &entries_[position].value : nullptr;
    }
    T* Find(std::string_view name) { return const_cast<T*>(std::as_const(*this).Find(name)); }
    bool Contains(std::string_view name) const { return PositionOf(name) < entries_.size(); }
    void Reserve(std::size_t count) { entries_.reserve(count); }
    void Add(std::string name, T value) { Add(Entry{std::move(name), std::move(value)}); }  // the name must be new
    void Add(Entry&& entry)
    {
        entries_.push_back(std::move(entry));
        if (slots_) Enter(entries_.size() - 1);
    }
    bool Remove(std::string_view name)
    {
        auto position = PositionOf(name);
        if (position >= entries_.size()) return false;
        entries_.erase(entries_.begin() + static_cast<std::ptrdiff_t>(position));
        // The entries behind the removed one have moved up, so the stored positions are wrong. The
        // next search of a long list builds a new table.
        slots_ = nullptr;
        return true;
    }

    std::size_t size() const { return entries_.size(); }
    bool empty() const { return entries_.empty(); }
    auto begin() const { return entries_.begin(); }
    auto end() const { return entries_.end(); }

private:
    using Slots = std::vector<std::uint32_t>;
    static constexpr std::size_t mostWithoutSlots = 12;

    // Returns the number of entries if the name is missing.
    std::size_t PositionOf(std::string_view name) const
    {
        if (entries_.size() <= mostWithoutSlots) {
            std::size_t position = 0;
            while (position < entries_.size() && entries_[position].name != name) ++position;
            return position;
        }
        // 13 entries ask for 52 slots and get 64.
        if (!slots_) Rebuild(entries_.size() * 4);
        // Collisions move on to the next slot, wrapping at the end. The search terminates because
        // at least half of the slots are free.
        for (auto slot = FirstSlot(name);; slot = (slot + 1) & (slots_->size() - 1)) {
            auto taken = (*slots_)[slot];
            if (!taken) return entries_.size();
            if (entries_[taken - 1].name == name) return taken - 1;
        }
    }
    std::size_t FirstSlot(std::string_view name) const { return std::hash<std::string_view>()(name) & (slots_->size() - 1); }
    void Enter(std::size_t position) const
    {
        // At most half full: with 64 slots, the 33rd entry leads to a table of 256. Rebuild enters
        // that entry too, as it is already in the vector.
        if (entries_.size() * 2 > slots_->size()) return Rebuild(slots_->size() * 4);
        auto slot = FirstSlot(entries_[position].name);
        while ((*slots_)[slot]) slot = (slot + 1) & (slots_->size() - 1);
        (*slots_)[slot] = static_cast<std::uint32_t>(position + 1);
    }
    void Rebuild(std::size_t least) const
    {
        // The size must be a power of two, because the masks above replace a modulo.
        std::size_t size = 32;
        while (size < least) size *= 2;
        slots_ = std::make_unique<Slots>(size);
        for (std::size_t i = 0; i < entries_.size(); ++i) Enter(i);
    }

    std::vector<Entry> entries_;
    // A hash table of the entries' positions plus one; 0 is a free slot. It is created when a long list is first searched.
    mutable std::unique_ptr<Slots> slots_;
};

}  // namespace Halvene
