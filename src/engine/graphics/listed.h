// Base of component classes that list their active instances, so that the renderer can visit them all.
#pragma once
#include "engine/objects/component.h"

#include <span>
#include <vector>

namespace Engine {

template <class T> class Listed : public Component {
public:
    static std::span<T* const> Active() { return active_; }

    void OnEnabled() override
    {
        place_ = active_.size();
        active_.push_back(static_cast<T*>(this));
    }
    void OnDisabled() override
    {
        active_.back()->place_ = place_;
        active_[place_] = active_.back();
        active_.pop_back();
    }

private:
    inline static std::vector<T*> active_;
    std::size_t place_ = 0;
};

}  // namespace Engine
