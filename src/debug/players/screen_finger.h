// Reaches things on the screen as a person does.
#pragma once
#include "engine/canvas/controls/scroll_view.h"
#include "engine/flows/task.h"

namespace Tarnwick::Pellaro {

Engine::Vector2 MiddleOf(const Engine::Object& shown);  // pixels
bool CanTap(const Engine::Object& button);              // nothing covers its middle

// Taps, and scrolls lists until an item in them can be tapped.
class ScreenFinger : public Engine::TaskOwner {
public:
    Engine::Task<> Tap(Engine::Vector2 place);
    Engine::Task<> DragIntoView(Engine::Handle<Engine::Object> item);
    static Engine::ScrollView* ListThatHides(const Engine::Object& item);  // null if the item is in view

private:
    Engine::Task<> Drag(Engine::Vector2 from, Engine::Vector2 way);
};

}  // namespace Tarnwick::Pellaro
