/*
 * Moves the joystick to where the finger went down and lets its knob follow the steering
 * direction; without a touch, both go back to rest.
 */
#include "screens/match/joystick_window.h"

#include "engine/canvas/canvas.h"
#include "engine/time/clock.h"
#include "toolkit/math/smooth_damp.h"

namespace Tarnwick::Pellaro::UI {

// Without a touch, the figure's direction is ignored, since the computer steers it then.
void JoystickWindow::OnUpdate()
{
    _mainContainer->GetObject().SetActive(!match_->IsPartEnding());
    if (!input_->IsTouched()) {
        _mainContainer->SetAnchoredPosition(restingPlace_);
        return Lean({0, 0});
    }
    auto& canvas = *GetTransform().Rect();
    _mainContainer->SetAnchoredPosition(canvas.FromScreen(input_->TouchStartPosition().Value()) - Engine::Vector2(0, canvas.Area().y));
    auto direction = input_->Direction();
    Lean({direction.x, direction.z});
}

void JoystickWindow::Lean(Engine::Vector2 direction)
{
    bool isInUse = direction != Engine::Vector2(0);
    float length = glm::length(direction);
    // Up to length 1 the knob leans in proportion, beyond that it stays at the maximum: with a
    // maximum of 10, length 0.5 gives 5 and length 2 gives 10. The bound of 1 also prevents a
    // division by zero at rest.
    auto target = direction * (_analogCircleMaxLeanFromCenter / std::max(length, 1.0f));
    auto& knob = *_analogCircle->GetTransform().Rect();
    auto seconds = Engine::Clock::Current().Delta();
    knob.SetAnchoredPosition(Math::SmoothDamp(knob.AnchoredPosition(), target, velocity_, _moveSmoothTime, seconds));
    _analogCircle->SetColor(isInUse ? _inUseColor : _idleColor);
    if (isInUse) _hint->SetActive(false);
}

}  // namespace Tarnwick::Pellaro::UI
