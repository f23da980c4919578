// The developers' tools on the screen: a small handle at the edge, which opens and closes the pages. In a match, there are also buttons
// that end it, and the key F does so at any time.
#pragma once
#include "debug/pages/debug_options_facade.h"
#include "engine/objects/object.h"

namespace Tarnwick::Pellaro::DebugOptions {

class DebugPanel : public Engine::IInitializable, public Engine::ITickable, public Engine::IDisposable {
public:
    explicit DebugPanel(const DebugOptionsFacade& options) : options_(options) {}

    void Initialize() override;
    void Tick() override;
    void Dispose() override;

private:
    void Draw();
    void DrawHandle();
    void DrawPages(float left, float top);
    void DrawMatchButtons();

    const DebugOptionsFacade& options_;
    bool isOpen_ = false;
    Engine::Handle<Engine::Object> tools_;  // includes the shield that keeps touches from the game below
};

}  // namespace Tarnwick::Pellaro::DebugOptions
