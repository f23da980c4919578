// Small operations on lists and other sequences that the standard library lacks.
#pragma once
#include "engine/values/random.h"
#include "toolkit/collections/equality.h"

#include <fmt/format.h>

#include <algorithm>
#include <functional>
#include <iterator>
#include <queue>
#include <ranges>
#include <set>
#include <stdexcept>
#include <string>
#include <vector>

namespace Tarnwick::inline Utilities {

template <std::ranges::range Source> using ElementOf = std::ranges::range_value_t<Source>;
template <std::ranges::range Source> using ListOf = std::vector<ElementOf<Source>>;

template <std::ranges::input_range Source> ListOf<Source> ToList(const Source& source)
{
    return ListOf<Source>(std::ranges::begin(source), std::ranges::end(source));
}

// Every order is equally likely.
template <std::ranges::input_range Source> ListOf<Source> Shuffle(const Source& source, Engine::Random& random = Engine::Random::Current())
{
    auto items = ToList(source);
    // A Fisher-Yates shuffle: place i gets one of the elements not yet placed, itself included.
    // The last one has no choice left, so the loop stops before it.
    for (int i = 0, count = static_cast<int>(items.size()); i < count - 1; ++i) std::swap(items[i], items[random.Below(i, count)]);
    return items;
}
// Returns a random element, or a copy of it if the list is a temporary. Throws if the list is empty.
template <std::ranges::random_access_range List>
std::conditional_t<std::is_lvalue_reference_v<List>, const ElementOf<List>&, ElementOf<List>> GetRandom(List&& list)
{
    auto count = static_cast<int>(std::ranges::size(list));
    if (count == 0) throw std::out_of_range("an empty list has no element to draw");
    return list[Engine::Random::Current().Below(0, count)];
}

// Returns the argument itself, so calls can be chained; for a temporary the reference lasts only
// until the end of the full expression.
template <std::ranges::input_range Source, class Action> const Source& ForEach(const Source& source, Action action)
{
    for (auto& item : source) action(item);
    return source;
}
template <std::ranges::input_range Source> int IndexOf(const Source& source, const ElementOf<Source>& wanted)  // -1 when it is absent
{
    int place = 0;
    for (auto& item : source) {
        // This finds NaN too, but elements of a class without == are never found.
        if (EngineEqualityComparer::Equals(item, wanted)) return place;
        ++place;
    }
    return -1;
}
// The alternate is built by the caller in any case, unlike the provider of GetValueOrDefault,
// which runs only for a missing key.
template <std::ranges::input_range Source> ElementOf<Source> FirstOrDefault(const Source& source, ElementOf<Source> alternate)
{
    return std::ranges::empty(source) ? std::move(alternate) : *std::ranges::begin(source);
}
template <std::ranges::input_range Source, class Predicate>
ElementOf<Source> FirstOrDefault(const Source& source, Predicate predicate, ElementOf<Source> alternate)
{
    auto found = std::ranges::find_if(source, predicate);
    return found == std::ranges::end(source) ? std::move(alternate) : *found;
}
// Each element followed by a comma.
template <std::ranges::input_range Source> std::string Print(const Source& source)
{
    std::string text;
    for (auto& item : source) fmt::format_to(std::back_inserter(text), "{},", item);
    return text;
}
// The same elements the same number of times, in any order.
template <std::ranges::forward_range Source> bool ScrambledEquals(const Source& a, const Source& b)
{
    // Elements are compared with ==, not with EngineEqualityComparer, so a list that holds NaN
    // doesn't match even itself. The time can grow with the square of the length.
    return std::ranges::is_permutation(a, b);
}

// The objects that are also of the class T.
template <class T, std::ranges::input_range Source> std::vector<T*> SafeCast(const Source& source)
{
    std::vector<T*> cast;
    // Accepts pointers or handles: empty ones are skipped, and &* makes a plain pointer of the
    // others for the cast. The results own nothing.
    for (auto& object : source)
        if (auto* found = object ? dynamic_cast<T*>(&*object) : nullptr) cast.push_back(found);
    return cast;
}
template <std::ranges::input_range Source, class KeySelector> ListOf<Source> DistinctBy(const Source& source, KeySelector keySelector)
{
    // Keys are stored by value even if the selector returns a reference, and std::set tells them
    // apart by <, not by ==.
    std::set<std::decay_t<std::invoke_result_t<KeySelector, const ElementOf<Source>&>>> keys;
    ListOf<Source> distinct;
    // Insertion succeeds only for a new key, so the first element with each key stays, in source
    // order: keys 2, 1, 2 keep the first two elements.
    for (auto& item : source)
        if (keys.insert(std::invoke(keySelector, item)).second) distinct.push_back(item);
    return distinct;
}
template <std::ranges::input_range Source> ListOf<Source> SkipLast(const Source& source, int count = 1)
{
    auto items = ToList(source);
    // Taking the smaller number keeps the unsigned subtraction from wrapping: dropping 5 of 3
    // elements leaves none.
    items.resize(items.size() - std::min(items.size(), static_cast<std::size_t>(count)));
    return items;
}
template <std::ranges::input_range Source, class Predicate> ListOf<Source> SkipUntil(const Source& source, Predicate predicate)
{
    auto found = std::ranges::find_if(source, predicate);
    // The match itself is dropped as well: skipping {1, 2, 3, 4} until 2 gives {3, 4}. Without a
    // match nothing is left.
    return found == std::ranges::end(source) ? ListOf<Source>() : ListOf<Source>(std::next(found), std::ranges::end(source));
}
template <std::ranges::input_range Source> ListOf<Source> MyAppend(const Source& source, ElementOf<Source> last)
{
    auto items = ToList(source);
    items.push_back(std::move(last));
    return items;
}
template <std::ranges::input_range Source> ListOf<Source> MyPrepend(const Source& source, ElementOf<Source> first)
{
    auto items = ToList(source);
    items.insert(items.begin(), std::move(first));
    return items;
}
template <std::ranges::input_range Source> std::queue<ElementOf<Source>> ToQueue(const Source& source)
{
    return std::queue<ElementOf<Source>>(std::ranges::begin(source), std::ranges::end(source));
}

template <class T> void AddUnique(std::vector<T>& list, const T& item)
{
    // Elements of a class without == always count as absent, so they are added each time.
    if (IndexOf(list, item) < 0) list.push_back(item);
}
template <class T> void RemoveIfContains(std::vector<T>& list, const T& item)
{
    // Erases the first match only; later duplicates stay.
    if (int place = IndexOf(list, item); place >= 0) list.erase(list.begin() + place);
}
// Inserts the items so that the list keeps the order of the reference. Items that the reference lacks go to the end.
template <class T> void InsertRelative(std::vector<T>& list, const std::vector<T>& reference, const std::vector<T>& items)
{
    for (auto& item : items) {
        int wanted = IndexOf(reference, item);
        // Finds the first element that the reference places later. With the reference {A, B, C,
        // D}, the list {A, D} and the items {C, B}, C goes before D and then B before C. An
        // unknown item has index -1 and fails the test everywhere, which leaves the end as its
        // place. The list must already follow the reference.
        auto after = std::ranges::find_if(list, [&](const T& other) { return wanted >= 0 && wanted < IndexOf(reference, other); });
        list.insert(after, item);
    }
}

template <class Dictionary, class Provider>
typename Dictionary::mapped_type GetValueOrDefault(const Dictionary& dictionary, const typename Dictionary::key_type& key,
                                                   Provider provider)
{
    auto found = dictionary.find(key);
    // The provider's value is returned but not stored in the dictionary.
    return found == dictionary.end() ? provider() : found->second;
}
template <class Dictionary> void AddAllKVPFrom(Dictionary& destination, const Dictionary& source)  // overwrites
{
    for (auto& [key, value] : source) destination.insert_or_assign(key, value);
}

}  // namespace Tarnwick::inline Utilities
