// Copies of windows that can be open several times at once, such as a dialog for each open question. The original itself is never shown.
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
    void DestroyElement(const Engine::Handle<Window>&) override {}  // they are destroyed with the pool's object
    void OnObjectTaken(const Engine::Handle<Window>& instance) override;
    void OnObjectReturned(const Engine::Handle<Window>& instance) override;

private:
    Hierarchy& hierarchy_;
    Window& origin_;
    int made_ = 0;
    Engine::Handle<Engine::Object> object_;  // holds the original and the unused copies
};

class WindowsPools {
public:
    explicit WindowsPools(Hierarchy& hierarchy) : hierarchy_(hierarchy) {}

    void Add(Window& origin);
    WindowPool* Find(const Window& window) const;     // of an original or of a copy in use; null for other windows
    Window& GetInstance(Window& origin, bool isNew);  // otherwise the latest one in use; throws if there is none
    void Forget(Window& window);                      // returns a copy to its pool; removes an original with all its copies

private:
    Hierarchy& hierarchy_;
    std::map<const Window*, std::unique_ptr<WindowPool>> pools_;
};

}  // namespace Halvene::UI
