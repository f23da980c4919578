// A copy that shares nothing with its original: records held by shared pointer are copied as well.
#pragma once
#include "engine/description/type.h"

namespace Engine {

// Copies everything that a copied value still shares with the original. Records of polymorphic classes stay shared.
void Unshare(const Type& type, void* value);

template <class T> T DeepCopy(const T& original)
{
    T copy = original;
    Unshare(TypeOf<T>(), &copy);
    return copy;
}

}  // namespace Engine
