/*
 * Declares a window that announces an unlocked feature by its icon and name, with the icon flying
 * to the button that opens the feature. The parameters and the injected facades belong in place
 * before the window is shown, because OnWillShow starts the Announce flow. That flow is kept in
 * announcing_, and OnHidden ends it whatever point it has reached. A tap reaches it indirectly,
 * through the flight_ tween.
 */
#pragma once
#include "engine/animation/tween.h"
#include "engine/canvas/canvas_group.h"
#include "engine/canvas/controls/button.h"
#include "engine/canvas/graphics/image.h"
#include "engine/flows/latest_flow.h"
#include "screens/common/ui_facade.h"
#include "screens/common/windows.h"
#include "toolkit/audio/audio_facade.h"

namespace Tarnwick::Pellaro::UI {

struct FeatureUnlockWindowParameters {
    Engine::Sprite Icon;
    std::string Name;
    Engine::Handle<Engine::Object> Target;  // the button that now opens the feature; the icon flies there
};

// Announces a newly unlocked part of the menu. Closes automatically, or earlier with a tap.
class FeatureUnlockWindow final : public HudWindow, public IWindowWithParameters<FeatureUnlockWindowParameters> {
public:
    void Inject(UiFacade& ui, AudioFacade& audio)
    {
        ui_ = &ui;
        audio_ = &audio;
    }
    // Keeps a copy, so the caller's parameters need not outlive the call.
    void SetParameters(const FeatureUnlockWindowParameters& parameters) override { parameters_ = parameters; }

private:
    void Initialize() override { _skipButton->clicked.Join({this, &FeatureUnlockWindow::Skip}); }
    void OnWillShow() override { announcing_.Start(this, &FeatureUnlockWindow::Announce); }
    void OnHidden() override { announcing_.End(); }

    Engine::Task<> Announce();
    void Appear();
    void FlyToTarget();
    // Kills just the flight tween: it neither ends announcing_ nor hides the window itself.
    void Skip() { flight_.Kill(); }
    void Fade(float alpha, float seconds);

    UiFacade* ui_ = nullptr;
    AudioFacade* audio_ = nullptr;
    FeatureUnlockWindowParameters parameters_;
    Engine::LatestFlow announcing_;
    Engine::Tween flight_, fading_;

    Engine::Handle<Engine::RectTransform> _iconRoot;
    Engine::Handle<Engine::CanvasGroup> _canvasGroup;
    Engine::Handle<Engine::Image> _iconImage;
    Engine::Handle<Label> _nameText;
    Engine::Handle<Engine::Button> _skipButton;
    Engine::Vector2 _iconRootAnchoredPosition{0};  // where the icon appears
    float _showDuration = 0.3f;                    // seconds
    float _hideDuration = 0.25f;
    float _flyDelay = 1.1f;
    // A speed rather than a duration, so a farther target takes longer: 1300 units would take 0.5
    // s.
    float _flySpeed = 2600;  // canvas units per second
    std::string _showAudioKey;

public:
    FIELDS_OF(HudWindow, FeatureUnlockWindow, _iconRoot, _canvasGroup, _iconImage, _nameText, _skipButton, _iconRootAnchoredPosition,
              _showDuration, _hideDuration, _flyDelay, _flySpeed, _showAudioKey)
};

}  // namespace Tarnwick::Pellaro::UI
