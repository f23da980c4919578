// Base of the interfaces that a described class may offer to the code that reads and writes it, which finds them by dynamic_cast.
#pragma once

namespace Engine {

struct Described {
    virtual ~Described() = default;
};

}  // namespace Engine
