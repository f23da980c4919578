/*
 * Shows and ends a visual effect made of particle systems, trails, plain objects, an animation and
 * nested effects, which are prepared, shown and stopped along with it. Prepare resets the parts,
 * Show switches them on, and Stop or StopEmit ends them. ShowAsync adds a time limit, and a new
 * timed show cancels the one before. The setters for look and place return the effect, so calls
 * can be chained.
 */
#include "toolkit/effects/vfx_effect.h"

#include "engine/flows/waits.h"
#include "engine/graphics/flat/sprites.h"
#include "engine/templates/instantiate.h"

namespace Tarnwick::inline Utilities {

using namespace Engine;

namespace {
template <class T, class Visit> void ForEach(const std::vector<Handle<T>>& parts, Visit&& visit)
{
    for (auto& part : parts)
        if (part) visit(*part);
}
}  // namespace

void VfxEffect::SetPartsActive(bool active)
{
    ForEach(_particleSystems, [=](auto& system) { system.GetObject().SetActive(active); });
    ForEach(_trails, [=](auto& trail) { trail.GetObject().SetActive(active); });
    ForEach(_objects, [=](auto& object) { object.SetActive(active); });
}

void VfxEffect::SetEmitting(bool emits)
{
    ForEach(_particleSystems, [=](auto& system) { system.isEmitting = emits; });
    ForEach(_trails, [=](auto& trail) { trail.isEmitting = emits; });
}

void VfxEffect::Prepare()
{
    ForEach(_effects, [](auto& effect) { effect.Prepare(); });
    SetPartsActive(false);
    // Needed because StopEmit leaves emission off.
    SetEmitting(true);
}

void VfxEffect::Show()
{
    Prepare();
    ForEach(_effects, [](auto& effect) { effect.Show(); });
    SetPartsActive(true);
    if (_animation && !_animationName.empty()) _animation->Play(_animationName);
    isShown_ = true;
}

void VfxEffect::Stop()
{
    if (isDestroyed_) return;
    ForEach(_effects, [](auto& effect) { effect.Stop(); });
    SetPartsActive(false);
    isShown_ = false;
}

void VfxEffect::StopEmit()
{
    if (isDestroyed_) return;
    ForEach(_effects, [](auto& effect) { effect.StopEmit(); });
    // Systems and trails stay active, so what they have already emitted can live on; the plain
    // objects go at once.
    SetEmitting(false);
    ForEach(_objects, [](auto& object) { object.SetActive(false); });
    isShown_ = false;
}

Task<> VfxEffect::ShowAsync(bool useStopEmit, float duration, CancellationToken token)
{
    auto show = ShowFor(*this, useStopEmit, duration < 0 ? _defaultDuration : duration, std::move(token));
    // The copy runs on by itself, so the caller may await the returned task or ignore it.
    Task<>(show).Forget();
    return show;
}

Task<> VfxEffect::ShowFor(Handle<VfxEffect> effect, bool useStopEmit, float seconds, CancellationToken token)
{
    // Cancelling runs the end callback of the previous show. This has to come before Show, or it
    // would stop the new one. A cancelled source stays cancelled, hence the fresh one.
    effect->showing_.Cancel();
    effect->showing_ = CancellationSource();
    if (token.IsCancelled()) co_return;
    auto end = [effect, useStopEmit] {
        if (!effect) return;
        if (useStopEmit) effect->StopEmit();
        else effect->Stop();
    };
    CancellationSource either{effect->showing_.Token(), token};
    auto cancelled = either.Token().OnCancel(end);
    effect->Show();
    // A cancelled wait is ended by the callback above; a wait that ran its full time is ended
    // here.
    if (co_await Delay(seconds, either.Token())) end();
}

void VfxEffect::TriggerBurst(int particlesCount)
{
    Prepare();
    // Prepare switched all parts off, and only the particle systems come back, so trails and
    // objects stay hidden during a burst.
    ForEach(_particleSystems, [](auto& system) { system.GetObject().SetActive(true); });
    ForEach(_particleSystems, [&](auto& system) {
        if (system.bursts.empty()) return;
        // A count of 0 takes maxCount from the first system with a burst and keeps it for the
        // later ones: with 30 and then 50, both emit 30.
        if (particlesCount == 0) particlesCount = system.bursts.front().maxCount;
        system.Emit(particlesCount);
    });
}

VfxEffect& VfxEffect::SetParticlesColor(Color color, bool forceToSingleColorMode)
{
    ForEach(_particleSystems, [=](auto& system) {
        if (system.colorMode != ColorMode::Single && !forceToSingleColorMode) return;
        system.colorMode = ColorMode::Single;
        system.color = color;
    });
    return *this;
}

VfxEffect& VfxEffect::SetParticlesTwoColors(Color least, Color most, bool force)
{
    ForEach(_particleSystems, [=](auto& system) {
        if (system.colorMode != ColorMode::TwoColors && !force) return;
        system.color = least;
        system.secondColor = most;
    });
    return *this;
}

VfxEffect& VfxEffect::SetSpritesAlpha(float alpha)
{
    // Inactive objects are included because the parts are off until Show.
    for (auto* sprite : GetObject().FindAllBelow<SpriteRenderer>(Inactive::Include)) sprite->color.a = alpha;
    return *this;
}

VfxEffect& VfxEffect::SetPosition(Vector3 position)
{
    GetTransform().SetPosition(position);
    return *this;
}

VfxEffect& VfxEffect::SetForward(Vector3 forward)
{
    GetTransform().SetForward(forward);
    return *this;
}

VfxEffect& VfxEffect::SetParent(Object* parent, Placement placement)
{
    GetObject().SetParent(parent, placement);
    return *this;
}

VfxEffect& VfxEffect::SetFollowTransform(Object& toFollow)
{
    followed_ = toFollow;
    // Moves at once instead of waiting for the next OnUpdate, which follows the position but not
    // the rotation.
    return SetPosition(toFollow.GetTransform().Position());
}

VfxEffect& VfxEffect::Duplicate() const
{
    auto& copy = Instantiate(*this);
    copy.SetActive(GetObject().IsActiveSelf());
    return copy;
}

void VfxEffect::OnEnabled()
{
    if (_playOnEnable) Show();
}

void VfxEffect::OnUpdate()
{
    if (followed_) SetPosition(followed_->GetTransform().Position());
}

void VfxEffect::OnDestroyed()
{
    // Set before the cancel, whose callback calls Stop or StopEmit: the flag makes them return
    // without touching the parts.
    isDestroyed_ = true;
    showing_.Cancel();
}

}  // namespace Tarnwick::inline Utilities
