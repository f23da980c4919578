// A set of objects that are loaded and unloaded together, and the container in which their modules are bound.
#pragma once
#include "engine/objects/object.h"

namespace Engine {

enum class Opening { AtOnce, Later };

class Scene final : public Entity {
public:
    explicit Scene(std::string name, Opening opening = Opening::AtOnce, Container* above = nullptr);
    ~Scene() override;

    const std::string& Name() const { return name_; }
    const Object::List& Roots() const { return roots_; }
    Container& GetContainer() { return container_; }
    Object& Add(std::string name);
    Object& AddInactive(std::string name);  // nothing runs on it until it is activated

    bool IsOpen() const { return isOpen_; }  // until then nothing runs on its objects
    void Open();
    // Disposes the modules while the objects still exist, then destroys the objects before the modules.
    void Close();

private:
    friend class Object;
    std::string name_;
    Container container_;
    Object::List roots_;
    bool isOpen_;
};

}  // namespace Engine
