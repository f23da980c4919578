/*
 * Fades a full background image in when its button is tapped. Each show starts with alpha 0, and
 * ShowBg raises it to _bgShowAlfa with a tween that both methods share through darkening_.
 */
#pragma once
#include "engine/animation/tween.h"
#include "engine/canvas/controls/button.h"
#include "engine/canvas/graphics/image.h"
#include "screens/common/windows.h"

namespace Tarnwick::Pellaro::UI {

// Blocks touches on everything but what a lesson points at. A tap elsewhere darkens everything else.
class TutorialWindow final : public HudWindow {
public:
    void ShowBg()
    {
        // The old tween must end first, or two would write the alpha. The new one starts from the
        // present alpha: a second tap at 0.4 fades from 0.4 to 0.7, again over 0.3 seconds.
        darkening_.Kill();
        auto step = [this](float alpha) { SetAlpha(alpha); };
        darkening_ = Engine::TweenValue(*this, _bgImage->GetColor().a, _bgShowAlfa, _showDuration, step).Unscaled();
    }

private:
    void Initialize() override { _bgButton->clicked.Join({this, &TutorialWindow::ShowBg}); }
    void OnWillShow() override
    {
        darkening_.Kill();
        SetAlpha(0);
    }
    void SetAlpha(float alpha) { _bgImage->SetColor(_bgImage->GetColor().WithAlpha(alpha)); }

    Engine::Tween darkening_;
    Engine::Handle<Engine::Image> _bgImage;
    Engine::Handle<Engine::Button> _bgButton;
    float _bgShowAlfa = 0.7f;
    float _showDuration = 0.3f;  // seconds

public:
    FIELDS_OF(HudWindow, TutorialWindow, _bgImage, _bgButton, _bgShowAlfa, _showDuration)
};

}  // namespace Tarnwick::Pellaro::UI
