/*
 * Animates one reward in two steps: it pops up near its origin, then flies along a bent path to
 * its destination. Fly sets the contents and the position first, because Appear and FlyTo both
 * read the current local position when they build their tweens. Air bounds the leap and the bend.
 */
#include "screens/rewards/flying/flying_reward_view.h"

#include "toolkit/animation/tween_task.h"

#include <glm/geometric.hpp>

namespace Tarnwick::Pellaro::UI {

using Engine::Easing;
using Engine::Vector3;

namespace {
float PlaceAround(float origin, const FloatRange& offset, float lowest, float highest)
{
    // Clamps the ends of the range, not the drawn value, so places don't pile up at the border:
    // origin 90, offset -20 to 30 and highest 100 draw from 70 to 100. Needs lowest <= highest, as
    // std::clamp does.
    auto within = [&](float place) { return std::clamp(place, lowest, highest); };
    return FloatRange(within(origin + offset.Minimum()), within(origin + offset.Maximum())).GetRandom();
}
}  // namespace

Engine::Task<> FlyingRewardView::Fly(Rewards::RewardIcon icon, int amount, Vector3 origin, Vector3 destination)
{
    Show(icon, amount);
    GetTransform().SetPosition(origin);
    co_await GetTask(Appear(), {});
    // Called only after the leap is over, since the path starts where that ended.
    co_await GetTask(FlyTo(GetObject().Parent()->GetTransform().ToLocal(destination)), {});
}

void FlyingRewardView::Show(const Rewards::RewardIcon& icon, int amount)
{
    auto* sprite = std::get_if<Engine::Sprite>(&icon);
    _icon->GetObject().SetActive(sprite && *sprite);
    _figure->GetObject().SetActive(!sprite);
    if (sprite) _icon->SetSprite(*sprite);
    else _figure->Take(std::get<Outfits::FigurePicture>(icon));
    _amount->SetTextDirectly("+" + std::to_string(amount));
    // The previous flight of a reused view has faded it to 0.
    _amount->SetAlpha(1);
}

Engine::Tween FlyingRewardView::Appear()
{
    auto& place = GetTransform();
    place.SetLocalScale(Vector3(0));
    float seconds = _appearDuration.GetRandom();
    auto air = Air();
    auto leap = place.LocalPosition();
    leap.x = PlaceAround(leap.x, _xAppearOffset, air.x, air.Right());
    leap.y = PlaceAround(leap.y, _yAppearOffset, air.y, air.Top());
    auto grow = ScaleTo(place, Vector3(1), seconds * 0.7f).With(Easing::OutBack).Unscaled();
    return Together(*this, {grow, MoveLocallyTo(place, leap, seconds).With(Easing::OutQuad).Unscaled()});
}

Engine::Rect FlyingRewardView::Air() const
{
    return GetObject().Parent()->GetTransform().Rect()->Area().Grown(-GetTransform().Rect()->Size().x);
}

// The amount fades out during the first half.
Engine::Tween FlyingRewardView::FlyTo(Vector3 destination)
{
    auto from = GetTransform().LocalPosition();
    auto middle = glm::mix(from, destination, _middleNodeNormalizedPosition.GetRandom());
    float aside = glm::distance(from, destination) * _flyCurveOffsetNormalized.GetRandom();
    // Upward flights bend left, others right. From (0, 0) to (0, 1000), with 0.3 and 0.2 drawn,
    // the middle is (-200, 300), unless the border is nearer.
    middle.x = std::clamp(middle.x + (destination.y > from.y ? -aside : aside), Air().x, Air().Right());
    Engine::Path path({from, middle, destination});
    // Follows the length of the curve, so wider arcs take longer at the same speed.
    float seconds = path.Length() / _flySpeed.GetRandom();
    Engine::TweenValue(*this, 1, 0, seconds / 2, [this](float alpha) { _amount->SetAlpha(alpha); }).Unscaled();
    auto move = [this, path](float share) { GetTransform().SetLocalPosition(path.At(share)); };
    return Engine::TweenValue(*this, 0, 1, seconds, move).With(Easing::InCubic).Unscaled();
}

}  // namespace Tarnwick::Pellaro::UI
