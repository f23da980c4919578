/*
 * Previews the outfit that the club reports, once on opening and again after each change while the
 * window is open. Through the const facade it can only read the outfit, so changes have to come
 * from elsewhere.
 */
#pragma once
#include "engine/animation/animation.h"
#include "meta/outfits/dresser.h"
#include "meta/player/hero/club_facade.h"
#include "screens/common/main_screen_window.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

// The hero's wardrobe, with a preview of the hero.
class CharacterCustomizationWindow final : public ModalWindow, public IFullscreenWindow {
public:
    void Inject(const Club::ClubFacade& club) { club_ = &club; }

private:
    void Initialize() override { _exitButton->OnClicked().Join({this, &CharacterCustomizationWindow::Hide}); }
    void OnWillShow() override;
    // Without this, a hidden window would go on dressing the hero and playing the clip.
    void OnWillHide() override { shown_.End(); }
    void Dress() { _hero->Wear(club_->GetCurrentOutfitParts()); }
    void TryOn();

    const Club::ClubFacade* club_ = nullptr;
    Engine::Subscriptions shown_;

    Engine::Handle<ButtonController> _exitButton;
    Engine::Handle<Outfits::Dresser> _hero;
    Engine::Handle<Engine::Animation> _animation;

public:
    FIELDS_OF(ModalWindow, CharacterCustomizationWindow, _exitButton, _hero, _animation)
};

}  // namespace Tarnwick::Pellaro::UI
