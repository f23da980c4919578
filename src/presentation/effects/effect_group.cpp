/*
 * Runs the show and hide effects of one UI element from a single routine, which advances
 * `progress_` from 0 to 1 and turns it into a position, mirrored for hiding. A reversal only
 * changes the shared state, which the routine reads again in each frame. A transition that
 * finishes or is stopped goes through End, which calls at most one callback. Callbacks may call
 * back into the group, so `lastTransition_` shows afterwards whether they began something else.
 */
#include "presentation/effects/effect_group.h"

#include "engine/log/guard.h"
#include "engine/routines/routines.h"
#include "engine/time/clock.h"
#include "framework/log/log.h"
#include "framework/neighbours/ui.h"

#include <algorithm>

namespace Halvene::Effects {

namespace {
void Tell(const EffectGroup::Callback& callback)
{
    if (callback) Engine::Guarded(callback);
}
}  // namespace

int EffectGroup::PlayShowTransition(Callback succeeded, Callback failed)
{
    return Play(EffectState::Forward, std::move(succeeded), std::move(failed));
}
int EffectGroup::PlayHideTransition(Callback succeeded, Callback failed)
{
    return Play(EffectState::Reverse, std::move(succeeded), std::move(failed));
}
void EffectGroup::PlayImmediateShowTransition() { PlayImmediately(EffectState::Forward); }
void EffectGroup::PlayImmediateHideTransition() { PlayImmediately(EffectState::Reverse); }

int EffectGroup::Play(EffectState direction, Callback succeeded, Callback failed)
{
    int transition = ++lastTransition_;
    if (direction_ == EffectState::Idle) {
        firstDirection_ = direction;
        progress_ = 0;
    } else if (direction_ != direction) {
        // Progress counts in the direction of travel, so a reversal mirrors it: a show at 0.3
        // becomes a hide at 0.7, whose position 1 - 0.7 is again 0.3.
        float progress = progress_ = 1 - progress_;
        direction_ = direction;
        succeeded_ = {};
        // Emptied before the call, so that a callback which stops the group isn't called a second
        // time.
        Tell(std::exchange(failed_, {}));
        if (transition != lastTransition_) {  // the callback has already started the next one
            Tell(failed);
            return transition;
        }
        progress_ = progress;  // even if the callback has stopped it
    }
    direction_ = direction;
    succeeded_ = std::move(succeeded);
    failed_ = std::move(failed);
    if (!element_) {
        Log::Warning("A UI element was destroyed before its transition.");
        End(&EffectGroup::failed_);
        return transition;
    }
    CacheEffects();
    // A routine that is still running picks up the new direction and progress by itself; a second
    // one would advance them twice per frame.
    if (!run_) {
        run_ = Steps();
        Engine::Routines::Current().StartOn(*element_, run_);
    }
    return transition;
}

void EffectGroup::PlayImmediately(EffectState direction)
{
    int transition = ++lastTransition_;
    StopTransition();
    // The failure callback may have started another transition, which then takes precedence over
    // this jump.
    if (transition != lastTransition_) return;
    firstDirection_ = direction;
    CacheEffects();
    RestOthers();
    SetProgress(direction == EffectState::Forward ? 1 : 0);
}

void EffectGroup::StopTransition(int transition)
{
    if (transition == lastTransition_) StopTransition();
}
void EffectGroup::StopTransition()
{
    if (direction_ != EffectState::Idle) End(&EffectGroup::failed_);
}
void EffectGroup::ResetStatus()
{
    succeeded_ = failed_ = {};
    StopTransition();
}

Engine::Routine EffectGroup::Steps()
{
    constexpr float longestFrame = 0.1f;
    RestOthers();
    while (progress_ < 1) {
        float duration = direction_ == EffectState::Reverse ? HideTransitionTime : ShowTransitionTime;
        // A long frame counts as 0.1 seconds at most: with a duration of 0.25 it advances progress
        // by 0.4 instead of skipping the whole transition.
        float seconds = std::min(Engine::Clock::Current().UnscaledDelta(), longestFrame);
        progress_ = duration > 0 ? std::min(progress_ + seconds / duration, 1.0f) : 1;
        SetProgress(direction_ == EffectState::Reverse ? 1 - progress_ : progress_);
        // Also after the last step: success is reported a frame later, and a reversal in between
        // sets progress back to 0 and keeps the loop going.
        co_await Engine::NextFrame{};
    }
    End(&EffectGroup::succeeded_);
}

void EffectGroup::End(Callback EffectGroup::* outcome)
{
    Engine::Routines::Current().Stop(run_);
    run_ = {};
    direction_ = EffectState::Idle;
    // Copied before both are cleared and called last, since it may start a new transition that
    // sets them again.
    auto told = this->*outcome;
    succeeded_ = failed_ = {};
    Tell(told);
}

void EffectGroup::CacheEffects()
{
    if (!element_) return effects_.clear();
    auto& object = element_->GetObject();
    std::erase_if(effects_, [&](auto& effect) { return !effect || !effect->GetObject().IsBelow(object); });  // views move between windows
    CacheEffects(object);
}

// Searches depth first, up to the first effect that is already known. Nested UI elements have groups of their own.
bool EffectGroup::CacheEffects(const Engine::Object& object)
{
    for (auto& component : object.Components()) {
        auto* effect = dynamic_cast<Effect*>(component.get());
        if (!effect || effect->IsDestroyed() || effect->IsIndependent()) continue;
        if (std::ranges::find(effects_, Engine::Handle<Effect>(effect)) != effects_.end()) return false;
        effects_.emplace_back(effect);
    }
    // A nested UI element counts as searched, so its siblings still follow, while false from a
    // known effect ends the search at all levels.
    return std::ranges::all_of(object.Children(),
                               [this](auto& child) { return child->template Find<UI::IUIElement>() || CacheEffects(*child); });
}

bool EffectGroup::ShouldApplyEffect(const Effect& effect) const
{
    return effect.controlMode == ControlMode::Transition ||
           effect.controlMode == (firstDirection_ == EffectState::Reverse ? ControlMode::TransitionHide : ControlMode::TransitionShow);
}

void EffectGroup::RestOthers()
{
    for (auto& effect : effects_)
        if (effect && !ShouldApplyEffect(*effect)) effect->Rest();
}

void EffectGroup::SetProgress(float position)
{
    for (auto& effect : effects_)
        if (effect && ShouldApplyEffect(*effect)) effect->SetProgress(position);
}

}  // namespace Halvene::Effects
