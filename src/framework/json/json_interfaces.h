// Interfaces that a described class can implement to take part in its own conversion to and from JSON.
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

// Notified once the object's fields have been read.
struct IDeserializationListener : virtual Engine::Described {
    virtual void OnDeserialization() = 0;
};

}  // namespace Halvene::Serialization::Json
