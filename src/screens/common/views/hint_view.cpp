/*
 * Runs one tween on the object's scale and one on its graphic's color, and puts both back when the
 * hint stops. The saved color also tells whether a hint is running.
 */
#include "screens/common/views/hint_view.h"

namespace Tarnwick::Pellaro::UI {

void HintView::OnEnabled()
{
    SetInitial();
    if (_autoPlay) StartHint();
}

void HintView::StartHint()
{
    auto* graphic = GetTransform().Rect()->graphic.Get();
    // A second start would save a half-brightened color as the original.
    if (color_ || !graphic) return;
    color_ = graphic->GetColor();
    growth_ = Engine::ScaleTo(GetTransform(), Engine::Vector3(_scaleUpScale), _blinkDuration)
                  .With(Engine::Easing::InOutSine)
                  .BackAndForth()
                  .Unscaled();
    auto brighten = [this, graphic](float factor) { graphic->SetColor(Mix(*color_, Engine::Color().WithAlpha(color_->a), factor)); };
    brightness_ =
        Engine::TweenValue(*this, 0, _effectMaxFactor, _blinkDuration, brighten).With(Engine::Easing::InOutSine).BackAndForth().Unscaled();
}

void HintView::StopHint()
{
    // Both tweens end before the reset, or they could write over the restored values.
    growth_.Kill();
    brightness_.Kill();
    SetInitial();
}

void HintView::SetInitial()
{
    GetTransform().SetLocalScale(Engine::Vector3(_initialScale));
    if (color_) GetTransform().Rect()->graphic->SetColor(*color_);
    color_ = std::nullopt;
}

}  // namespace Tarnwick::Pellaro::UI
