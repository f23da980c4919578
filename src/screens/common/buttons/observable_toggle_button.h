/*
 * Keeps a button's sprite in step with a boolean property. Clicks and display are separate: a
 * click only raises the signal, and the sprite changes when the property reports a new value.
 */
#pragma once
#include "engine/canvas/controls/button.h"
#include "engine/canvas/graphics/image.h"
#include "toolkit/observable/observable_property.h"

namespace Tarnwick::Pellaro::UI {

// Shows whether a setting is on. Its owner decides what a click changes:
//
//     _music->SetupObservable(game_->IsMusicOn());
//     _music->OnClicked().Join({game_, &GameFacade::ToggleMusic});
class ObservableToggleButtonController final : public Engine::Component {
public:
    Engine::Signal<>& OnClicked() { return GetObject().Get<Engine::Button>().clicked; }
    void SetupObservable(IReadOnlyObservableProperty<bool>& property)
    {
        // Lets the button move to another property; otherwise the former one would still switch
        // the sprite.
        observed_.End();
        property.Subscribe({observed_, this, &ObservableToggleButtonController::SetState}, withCall);
    }

private:
    void SetState(bool isOn) { GetObject().Get<Engine::Image>().SetSprite(isOn ? _onSprite : _offSprite); }

    Engine::Sprite _onSprite;
    Engine::Sprite _offSprite;
    Engine::Subscriptions observed_;

public:
    FIELDS(ObservableToggleButtonController, _onSprite, _offSprite)
};

}  // namespace Tarnwick::Pellaro::UI
