// Base of the interfaces that a described class may offer to those who read and write it. They find them by dynamic_cast.
#pragma once

namespace Engine {

struct Described {
    virtual ~Described() = default;
};

}  // namespace Engine
