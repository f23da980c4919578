// Small operations on lists and scenes.
#pragma once
#include "engine/objects/object.h"
#include "engine/values/random.h"

#include <algorithm>
#include <iterator>

namespace Halvene {

// In place; every order is equally likely.
template <class List> void Shuffle(List& list, Engine::Random& random = Engine::Random::Current())
{
    for (int count = static_cast<int>(list.size()); count > 1; --count) std::swap(list[random.Below(0, count)], list[count - 1]);
}

// Returns the type's empty value if the list is empty.
template <class List> typename List::value_type PickRandom(const List& list, Engine::Random& random = Engine::Random::Current())
{
    if (list.empty()) return {};
    return list[random.Below(0, static_cast<int>(list.size()))];
}

// The nearest component of the class on every branch below the object, in the order of the children. Ignores the object itself.
template <class T> std::vector<T*> GetFirstComponents(const Engine::Object& object)
{
    std::vector<T*> found;
    for (auto& child : object.Children()) {
        if (auto* component = child->template Find<T>()) found.push_back(component);
        else std::ranges::copy(GetFirstComponents<T>(*child), std::back_inserter(found));
    }
    return found;
}

}  // namespace Halvene
