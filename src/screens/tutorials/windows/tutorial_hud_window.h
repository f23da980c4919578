#pragma once
#include "engine/animation/animation.h"
#include "engine/canvas/controls/button.h"
#include "screens/common/ui_facade.h"
#include "screens/common/windows.h"
#include "screens/tutorials/windows/ingame_tutorial.h"
#include "toolkit/canvas/ui_poolable_elements.h"

namespace Tarnwick::Pellaro::UI {

// The marker for one of the times that a drill has to be done.
class TutorialStepMarkerController final : public Engine::Component {
public:
    void SetCompleted(bool isCompleted, bool isFlying);

private:
    bool isCompleted_ = false;

    Engine::Handle<Engine::Animation> _animation;
    std::string _emptyAnimation;
    std::string _completedAnimation;
    std::string _completedAnimationFlying;  // flies in from the pitch

public:
    FIELDS(TutorialStepMarkerController, _animation, _emptyAnimation, _completedAnimation, _completedAnimationFlying)
};

// The drill's task, how often it has been done, and the button for the pause.
class TutorialHudWindow final : public HudWindow {
public:
    void Inject(UiFacade& ui, Engine::Optional<Tutorial::IIngameTutorials> tutorials)
    {
        ui_ = &ui;
        tutorials_ = tutorials ? &*tutorials : nullptr;
    }

private:
    void Initialize() override;
    void OnWillShow() override;
    void OnWillHide() override;
    void HandleNewTutorial(Tutorial::IIngameTutorial* tutorial);
    void RefreshMarkers(int completedSteps);
    void ShowOptions();

    UiFacade* ui_ = nullptr;
    Tutorial::IIngameTutorials* tutorials_ = nullptr;  // null if no scene provides it
    std::optional<UiPoolableElements<TutorialStepMarkerController>> markers_;
    Engine::Subscriptions shown_, drill_;

    Engine::Handle<Label> _titleText;
    Engine::Handle<Engine::Button> _optionsButton;
    Engine::Handle<TutorialStepMarkerController> _markerTemplate;
    Engine::Handle<Engine::Object> _markersHolder;

public:
    FIELDS_OF(HudWindow, TutorialHudWindow, _titleText, _optionsButton, _markerTemplate, _markersHolder)
};

}  // namespace Tarnwick::Pellaro::UI
