// Copies of windows that can be there several times at once, such as a question for each answer that is missing. The window itself only
// serves as their original.
#pragma once
#include "engine/objects/object.h"
#include "framework/objects/object_pool.h"

#include <map>
#include <memory>

namespace Halvene::UI {

class Hierarchy;
class Window;

class WindowPool final : public BaseObjectPool<Engine::Handle<Window>> {
public:
    WindowPool(Hierarchy& hierarchy, Window& origin);
    ~WindowPool() override;

protected:
    Engine::Handle<Window> CreateElement() override;
    void DestroyElement(const Engine::Handle<Window>&) override {}  // they go with the pool's object
    void OnObjectTaken(const Engine::Handle<Window>& instance) override;
    void OnObjectReturned(const Engine::Handle<Window>& instance) override;

private:
    Hierarchy& hierarchy_;
    Window& origin_;
    int made_ = 0;
    Engine::Handle<Engine::Object> object_;  // holds the original and the copies that nobody needs
};

class WindowsPools {
public:
    explicit WindowsPools(Hierarchy& hierarchy) : hierarchy_(hierarchy) {}

    void Add(Window& origin);
    WindowPool* Find(const Window& window) const;     // of an original or of a copy in use; none for other windows
    Window& GetInstance(Window& origin, bool isNew);  // else the latest one in use; an error when there is none
    void Forget(Window& window);                      // a copy goes back; an original goes with all its copies

private:
    Hierarchy& hierarchy_;
    std::map<const Window*, std::unique_ptr<WindowPool>> pools_;
};

}  // namespace Halvene::UI
