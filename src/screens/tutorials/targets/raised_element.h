#pragma once
#include "engine/actions/signal.h"
#include "engine/canvas/canvas.h"
#include "engine/canvas/controls/scroll_view.h"

namespace Tarnwick::Pellaro::Tutorial {

// As long as this lives, the element is drawn above everything else. A list shows it, and cannot be scrolled.
class RaisedElement {
public:
    explicit RaisedElement(Engine::Object& element);
    RaisedElement(const RaisedElement&) = delete;
    RaisedElement& operator=(const RaisedElement&) = delete;
    ~RaisedElement();

    bool IsOf(const Engine::Object& element) const { return element_.Get() == &element; }
    void PointAt(const Engine::Object& hand, float angle);  // with a copy of it
    Engine::Signal<>* Tapped() const;                       // none when it cannot be tapped

private:
    static constexpr int sortingOrder = 9;

    Engine::Handle<Engine::Object> element_;
    Engine::Handle<Engine::Canvas> canvas_;      // that it did not have
    Engine::Handle<Engine::ScrollView> scroll_;  // that is held
    Engine::Handle<Engine::Object> hand_;
};

}  // namespace Tarnwick::Pellaro::Tutorial
