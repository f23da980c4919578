#pragma once
#include "engine/canvas/graphics/image.h"

namespace Tarnwick::Pellaro::UI {

// The dot that marks something new, part of Widgets/Indicator. It starts hidden, and switching it off hides it again:
//
//     _mergeIndicator->SetAnimated(characters_->AnyToMerge());
//
// Setting the current state again does nothing. An IndicatorController on the same object controls it automatically.
class IndicatorView final : public Engine::Component {
public:
    void SetAnimated(bool isShown) { Set(isShown, false); }
    void SetInstant(bool isShown) { Set(isShown, true); }
    bool IsShowing() const { return isShowing_; }
    void SetIcon(const Engine::Sprite& icon) { GetObject().Get<Engine::Image>().SetSprite(icon); }

    void OnDisabled() override { SetInstant(false); }

private:
    void Set(bool isShown, bool instant);

    bool isShowing_ = false;

public:
    FIELDS(IndicatorView)
};

}  // namespace Tarnwick::Pellaro::UI
