/*
 * Lifts one element over the rest of the screen with a canvas of its own; the destructor removes
 * what was added. The constructor also scrolls an enclosing list to the element and locks it.
 * PointAt adds a hand as a child, and Tapped hands out the signal of a button on or below the
 * element.
 */
#include "screens/tutorials/targets/raised_element.h"

#include "engine/canvas/controls/button.h"
#include "engine/templates/instantiate.h"
#include "toolkit/canvas/scrolling.h"

namespace Tarnwick::Pellaro::Tutorial {

RaisedElement::RaisedElement(Engine::Object& element) : element_(element)
{
    if (!element.Find<Engine::Canvas>()) {
        canvas_ = element.Add<Engine::Canvas>();
        canvas_->SetSortingOrder(sortingOrder);
        canvas_->SetOverrideSorting(true);
    }
    auto* scroll = element.FindAbove<Engine::ScrollView>();
    // A list that is already disabled is not remembered, so the destructor does not enable it.
    if (!scroll || !scroll->IsEnabled()) return;
    scroll_ = *scroll;
    SetScrollToMiddle(*scroll, *element.GetTransform().Rect());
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
    auto turn = Engine::FromEuler({0, 0, angle});
    float towardsHand = element_->GetTransform().Rect()->Size().y * 0.35f;  // so that the hand covers little of the element
    hand_->GetTransform().SetLocalRotation(turn);
    // For a height of 200 and an angle of 90, the offset (0, -70) turns into (70, 0): the hand
    // moves to the right as it turns.
    hand_->GetTransform().Rect()->SetAnchoredPosition(turn * Engine::Vector3(0, -towardsHand, 0));
    hand_->SetActive(true);
}

Engine::Signal<>* RaisedElement::Tapped() const
{
    auto* button = element_->FindBelow<Engine::Button>();
    return button ? &button->clicked : nullptr;
}

}  // namespace Tarnwick::Pellaro::Tutorial
