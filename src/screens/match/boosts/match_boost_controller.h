/*
 * Declares a card that offers one boost. Inject must come before Setup, and Setup before the boost
 * is read. The spin and the clips after it run as one flow in spinning_; selecting, hiding or
 * disabling the card ends that flow, so it cannot change the animation afterwards. Clicks are only
 * reported through the signals, and the listener decides what follows.
 */
#pragma once
#include "engine/animation/animation.h"
#include "engine/canvas/controls/button.h"
#include "engine/canvas/graphics/image.h"
#include "engine/flows/latest_flow.h"
#include "meta/player/boosts/boosts_facade.h"
#include "presentation/localization/label.h"
#include "toolkit/effects/vfx_effect.h"

namespace Tarnwick::Pellaro::UI {

// A boost to choose. Its card spins through others first, like the reel of a slot machine.
class MatchBoostController final : public Engine::Component {
public:
    using Carousel = std::vector<const Boosts::BoostSettings*>;

    void Inject(const Boosts::BoostsFacade& boosts) { boosts_ = &boosts; }
    // Keeps a pointer to the boost, and the spin uses the carousel's pointers, so the settings
    // must outlive both.
    void Setup(const Boosts::BoostSettings& boost, const Carousel& carousel, float secondsToStop);
    // Valid only after Setup, since the pointer is null until then. It gives the real boost even
    // while the card shows another.
    const Boosts::BoostSettings& BoostSettings() const { return *boost_; }
    bool IsSpinning() const { return isSpinning_; }

    Engine::Signal<MatchBoostController&> OnClicked;
    Engine::Signal<MatchBoostController&> OnShowDescriptionClicked;
    void ShowDescription(bool isShown) { _description->SetActive(isShown); }
    // Reads the object's own active flag, so there is no second copy of the state to keep in step.
    bool IsDescriptionShown() const { return _description->IsActiveSelf(); }

    Engine::Task<> PlaySelectAnimation();
    // The flow ends first, so that its next clip cannot override the hiding.
    void PlayHideAnimation() { spinning_.End(), _animation->Play(_hideAnimation); }
    void ShowImpactVfx_AnimationEvent() { _impactEffect->TriggerBurst(); }
    OPERATIONS(MatchBoostController, ShowImpactVfx_AnimationEvent)

    void OnCreated() override;
    void OnDisabled() override { spinning_.End(); }

private:
    // Takes the carousel by value, because the coroutine still needs it after Setup has returned.
    Engine::Task<> Spin(Carousel carousel, float secondsToStop);
    void Show(const Boosts::BoostSettings& boost);

    const Boosts::BoostsFacade* boosts_ = nullptr;
    const Boosts::BoostSettings* boost_ = nullptr;
    Engine::LatestFlow spinning_;
    // Set when Spin begins and cleared once the real boost is shown.
    bool isSpinning_ = false;

    // At 0.05, a spin of one second shows about 20 pictures. The time is checked between pictures,
    // so the last one may run slightly over.
    float _refreshRate = 0.05f;  // seconds per picture while it spins
    Engine::Handle<Engine::Button> _cardButton, _showDescriptionButton;
    Engine::Handle<Halvene::UI::Label> _nameText, _descriptionText;
    Engine::Handle<Engine::Object> _description;
    Engine::Handle<Engine::Image> _icon, _background;
    Engine::Handle<Engine::Animation> _animation;
    std::string _stopAnimation, _idleAnimation, _selectAnimation, _hideAnimation;  // the default clip spins the card
    Engine::Handle<VfxEffect> _impactEffect;

public:
    FIELDS(MatchBoostController, _refreshRate, _cardButton, _showDescriptionButton, _nameText, _descriptionText, _description, _icon,
           _background, _animation, _stopAnimation, _idleAnimation, _selectAnimation, _hideAnimation, _impactEffect)
};

}  // namespace Tarnwick::Pellaro::UI
