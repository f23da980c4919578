#pragma once
#include "engine/animation/animation.h"
#include "meta/outfits/photo.h"
#include "meta/shop/shop_facade.h"
#include "screens/characters/character_type_controller.h"
#include "screens/common/views/timer_view.h"
#include "toolkit/math/ranges.h"

namespace Tarnwick::Pellaro::UI {

// The background of a bundle: a picture of its first reward, and the time that is left. Now and then, a light passes over it.
class SpecialOfferBackgroundController final : public Engine::Component {
public:
    void Inject(const Shop::ShopFacade& shop, const Characters::CharactersFacade& characters)
    {
        shop_ = &shop;
        characters_ = &characters;
    }
    void Setup(const Shop::ShopSpecialOfferFacade& offer);

    void OnEnabled() override;
    void OnUpdate() override;

private:
    Characters::CharacterItem CharacterOf(const Rewards::RewardData& reward) const;  // null if the reward is no character, or a random one
    void ShowCharacter(const Characters::CharacterItemFacade* character, bool withPicture);
    Engine::Animation& Shine() const { return GetObject().Get<Engine::Animation>(); }

    const Shop::ShopFacade* shop_ = nullptr;
    const Characters::CharactersFacade* characters_ = nullptr;
    double nextShine_ = 0;  // real seconds since the game's start

    Engine::Handle<Engine::Image> _mainIcon;
    Engine::Handle<Engine::Object> _mainIconContainer;
    Engine::Handle<TimerView> _timer;
    FloatRange _shineDelay{1.5f, 5};  // seconds
    // Only behind bundles whose first reward is a character:
    Engine::Handle<Outfits::Photo> _character;
    Engine::Handle<CharacterTypeController> _characterType;

public:
    FIELDS(SpecialOfferBackgroundController, _mainIcon, _mainIconContainer, _timer, _shineDelay, _character, _characterType)
};

}  // namespace Tarnwick::Pellaro::UI
