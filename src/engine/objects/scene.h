// A set of objects that is loaded and unloaded together.
#pragma once
#include "engine/objects/object.h"

namespace Engine {

class Scene final : public Entity {
public:
    explicit Scene(std::string name) : name_(std::move(name)) {}
    ~Scene() override;

    const std::string& Name() const { return name_; }
    const Object::List& Roots() const { return roots_; }
    Object& Add(std::string name);
    // An object on which nothing runs until it is activated.
    Object& AddInactive(std::string name);

private:
    friend class Object;
    std::string name_;
    Object::List roots_;
};

}  // namespace Engine
