// Copies of one template: those in use, and those that wait for their next use, inactive.
#pragma once
#include "engine/objects/object.h"

#include <deque>
#include <map>

namespace Tarnwick {

class ViewPool {
public:
    // Copies stand below the parent or, without one or after its end, below the default parent.
    ViewPool(Engine::Object& templateObject, Engine::Object* parent, Engine::Object& defaultParent, int initialSize = 0);
    ViewPool(const ViewPool&) = delete;
    ViewPool& operator=(const ViewPool&) = delete;
    ~ViewPool();  // destroys all copies, also those in use

    int InstanceId() const { return instanceId_; }                                             // the template's
    Engine::Object* Parent() const { return parent_ ? parent_.Get() : defaultParent_.Get(); }  // none once both have ended

    // Activates the copy that has waited longest, or else a new one.
    Engine::Object& SpawnObject();
    template <class T> T* SpawnObject()  // none, with an error, when the template has no such component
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
