/*
 * Sends one piece of debris from a goal to the place where this object stands. Show claims the
 * element at once, repaints it and starts Fly, which moves only the smoke; the thing itself
 * appears after the landing. Hide undoes this at any stage and makes the element free for another
 * Show.
 */
#include "match/show/pitch/team_damage_element_presenter.h"

#include "engine/flows/waits.h"
#include "engine/graphics/solids/paints.h"
#include "engine/graphics/solids/solid.h"
#include "engine/values/random.h"
#include "match/show/show_once.h"
#include "toolkit/animation/tween_task.h"
#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

using Engine::Vector3;

namespace {
constexpr float riseDelay = 0.3f;  // seconds; by then, the dust hides that the thing appears
}

void TeamDamageElementPresenter::Show(Vector3 source, float flyDuration, const VfxEffect& landingEffect)
{
    // Until Hide, further calls are ignored, so a piece in flight is not restarted.
    if (std::exchange(isShown_, true)) return;
    ChangeColor();
    flying_.Start(this, &TeamDamageElementPresenter::Fly, source, flyDuration, Engine::Handle<const VfxEffect>(landingEffect));
}

void TeamDamageElementPresenter::Hide()
{
    isShown_ = false;
    // The flow ends before the tween it waits for, so that Fly cannot go on and reveal the thing.
    flying_.End();
    way_.Kill();
    _flight->Stop();
    _thing->SetActive(false);
}

Engine::Task<> TeamDamageElementPresenter::Fly(Vector3 source, float seconds, Engine::Handle<const VfxEffect> landingEffect)
{
    // The middle point's own height is replaced, not added to: with 1.25 and 0.2, the smoke passes
    // it at 1.45.
    auto place = GetTransform().Position(), middle = SetY((source + place) / 2.0f, _midpointHeight), extra = Vector3(0, _extraHeight, 0);
    _flight->SetPosition(source + extra).Show();
    way_ = Engine::MoveAlong(_flight->GetTransform(), Engine::Path({source + extra, middle + extra, place + extra}), seconds);
    co_await GetTask(way_, {});
    _flight->StopEmit();
    // The effect may have gone during the flight, hence the check.
    if (landingEffect) ShowOnce(*landingEffect, *GetObject().Parent(), place);
    co_await Engine::Delay(riseDelay);
    _thing->SetActive(true);
}

void TeamDamageElementPresenter::ChangeColor()
{
    if (_paints.empty()) return;
    // Remembers the new paint as the current one, so that the next call finds the solids that
    // carry it.
    auto former = std::exchange(_paint, _paints[static_cast<std::size_t>(Engine::Random::Current().Below(0, int(_paints.size())))]);
    // The thing is still inactive here, so inactive objects must be searched too.
    for (auto* solid : _thing->FindAllBelow<Engine::Solid>(Engine::Inactive::Include))
        if (solid->paint == former) solid->paint = _paint;
    if (auto* paints = GetObject().FindAbove<Engine::Paints>()) paints->Apply();
}

}  // namespace Tarnwick::Pellaro::Ingame
