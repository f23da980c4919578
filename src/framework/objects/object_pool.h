// Keeps objects that are expensive to create, so that they can be reused. An element is a handle or a pointer that is null once its target
// is gone.
#pragma once
#include "engine/objects/handle.h"
#include "engine/scenes/scenes.h"

#include <algorithm>
#include <vector>

namespace Halvene {

template <class Element> class BaseObjectPool {
public:
    virtual ~BaseObjectPool() = default;

    int Count() const { return count_; }  // of all that were created, even those that did not fit back in
    int Inactive() const { return static_cast<int>(stack_.size()); }
    int Active() const { return Count() - Inactive(); }
    const std::vector<Element>& ObjectsInUse() const { return objectsInUse_; }  // in the order in which they were taken

    int MaximumInactiveElements = 0;  // 0: no limit

    Element Get()
    {
        Element element{};
        while (!element && !stack_.empty()) {
            element = std::move(stack_.back());
            stack_.pop_back();
            if (!element) --count_;
        }
        if (!element) element = Make();
        objectsInUse_.push_back(element);
        OnObjectTaken(element);
        return element;
    }
    void Release(const Element& released)  // does nothing if it did not come from this pool
    {
        auto place = std::ranges::find(objectsInUse_, released);
        if (place == objectsInUse_.end()) return;
        auto element = std::move(*place);
        objectsInUse_.erase(place);
        OnObjectReturned(element);
        bool isFull = MaximumInactiveElements != 0 && Inactive() >= MaximumInactiveElements;
        if (isFull || !element) DestroyElement(element);
        else stack_.push_back(std::move(element));
    }
    void Populate(int size)
    {
        while (Inactive() < size) stack_.push_back(Make());
    }
    void Clear()  // those in use live on but are no longer counted
    {
        for (; !stack_.empty(); stack_.pop_back()) DestroyElement(stack_.back());
        count_ = 0;
    }

protected:
    virtual Element CreateElement() = 0;
    virtual void DestroyElement(const Element& element) = 0;  // it can be null
    virtual void OnObjectTaken(const Element&) {}
    virtual void OnObjectReturned(const Element&) {}

private:
    Element Make()
    {
        ++count_;
        return CreateElement();
    }
    std::vector<Element> stack_;  // inactive, the last one returned on top
    std::vector<Element> objectsInUse_;
    int count_ = 0;
};

// Components on one object, which outlives the scenes and is destroyed with the pool.
template <class Component> class ComponentObjectPool : public BaseObjectPool<Engine::Handle<Component>> {
public:
    ComponentObjectPool() : rootObject_(Engine::Scenes::Current().Lasting().Add(Engine::FullName<Component>() + "Root")) {}
    ComponentObjectPool(const ComponentObjectPool&) = delete;
    ComponentObjectPool& operator=(const ComponentObjectPool&) = delete;
    ~ComponentObjectPool() override
    {
        if (rootObject_) rootObject_->Destroy();
    }
    Engine::Object& RootObject() const { return *rootObject_; }

protected:
    Engine::Handle<Component> CreateElement() override { return rootObject_->template Add<Component>(); }
    void DestroyElement(const Engine::Handle<Component>& element) override
    {
        if (element) element->Destroy();
    }

private:
    Engine::Handle<Engine::Object> rootObject_;
};

}  // namespace Halvene
