/*
 * Spreads a single ring by scaling and tinting one of two solids over the wave's duration, then
 * hides it.
 */
#include "match/show/pitch/pitch_shock_wave_view.h"

#include "engine/objects/object.h"
#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

using Engine::Vector3;

void PitchShockWaveView::ShowShockWave(const ShockWaveData& wave, ShockWaveCircleType circle, Vector3 position)
{
    // Kills the former wave's tween too, whose end would otherwise hide the new ring.
    HideShockWave();
    auto ring = circle == ShockWaveCircleType::Whole ? _whole : _half;
    // Only x and z follow the position; the ring keeps its own height.
    GetTransform().SetPosition(SetY(position, GetTransform().Position().y));
    GetTransform().SetForward({0, 0, circle == ShockWaveCircleType::Top ? -1 : 1});
    auto spread = [this, ring, wave](float share) {
        float size = wave.SizeCurve.At(share);
        GetTransform().SetLocalScale({size, 1, size});
        ring->color = wave.Color.At(share);
    };
    // Sets the first size and colour before the ring becomes visible, or it would appear with
    // those of the last wave.
    spread(0);
    ring->GetObject().SetActive(true);
    spreading_ = Engine::TweenValue(*this, 0, 1, wave.EffectDuration, spread).OnComplete({this, &PitchShockWaveView::HideShockWave});
}

void PitchShockWaveView::HideShockWave()
{
    spreading_.Kill();
    _half->GetObject().SetActive(false);
    _whole->GetObject().SetActive(false);
}

}  // namespace Tarnwick::Pellaro::Ingame
