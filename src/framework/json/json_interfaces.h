// What a class can do about its own JSON. A described class that derives from one of these is asked.
#pragma once
#include "engine/description/described.h"

#include <memory>

namespace Halvene {
class PropertyTree;
}

namespace Halvene::Serialization::Json {

// Writes and reads itself instead of its fields.
struct ICustomJsonSerialization : virtual Engine::Described {
    virtual std::shared_ptr<PropertyTree> Serialize() const = 0;
    virtual void Deserialize(const PropertyTree& tree) = 0;
};

// Told once the object's fields are read.
struct IDeserializationListener : virtual Engine::Described {
    virtual void OnDeserialization() = 0;
};

}  // namespace Halvene::Serialization::Json
