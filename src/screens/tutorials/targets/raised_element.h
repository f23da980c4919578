#pragma once
#include "engine/actions/signal.h"
#include "engine/canvas/canvas.h"
#include "engine/canvas/controls/scroll_view.h"

namespace Tarnwick::Pellaro::Tutorial {

// Draws an element above everything else during its lifetime. A list that contains the element scrolls to it and is then locked.
class RaisedElement {
public:
    explicit RaisedElement(Engine::Object& element);
    RaisedElement(const RaisedElement&) = delete;
    RaisedElement& operator=(const RaisedElement&) = delete;
    ~RaisedElement();

    bool IsOf(const Engine::Object& element) const { return element_.Get() == &element; }
    void PointAt(const Engine::Object& hand, float angle);  // adds a copy of `hand`
    Engine::Signal<>* Tapped() const;                       // null if it cannot be tapped

private:
    static constexpr int sortingOrder = 9;

    Engine::Handle<Engine::Object> element_;
    Engine::Handle<Engine::Canvas> canvas_;      // added if the element had none
    Engine::Handle<Engine::ScrollView> scroll_;  // locked meanwhile
    Engine::Handle<Engine::Object> hand_;
};

}  // namespace Tarnwick::Pellaro::Tutorial
