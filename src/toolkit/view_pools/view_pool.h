// Copies of one template: those in use, and inactive ones that wait to be reused.
#pragma once
#include "engine/objects/object.h"

#include <deque>
#include <map>

namespace Tarnwick {

class ViewPool {
public:
    // Copies are children of the parent or, if there is none or it was destroyed, of the default parent.
    ViewPool(Engine::Object& templateObject, Engine::Object* parent, Engine::Object& defaultParent, int initialSize = 0);
    ViewPool(const ViewPool&) = delete;
    ViewPool& operator=(const ViewPool&) = delete;
    ~ViewPool();  // destroys all copies, also those in use

    int InstanceId() const { return instanceId_; }                                             // the template's
    Engine::Object* Parent() const { return parent_ ? parent_.Get() : defaultParent_.Get(); }  // null once both are destroyed

    // Activates the copy that has waited longest, or a new one if none waits.
    Engine::Object& SpawnObject();
    template <class T> T* SpawnObject()  // null, with a logged error, if the template has no such component
    {
        auto& copy = SpawnObject();
        auto* component = copy.Find<T>();
        if (!component) ReportMissing(Engine::FullName<T>(), copy);
        return component;
    }
    void ReleaseObject(Engine::Object& copy);

    using Copies = std::map<int, Engine::Handle<Engine::Object>>;  // by instance identifier
    const Copies& AliveObjects() const { return alive_; }

private:
    Engine::Object& MakeCopy();
    static void ReportMissing(const std::string& component, const Engine::Object& copy);

    int instanceId_;
    Engine::Handle<Engine::Object> template_;
    Engine::Handle<Engine::Object> parent_;
    Engine::Handle<Engine::Object> defaultParent_;
    std::deque<Engine::Handle<Engine::Object>> waiting_;
    Copies alive_;
};

}  // namespace Tarnwick
