#pragma once
#include "engine/canvas/graphics/image.h"
#include "match/records/ingame_state.h"
#include "screens/common/windows.h"
#include "toolkit/input/input_facade.h"

namespace Tarnwick::Pellaro::UI {

// Shows where the finger went down, and in which direction it steers from there. Hidden while a part of the match is ending.
class JoystickWindow final : public HudWindow {
public:
    void Inject(InputFacade& input, const Ingame::IIngameStateFacade& match)
    {
        input_ = &input;
        match_ = &match;
    }
    void OnStarted() override { restingPlace_ = _mainContainer->AnchoredPosition(); }
    void OnUpdate() override;

private:
    void Lean(Engine::Vector2 direction);

    InputFacade* input_ = nullptr;
    const Ingame::IIngameStateFacade* match_ = nullptr;
    Engine::Vector2 restingPlace_{0};
    Engine::Vector2 velocity_{0};

    Engine::Handle<Engine::RectTransform> _mainContainer;  // placed from the middle of the lower edge
    Engine::Handle<Engine::Image> _analogCircle;
    float _analogCircleMaxLeanFromCenter = 10;
    float _moveSmoothTime = 0.15f;  // seconds
    Engine::Color _inUseColor;
    Engine::Color _idleColor;
    Engine::Handle<Engine::Object> _hint;  // visible until the joystick has been used

public:
    FIELDS_OF(HudWindow, JoystickWindow, _mainContainer, _analogCircle, _analogCircleMaxLeanFromCenter, _moveSmoothTime, _inUseColor,
              _idleColor, _hint)
};

}  // namespace Tarnwick::Pellaro::UI
