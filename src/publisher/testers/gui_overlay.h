#pragma once
#include "engine/objects/object.h"
#include "toolkit/debug/gui_drawer.h"

namespace Dravendt::Vantaplay {

// Calls a function that draws with Dear ImGui in every frame, in all scenes, for as long as it exists.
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

// Draws a button and returns whether it was pressed. Its place is given in fractions of the screen's size from the top left.
bool DrawButton(float x, float y, const std::string& label);

}  // namespace Dravendt::Vantaplay
