#pragma once
#include "engine/animation/tween.h"
#include "engine/canvas/graphics/image.h"
#include "meta/economy/rewards/reward_looks.h"
#include "meta/outfits/photo.h"
#include "presentation/localization/label.h"
#include "toolkit/math/ranges.h"

namespace Tarnwick::Pellaro::UI {

// A small picture of a reward that jumps out of its place and flies to a counter in an arc, without leaving the screen.
class FlyingRewardView final : public Engine::Component {
public:
    Engine::Task<> Fly(Rewards::RewardIcon icon, int amount, Engine::Vector3 origin, Engine::Vector3 destination);  // in world space

private:
    void Show(const Rewards::RewardIcon& icon, int amount);
    Engine::Tween Appear();
    Engine::Tween FlyTo(Engine::Vector3 destination);
    Engine::Rect Air() const;  // where it is completely visible, with its amount

    Engine::Handle<Engine::Image> _icon;
    Engine::Handle<Outfits::Photo> _figure;  // replaces the icon for characters and outfits
    Engine::Handle<Halvene::UI::Label> _amount;
    // Each flight draws its own values from these ranges. Distances are in canvas units.
    FloatRange _appearDuration;  // seconds
    FloatRange _xAppearOffset, _yAppearOffset;
    FloatRange _flySpeed;                              // per second
    FloatRange _flyCurveOffsetNormalized{0.1f, 0.4f};  // how far the arc bends sideways, relative to the whole distance
    FloatRange _middleNodeNormalizedPosition{0.25f, 0.4f};

public:
    FIELDS(FlyingRewardView, _icon, _figure, _amount, _appearDuration, _xAppearOffset, _yAppearOffset, _flySpeed, _flyCurveOffsetNormalized,
           _middleNodeNormalizedPosition)
};

}  // namespace Tarnwick::Pellaro::UI
