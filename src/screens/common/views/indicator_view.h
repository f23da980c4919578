#pragma once
#include "engine/canvas/graphics/image.h"

namespace Tarnwick::Pellaro::UI {

// The dot that says: something new here. It stands on Widgets/Indicator, hidden at first, and is forgotten when it is switched off:
//
//     _mergeIndicator->SetAnimated(characters_->AnyToMerge());
//
// Asking for what is so already does nothing. An IndicatorController beside it decides by itself.
class IndicatorView final : public Engine::Component {
public:
    void SetAnimated(bool isShown) { Set(isShown, false); }
    void SetInstant(bool isShown) { Set(isShown, true); }
    bool IsShowing() const { return isShowing_; }
    void SetIcon(const Engine::Sprite& icon) { GetObject().Find<Engine::Image>()->SetSprite(icon); }

    void OnDisabled() override { SetInstant(false); }

private:
    void Set(bool isShown, bool instant);

    bool isShowing_ = false;

public:
    FIELDS(IndicatorView)
};

}  // namespace Tarnwick::Pellaro::UI
