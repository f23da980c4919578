#pragma once
#include "engine/objects/object.h"
#include "toolkit/debug/gui_drawer.h"

namespace Dravendt::Vantaplay {

// Draws with functions of Dear ImGui in every frame, in all scenes, for as long as it exists.
class GuiOverlay {
public:
    explicit GuiOverlay(Engine::Action<void()> draw);
    ~GuiOverlay();
    GuiOverlay(const GuiOverlay&) = delete;
    GuiOverlay& operator=(const GuiOverlay&) = delete;

private:
    Engine::Action<void()> draw_;
    Engine::Handle<Engine::Object> drawer_;
};

// A button at a place of the screen, given in parts of its size from the top left. Whether it was pressed.
bool DrawButton(float x, float y, const std::string& label);

}  // namespace Dravendt::Vantaplay
