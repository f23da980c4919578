#include "screens/tutorials/targets/raised_element.h"

#include "engine/canvas/controls/button.h"
#include "engine/templates/instantiate.h"

namespace Tarnwick::Pellaro::Tutorial {

RaisedElement::RaisedElement(Engine::Object& element) : element_(element)
{
    if (!element.Find<Engine::Canvas>()) {
        canvas_ = element.Add<Engine::Canvas>();
        canvas_->SetSortingOrder(sortingOrder);
        canvas_->SetOverrideSorting(true);
    }
    auto* scroll = element.FindAbove<Engine::ScrollView>();
    if (!scroll || !scroll->IsEnabled()) return;
    scroll_ = *scroll;
    scroll->StopMoving();
    scroll->SetEnabled(false);
}

RaisedElement::~RaisedElement()
{
    if (hand_) hand_->Destroy();
    if (canvas_) canvas_->Destroy();
    if (scroll_) scroll_->SetEnabled(true);
}

void RaisedElement::PointAt(const Engine::Object& hand, float angle)
{
    hand_ = Engine::Instantiate(hand, element_.Get());
    hand_->GetTransform().SetLocalRotation(Engine::FromEuler({0, 0, angle}));
    hand_->SetActive(true);
}

Engine::Signal<>* RaisedElement::Tapped() const
{
    auto* button = element_->FindBelow<Engine::Button>();
    return button ? &button->clicked : nullptr;
}

}  // namespace Tarnwick::Pellaro::Tutorial
