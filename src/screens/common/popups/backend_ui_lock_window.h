#pragma once
#include "engine/animation/tween.h"
#include "engine/canvas/canvas_group.h"
#include "presentation/ui/predefined_windows.h"
#include "screens/common/window_parameters.h"

namespace Tarnwick::Pellaro::UI {

struct BackendUiLockWindowParameters {
    bool ShowVisible = false;  // at once, not only after a long wait
};

// Blocks touches to what lies below during a backend call, and becomes visible when that takes long.
class BackendUiLockWindow final : public Halvene::UI::ActivityWindow, public IWindowWithParameters<BackendUiLockWindowParameters> {
public:
    void SetParameters(const BackendUiLockWindowParameters& parameters) override;

private:
    static constexpr float maxInvisibleWaitDuration = 5;  // seconds

    void OnWillShow() override;
    void OnWillHide() override;
    void FadeIn(float delay);

    BackendUiLockWindowParameters parameters_;
    Engine::Tween fade_;
    Engine::Handle<Engine::CanvasGroup> _overlay;

public:
    FIELDS_OF(ActivityWindow, BackendUiLockWindow, _overlay)
};

}  // namespace Tarnwick::Pellaro::UI
